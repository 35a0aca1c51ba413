using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>What a look is painted for: the same values give the same pixels.</summary>
/// <param name="Look">What is painted.</param>
/// <param name="Width">Of its box, in pixels.</param>
/// <param name="Height">Of its box, in pixels.</param>
/// <param name="Scale">How many pixels a unit has.</param>
internal readonly record struct Painting(Look Look, int Width, int Height, float Scale)
{
    /// <summary>The pixels between the ends of a look that stretches.</summary>
    public const int Middle = 4;

    /// <summary>What is no part of a pixel, but a slip of the reckoning.</summary>
    private const float Slip = 0.01f;

    /// <summary>No graphics card takes endless textures.</summary>
    private const int LargestSide = 4000;

    /// <summary>The pixels around its box.</summary>
    public SKRectI Margin
    {
        get
        {
            var overflow = Look.Overflow;
            return new SKRectI(
                Up(overflow.Left), Up(overflow.Top), Up(overflow.Right), Up(overflow.Bottom));
        }
    }

    /// <summary>The pixels at each end of its box that must not be stretched; 0 if it was painted as a whole.</summary>
    public int Ends
    {
        get
        {
            var ends = EndsOf(Look, Height, Scale);
            return ends > 0 && Width == 2 * ends + Middle ? ends : 0;
        }
    }

    public static Painting Of(Look look, Vector2 size, float screenScale)
    {
        var scale = screenScale * look.Detail;
        var width = Pixels(size.X, scale);
        var height = Pixels(size.Y, scale);
        var ends = EndsOf(look, height, scale);
        width = ends > 0 ? Math.Min(width, 2 * ends + Middle) : width;
        var largest = Math.Max(width, height);

        // What is too large is painted smaller, and stretched when it is shown.
        return largest > LargestSide
            ? Of(look, size, screenScale * LargestSide / largest)
            : new Painting(look, width, height, scale);
    }

    /// <summary>
    /// A part of a pixel takes all of it: each box begins at a whole one, and what touches it there would otherwise leave a gap.
    /// </summary>
    public static int Pixels(float units, float scale) =>
        Math.Max(1, (int)MathF.Ceiling((units * scale) - Slip));

    public SKBitmap Paint()
    {
        var margin = Margin;
        var bitmap = new SKBitmap(new SKImageInfo(
            margin.Left + Width + margin.Right,
            margin.Top + Height + margin.Bottom,
            SKColorType.Rgba8888,
            SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(margin.Left, margin.Top);
        canvas.Scale(Scale);
        Look.Paint(canvas, new SKSize(Width / Scale, Height / Scale));
        return bitmap;
    }

    private static int EndsOf(Look look, int height, float scale) =>
        (int)MathF.Ceiling(look.EndsFor(height / scale) * scale);

    private int Up(float units) => (int)MathF.Ceiling(units * Scale);
}
