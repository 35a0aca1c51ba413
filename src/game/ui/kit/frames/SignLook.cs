using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>An enamel sign with cut corners and two bolts.</summary>
internal sealed record SignLook(Tone Tone) : Look
{
    private const float BoltInset = 32;

    public override Edges Overflow => new(26, 10, 26, 42);

    public override float EndsFor(float height) => MathF.Max(height * 0.3f + 20, BoltInset + 16);

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true };

        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9))
        {
            paint.MaskFilter = blur;
            Draw(canvas, paint, size, 2, 18, Inks.Ink.WithAlpha(0.35f));
            paint.MaskFilter = null;
        }

        Draw(canvas, paint, size, 6, 0, Inks.Ink);
        Draw(canvas, paint, size, 6, 9, Inks.Ink);
        Draw(canvas, paint, size, 0, 8, Tone.Lip);

        var box = SKRect.Create(size);
        using var face = Brushes.Down(box, new Fade(Tone.Light, Tone.Base));
        paint.Shader = face;
        Draw(canvas, paint, size, 0, 0, Colour.White);

        using var rim = Brushes.Down(box, Fade.Light(0.85f, 0.25f));
        paint.Shader = rim;
        paint.IsStroke = true;
        paint.StrokeWidth = 3.5f;
        Draw(canvas, paint, size, -9, 0, Colour.White);

        DrawBolt(canvas, BoltInset, size.Height / 2);
        DrawBolt(canvas, size.Width - BoltInset, size.Height / 2);
    }

    private static void Draw(SKCanvas canvas, SKPaint paint, SKSize size, float grow, float drop, Colour colour)
    {
        paint.Color = colour.ToSkia();
        using var shape = Shape(size, grow, drop);
        canvas.DrawPath(shape, paint);
    }

    private static SKPath Shape(SKSize size, float grow, float drop)
    {
        var cut = size.Height * 0.3f - grow * 0.4f;
        var (left, right) = (-grow, size.Width + grow);
        var (top, bottom) = (drop - grow, size.Height + drop + grow);
        var (innerLeft, innerRight) = (cut, size.Width - cut);
        var (innerTop, innerBottom) = (drop + cut, size.Height + drop - cut);
        return Brushes.Polygon(
            14 + grow * 0.6f,
            new SKPoint(innerLeft, top),
            new SKPoint(innerRight, top),
            new SKPoint(right, innerTop),
            new SKPoint(right, innerBottom),
            new SKPoint(innerRight, bottom),
            new SKPoint(innerLeft, bottom),
            new SKPoint(left, innerBottom),
            new SKPoint(left, innerTop));
    }

    private void DrawBolt(SKCanvas canvas, float x, float y)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Lip.ToSkia() };
        canvas.DrawCircle(x, y + 2, 10, paint);
        paint.Color = SKColors.White;
        canvas.DrawCircle(x, y, 9, paint);
        paint.Color = new SKColor(0xFFC3CFE6);
        canvas.DrawCircle(x + 1, y + 1.5f, 7, paint);
        paint.Color = new SKColor(0xFF5F6F98);
        paint.StrokeWidth = 3;
        canvas.DrawLine(x - 4, y + 3, x + 5, y - 1, paint);
    }
}
