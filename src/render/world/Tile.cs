using Render.Card;

namespace Render.World;

/// <summary>A piece of the kept picture, with the depth of everything in it.</summary>
internal sealed class Tile : IDisposable
{
    public Tile()
    {
        Colour = new Texture(TextureKind.Colour, TileKey.Pixels, TileKey.Pixels);
        Depth = new Texture(TextureKind.Depth, TileKey.Pixels, TileKey.Pixels);
        Target = new Target(Colour, Depth);
    }

    public Texture Colour { get; }

    public Texture Depth { get; }

    public Target Target { get; }

    /// <summary>The part that has changed since it was drawn, in the outlook of the camera.</summary>
    public Box Stale { get; private set; } = Box.Nothing;

    /// <summary>The last frame in which it was of use.</summary>
    public int LastUse { get; set; }

    /// <summary>Notes that a part is out of date.</summary>
    public void Mark(in Box stale) => Stale = Stale.With(stale);

    /// <summary>How many models had been merged when it was last drawn; it shows all of them.</summary>
    public int Merges { get; private set; }

    /// <summary>Notes that it is drawn as the world is now.</summary>
    public void Refresh(int merges)
    {
        Stale = Box.Nothing;
        Merges = merges;
    }

    public void Dispose()
    {
        Target.Dispose();
        Colour.Dispose();
        Depth.Dispose();
    }
}
