using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>A sprite that was stored as pixels.</summary>
internal sealed class PixelDrawing(string path) : ISpriteDrawing
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKImage image =
        SKImage.FromEncodedData(path) ?? throw new InvalidDataException("It is no picture.");

    public Vector2 Size => new(image.Width, image.Height);

    public void Paint(SKCanvas canvas) => canvas.DrawImage(image, SKRect.Create(Size.X, Size.Y), Smooth);
}
