using SkiaSharp;

namespace Engine.Canvas;

/// <summary>The pixels of a look, as soon as they are there.</summary>
internal sealed class PaintedLook(Painting painting, Task<SKBitmap> work)
{
    public Painting Painting { get; } = painting;

    public Task<SKBitmap> Work { get; } = work;

    public Pixels Pixels { get; } = new();

    /// <summary>The last frame in which it was shown.</summary>
    public int LastFrame { get; set; }

    public bool IsReady => Pixels.Bitmap != null;
}
