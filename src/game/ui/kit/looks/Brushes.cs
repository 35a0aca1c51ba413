using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>The strokes from which all boxes and shapes of the interface are painted.</summary>
internal static class Brushes
{
    public static SKRect Grow(this SKRect box, float by) =>
        new(box.Left - by, box.Top - by, box.Right + by, box.Bottom + by);

    /// <summary>Colours that go over into each other from top to bottom.</summary>
    public static SKShader Down(SKRect box, Fade fade) =>
        SKShader.CreateLinearGradient(
            new SKPoint(0, box.Top),
            new SKPoint(0, box.Bottom),
            [fade.Top.ToSkia(), fade.Middle.ToSkia(), fade.Bottom.ToSkia()],
            SKShaderTileMode.Clamp);

    public static SKShader Outwards(SKPoint centre, float radius, Colour colour) =>
        SKShader.CreateRadialGradient(
            centre, radius, [colour.ToSkia(), colour.WithAlpha(0).ToSkia()], SKShaderTileMode.Clamp);

    public static void Fill(this SKCanvas canvas, SKRect box, float radius, Fade fade)
    {
        using var shader = fade.IsPlain ? null : Down(box, fade);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        paint.Color = fade.IsPlain ? fade.Top.ToSkia() : SKColors.White;
        canvas.DrawRoundRect(box, radius, radius, paint);
    }

    public static void Blur(this SKCanvas canvas, SKRect box, float radius, Colour colour, float width)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width);
        using var paint = new SKPaint { IsAntialias = true, Color = colour.ToSkia(), MaskFilter = filter };
        canvas.DrawRoundRect(box, radius, radius, paint);
    }

    /// <summary>A line just inside the edge of a box.</summary>
    public static void Rim(this SKCanvas canvas, SKRect box, float radius, float width, Fade fade)
    {
        using var shader = Down(box, fade);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Shader = shader };
        canvas.DrawRoundRect(box.Grow(-width / 2), radius - width / 2, radius - width / 2, paint);
    }

    /// <summary>Lets what follows be seen only inside a box, until the canvas is restored.</summary>
    public static void Inside(this SKCanvas canvas, SKRect box, float radius)
    {
        canvas.Save();
        using var shape = new SKRoundRect(box, radius, radius);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
    }

    /// <summary>A plain shape with a dark edge, of which half lies outside.</summary>
    public static void FillEdged(this SKCanvas canvas, SKPath shape, Colour colour, float edge)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = edge,
            StrokeJoin = SKStrokeJoin.Round,
            Color = Inks.Ink.ToSkia(),
        };
        canvas.DrawPath(shape, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = colour.ToSkia();
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A shape with straight sides and soft corners.</summary>
    public static SKPath Polygon(float radius, params ReadOnlySpan<SKPoint> corners)
    {
        using var builder = new SKPathBuilder();
        var start = corners[0] + corners[1];
        builder.MoveTo(start.X / 2, start.Y / 2);

        for (var i = 1; i <= corners.Length; i++)
        {
            builder.ArcTo(corners[i % corners.Length], corners[(i + 1) % corners.Length], radius);
        }

        builder.Close();
        return builder.Detach();
    }

    /// <summary>Rays that pale towards their ends, and a glow in their middle.</summary>
    /// <param name="canvas">Where they are painted.</param>
    /// <param name="rays">Begin at the point.</param>
    /// <param name="centre">The point.</param>
    /// <param name="reach">How far the rays reach; the glow ends half-way.</param>
    /// <param name="light">Of the rays at their beginning.</param>
    /// <param name="glow">At the point.</param>
    /// <param name="joining">How the glow joins the rays.</param>
    public static void Shine(
        this SKCanvas canvas,
        SKPath rays,
        SKPoint centre,
        float reach,
        Colour light,
        Colour glow,
        SKBlendMode joining = SKBlendMode.SrcOver)
    {
        using var ends = Outwards(centre, reach, light);
        using var paint = new SKPaint { IsAntialias = true, Shader = ends };
        canvas.DrawPath(rays, paint);

        using var middle = Outwards(centre, reach / 2, glow);
        paint.Shader = middle;
        paint.BlendMode = joining;
        canvas.DrawCircle(centre, reach / 2, paint);
    }

    /// <summary>Equal rays around a point, as wide as the gaps between them.</summary>
    public static SKPath Rays(SKPoint centre, float reach, int count, float turn = 0)
    {
        using var builder = new SKPathBuilder();

        for (var i = 0; i < count; i++)
        {
            var angle = turn + i * MathF.Tau / count;
            builder.MoveTo(centre);
            builder.LineTo(centre + Towards(angle));
            builder.LineTo(centre + Towards(angle + MathF.PI / count));
            builder.Close();
        }

        return builder.Detach();

        SKPoint Towards(float angle) => new(MathF.Cos(angle) * reach, MathF.Sin(angle) * reach);
    }
}
