using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>A sprite that was stored as pixels.</summary>
internal sealed class PixelDrawing(string path) : ISpriteDrawing
{
    /// <summary>
    /// Bytes of unpacked pictures that the library may keep. Each is painted once and then shown from there, so it needs no
    /// more than one at a time.
    /// </summary>
    private const long MostUnpacked = 4 << 20;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKImage image =
        SKImage.FromEncodedData(path) ?? throw new InvalidDataException("It is no picture.");

    static PixelDrawing() => SKGraphics.SetResourceCacheTotalByteLimit(MostUnpacked);

    public Vector2 Size => new(image.Width, image.Height);

    public void Paint(SKCanvas canvas) => canvas.DrawImage(image, SKRect.Create(Size.X, Size.Y), Smooth);
}
