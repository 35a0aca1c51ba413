using System.Runtime.InteropServices;
using Engine.Canvas;
using Render.Card;
using SkiaSharp;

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

        var entry = EntryOf(pixels);

        if (entry.Version != pixels.Version)
        {
            entry.Version = pixels.Version;
            entry.Texture.Fill(
                bitmap.Width, bitmap.Height, (void*)bitmap.GetPixels(), bitmap.RowBytes / bitmap.BytesPerPixel);
        }

        return entry.Texture;
    }

    /// <summary>Finds a box around the middle of the pixels through which nothing shines; it is empty if there is none.</summary>
    public SKRectI FindOpaque(Pixels pixels)
    {
        if (pixels.Bitmap is not { } bitmap)
        {
            return default;
        }

        var entry = EntryOf(pixels);

        if (entry.OpaqueVersion != pixels.Version)
        {
            (entry.OpaqueVersion, entry.Opaque) = (pixels.Version, FindOpaque(bitmap));
        }

        return entry.Opaque;
    }

    public void Dispose()
    {
        plain.Dispose();

        foreach (var entry in entries.Values)
        {
            entry.Texture.Dispose();
        }
    }

    private static SKRectI FindOpaque(SKBitmap bitmap)
    {
        const int step = 8;
        var box = new SKRectI(0, 0, bitmap.Width, bitmap.Height);

        // Corners are round, and around them lies a shadow.
        while (!box.IsEmpty && !IsOpaque(bitmap, box))
        {
            box = new SKRectI(box.Left + step, box.Top + step, box.Right - step, box.Bottom - step);
        }

        return box.IsEmpty ? default : box;
    }

    private static bool IsOpaque(SKBitmap bitmap, SKRectI box)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());

        for (var row = box.Top; row < box.Bottom; row++)
        {
            foreach (var pixel in pixels.Slice((row * bitmap.RowBytes / bitmap.BytesPerPixel) + box.Left, box.Width))
            {
                if (pixel >> 24 < byte.MaxValue)
                {
                    return false;
                }
            }
        }

        return true;
    }

    private Entry EntryOf(Pixels pixels)
    {
        if (!entries.TryGetValue(pixels, out var entry))
        {
            entry = new Entry();
            entries[pixels] = entry;
        }

        return entry;
    }

    private sealed class Entry
    {
        public Texture Texture { get; } = new(TextureKind.Colour);

        public int Version { get; set; } = -1;

        public SKRectI Opaque { get; set; }

        public int OpaqueVersion { get; set; } = -1;
    }
}
