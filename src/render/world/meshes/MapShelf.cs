using Engine.Picture;
using Render.Card;

namespace Render.World;

/// <summary>Keeps a texture for each picture that the game paints itself.</summary>
internal sealed class MapShelf : IDisposable
{
    private readonly Dictionary<PixelMap, (Texture Texture, int Version)> entries = [];

    public Texture Get(PixelMap map)
    {
        var isKnown = entries.TryGetValue(map, out var entry);

        if (!isKnown || entry.Version != map.Version)
        {
            var texture = isKnown ? entry.Texture : new Texture(TextureKind.Painting);
            texture.Fill<SkiaSharp.SKColor>(map.Width, map.Height, map.Pixels);
            entry = (texture, map.Version);
            entries[map] = entry;
        }

        return entry.Texture;
    }

    public void Dispose()
    {
        foreach (var (texture, _) in entries.Values)
        {
            texture.Dispose();
        }
    }
}
