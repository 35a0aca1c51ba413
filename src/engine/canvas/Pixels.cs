using SkiaSharp;

namespace Engine.Canvas;

/// <summary>What a widget painted, which many quads can show. A renderer keeps one texture for each.</summary>
public sealed class Pixels : IDisposable
{
    /// <summary>In RGBA with premultiplied alpha, until a renderer takes it.</summary>
    public SKBitmap? Bitmap { get; private set; }

    /// <summary>It has none before it is painted.</summary>
    public SKSizeI Size { get; private set; }

    /// <summary>Nobody will show it any more: its texture can go.</summary>
    public bool IsDisposed { get; private set; }

    /// <summary>Hands the bitmap to a renderer that disposes of it: nobody needs it beside the texture.</summary>
    public SKBitmap? Take()
    {
        var taken = Bitmap;
        Bitmap = null;
        return taken;
    }

    public void Dispose()
    {
        Take()?.Dispose();
        IsDisposed = true;
    }

    internal void Show(SKBitmap painted) => (Bitmap, Size) = (painted, painted.Info.Size);
}
