using Render.Card;

namespace Render.World;

/// <summary>A piece of the kept picture, with the depth of everything in it.</summary>
internal sealed class Tile : IDisposable
{
    public Tile()
    {
        Colour = new Texture(TextureKind.Colour, TileKey.Pixels, TileKey.Pixels);
        Depth = new Texture(TextureKind.CoarseDepth, TileKey.Pixels, TileKey.Pixels);
        Target = new Target(Colour, Depth);
    }

    public Texture Colour { get; }

    public Texture Depth { get; }

    public Target Target { get; }

    /// <summary>The parts that have changed since they were drawn, in the outlook of the camera.</summary>
    public Areas Stale { get; } = new();

    /// <summary>
    /// The parts in which things have begun to move or come to rest since they were drawn: the player would miss a house there, or
    /// see one that is long gone.
    /// </summary>
    public Areas Urgent { get; } = new();

    /// <summary>The frame since which any of it is out of date.</summary>
    public int StaleSince { get; private set; }

    /// <summary>The last frame in which it was of use.</summary>
    public int LastUse { get; set; }

    /// <summary>Notes that a part is out of date.</summary>
    public void Mark(in Box stale, int frame)
    {
        if (Stale.Count == 0)
        {
            StaleSince = frame;
        }

        Stale.Add(stale);
    }

    /// <summary>The last frame in which it showed all of a part as it was: the later, the better it shows it.</summary>
    public int RightUntil(in Box part) => Stale.Meets(part) ? StaleSince : int.MaxValue;

    public void Dispose()
    {
        Target.Dispose();
        Colour.Dispose();
        Depth.Dispose();
    }
}
