using Engine.Canvas;
using Render.Card;

namespace Render.Canvas;

/// <summary>Keeps a texture for everything that widgets painted.</summary>
internal sealed class TextureShelf : IDisposable
{
    /// <summary>Frames after which the shelf is looked through for what nobody shows any more.</summary>
    private const int Patience = 100;

    private readonly Dictionary<Pixels, Entry> entries = [];
    private readonly Texture plain = new(TextureKind.Colour);
    private int frame;

    public TextureShelf() => plain.Fill<uint>(1, 1, [uint.MaxValue]);

    public void BeginFrame()
    {
        if (++frame % Patience != 0)
        {
            return;
        }

        foreach (var (pixels, entry) in entries)
        {
            if (pixels.IsDisposed)
            {
                entry.Texture.Dispose();
                entries.Remove(pixels);
            }
        }
    }

    /// <param name="pixels">Without them it is a white one.</param>
    public unsafe Texture Get(Pixels? pixels)
    {
        if (pixels?.Bitmap is not { } bitmap)
        {
            return plain;
        }

        if (!entries.TryGetValue(pixels, out var entry))
        {
            entry = new Entry();
            entries[pixels] = entry;
        }

        if (entry.Version != pixels.Version)
        {
            entry.Version = pixels.Version;
            entry.Texture.Fill(
                bitmap.Width, bitmap.Height, (void*)bitmap.GetPixels(), bitmap.RowBytes / bitmap.BytesPerPixel);
        }

        return entry.Texture;
    }

    public void Dispose()
    {
        plain.Dispose();

        foreach (var entry in entries.Values)
        {
            entry.Texture.Dispose();
        }
    }

    private sealed class Entry
    {
        public Texture Texture { get; } = new(TextureKind.Colour);

        public int Version { get; set; } = -1;
    }
}
