using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A white star with four points that twinkles beside something precious.</summary>
public sealed class Sparkle : Graphic
{
    /// <param name="size">From point to point.</param>
    /// <param name="delay">Seconds before it begins, so that several do not twinkle together.</param>
    public Sparkle(float size, double delay = 0)
    {
        Size = new(size);
        TakesTaps = false;
        Look = new SparkleLook();
        Add(new Pulse { Scale = 0.45f, SwellTime = 0.8, Delay = delay });
    }

    /// <summary>Paints one of any size.</summary>
    internal static void Paint(SKCanvas canvas, SKPaint paint, SKPoint middle, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(middle.X, middle.Y - radius);

        for (var i = 1; i <= 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
            builder.QuadTo(middle, new SKPoint(middle.X + (sin * radius), middle.Y - (cos * radius)));
        }

        using var star = builder.Detach();
        canvas.DrawPath(star, paint);
    }

    private sealed record SparkleLook : Look
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            Sparkle.Paint(canvas, paint, new SKPoint(size.Width / 2, size.Height / 2), size.Width / 2);
        }
    }
}
