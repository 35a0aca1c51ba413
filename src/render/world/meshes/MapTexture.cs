using Engine.Picture;
using Render.Card;
using SkiaSharp;

namespace Render.World;

/// <summary>A picture that the game paints itself. It is handed to the graphics card again only when it has changed.</summary>
internal sealed class MapTexture(PixelMap map) : IDisposable
{
    private readonly Texture texture = new(TextureKind.Painting);
    private int version = -1;

    /// <summary>Lets shaders read it as it is now.</summary>
    public void Bind(int slot)
    {
        if (version != map.Version)
        {
            version = map.Version;
            texture.Fill<SKColor>(map.Width, map.Height, map.Pixels);
        }

        texture.Bind(slot);
    }

    public void Dispose() => texture.Dispose();
}
