using SkiaSharp;

namespace Engine.Canvas;

/// <summary>What a widget painted, which many quads can show. A renderer keeps one texture for each.</summary>
public sealed class Pixels : IDisposable
{
    /// <summary>In RGBA with premultiplied alpha.</summary>
    public SKBitmap? Bitmap { get; private set; }

    /// <summary>Grows whenever the bitmap is another one or was painted anew.</summary>
    public int Version { get; private set; }

    /// <summary>Nobody will show it any more: its texture can go.</summary>
    public bool IsDisposed { get; private set; }

    public void Dispose()
    {
        Bitmap?.Dispose();
        Bitmap = null;
        IsDisposed = true;
    }

    internal void Show(SKBitmap painted)
    {
        if (Bitmap != painted)
        {
            Bitmap?.Dispose();
            Bitmap = painted;
        }

        Version++;
    }
}
