/*
 * Paints a span of quads onto a Skia surface in the order given, so each one blends with what the
 * earlier ones left there. Quads with a bitmap are drawn as images, blurred ones redraw the
 * surface itself out of focus, and the rest become plain rectangles.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>Paints quads onto one picture, for whoever has no graphics card.</summary>
public static class CanvasPrinter
{
    /// <summary>
    /// Measured for a clip 540 pixels wide; one of 1080 gets 18.
    /// </summary>
    private const float BlurWidth = 9;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    public static void Print(ReadOnlySpan<Quad> quads, SKSurface surface)
    {
        foreach (ref readonly var quad in quads)
        {
            Print(quad, surface);
        }
    }

    private static void Print(in Quad quad, SKSurface surface)
    {
        var canvas = surface.Canvas;
        // Only plain quads get smoothed edges.
        using var paint = new SKPaint { IsAntialias = quad.Pixels == null, BlendMode = ModeOf(quad.Blend) };
        canvas.Save();
        // The clip is in screen pixels, so it must be set before the quad's matrix is applied.
        canvas.ClipRect(quad.Clip);

        if (quad.Blend == Blend.Blur)
        {
            PrintBlurred(quad, surface, paint);
        }
        else if (quad.Pixels?.Bitmap is { } bitmap)
        {
            using var filter = quad.Tint == Colour.White
                ? null
                : SKColorFilter.CreateBlendMode(quad.Tint.ToSkia(), SKBlendMode.Modulate);
            using var image = SKImage.FromPixels(bitmap.PeekPixels());
            var source = quad.Source;
            paint.ColorFilter = filter;
            // Scaling by one over the source size first brings the image to the unit square, from
            // which the quad's matrix starts.
            canvas.Concat(ToSkia(Matrix3x2.CreateScale(1 / source.Width, 1 / source.Height) * quad.Matrix));
            canvas.DrawImage(image, source, SKRect.Create(source.Width, source.Height), Smooth, paint);
        }
        else
        {
            paint.Color = quad.Tint.ToSkia();
            canvas.Concat(ToSkia(quad.Matrix));
            canvas.DrawRect(0, 0, 1, 1, paint);
        }

        // Drops this quad's clip and matrix, which would otherwise add up in the next one.
        canvas.Restore();
    }

    private static void PrintBlurred(in Quad quad, SKSurface surface, SKPaint paint)
    {
        var width = BlurWidth * surface.Canvas.DeviceClipBounds.Width / 540f;
        // The snapshot holds just the quads printed so far, hence what lies behind this one.
        using var behind = surface.Snapshot();
        using var filter = SKImageFilter.CreateBlur(width, width, SKShaderTileMode.Clamp);
        paint.ImageFilter = filter;
        paint.Color = SKColors.White.WithAlpha((byte)(quad.Tint.Alpha * 255));
        surface.Canvas.DrawImage(behind, 0, 0, SKSamplingOptions.Default, paint);
    }

    private static SKBlendMode ModeOf(Blend blend) => blend switch
    {
        Blend.Multiply => SKBlendMode.Multiply,
        Blend.Add => SKBlendMode.Plus,
        _ => SKBlendMode.SrcOver,
    };

    /// <summary>
    /// Numerics multiplies row vectors and Skia column vectors, so the two skewing parts change
    /// places.
    /// </summary>
    private static SKMatrix ToSkia(Matrix3x2 matrix) =>
        new(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);
}
