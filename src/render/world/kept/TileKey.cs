using System.Numerics;

namespace Render.World;

/// <summary>
/// A square of the kept picture. Each level shows the world twice as large as the one before, so a tile covers the same
/// ground as four tiles of the next level.
/// </summary>
internal readonly record struct TileKey(int Level, int X, int Y)
{
    /// <summary>Pixels in a side, of which the outermost only smooth the seams.</summary>
    public const int Pixels = 512;

    public const int Border = 2;

    private const float LargestSide = 512;

    /// <summary>Units of the world in a side.</summary>
    public float Side => LargestSide / (1 << Level);

    public Vector2 Low => new Vector2(X, Y) * Side;

    public Vector2 Middle => Low + new Vector2(Side / 2);

    /// <summary>The first level with so many pixels for each unit.</summary>
    public static int LevelFor(float density) =>
        Math.Max(0, (int)MathF.Ceiling(MathF.Log2(density * LargestSide / (Pixels - 2 * Border))));

    /// <summary>The tile of a level in which a place lies.</summary>
    public static TileKey At(int level, Vector2 place)
    {
        var tile = place / new TileKey(level, 0, 0).Side;
        return new TileKey(level, (int)MathF.Floor(tile.X), (int)MathF.Floor(tile.Y));
    }

    /// <summary>The tile of the level before that covers this one.</summary>
    public TileKey GetParent() => new(Level - 1, X >> 1, Y >> 1);

    /// <summary>What it shows, its border included.</summary>
    public View ViewFrom(in View view) => (view with { Box = AreaOf(view.Box) }).Shallow();

    /// <summary>The box that it shows, as deep as another one.</summary>
    public Box AreaOf(in Box box)
    {
        var border = Side * Border / (Pixels - 2 * Border);
        var low = Low - new Vector2(border);
        var high = Low + new Vector2(Side + border);
        return new Box(new Vector3(low, box.Low.Z), new Vector3(high, box.High.Z));
    }
}
