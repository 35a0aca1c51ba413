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
    public Texture Get(Pixels? pixels) => Find(pixels)?.Texture ?? plain;

    /// <summary>Finds a box around the middle of the pixels through which nothing shines; it is empty if there is none.</summary>
    public SKRectI FindOpaque(Pixels pixels) => Find(pixels)?.Opaque ?? default;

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
        while (box is { Width: > 0, Height: > 0 } && !IsOpaque(bitmap, box))
        {
            box = new SKRectI(box.Left + step, box.Top + step, box.Right - step, box.Bottom - step);
        }

        return box is { Width: > 0, Height: > 0 } ? box : default;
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

    private Entry? Find(Pixels? pixels)
    {
        if (pixels == null)
        {
            return null;
        }

        if (entries.TryGetValue(pixels, out var entry))
        {
            return entry;
        }

        using var bitmap = pixels.Take();
        return bitmap == null ? null : entries[pixels] = new Entry(MakeTexture(bitmap), FindOpaque(bitmap));
    }

    private static unsafe Texture MakeTexture(SKBitmap bitmap)
    {
        var texture = new Texture(TextureKind.Colour);
        texture.Fill(bitmap.Width, bitmap.Height, (void*)bitmap.GetPixels(), bitmap.RowBytes / bitmap.BytesPerPixel);
        return texture;
    }

    private sealed record Entry(Texture Texture, SKRectI Opaque);
}
