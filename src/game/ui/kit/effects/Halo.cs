using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>Golden lines around the one thing that matters now, fainter from line to line.</summary>
public sealed class Halo : Graphic
{
    /// <param name="radius">Of the corners of its box.</param>
    public Halo(float radius = BoxLook.Round)
    {
        TakesTaps = false;
        Look = new HaloLook(radius);
    }

    private sealed record HaloLook(float Radius) : Look
    {
        private static readonly Colour Gold = 0xFFE25A;

        private static readonly (float Away, float Width, float Alpha)[] Lines =
            [(4, 10, 1), (28, 6, 0.55f), (56, 4, 0.25f)];

        public override Edges Overflow => 60;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var radius = MathF.Min(Radius, MathF.Min(size.Width, size.Height) / 2);
            using var paint = new SKPaint { IsAntialias = true, IsStroke = true };

            foreach (var (away, width, alpha) in Lines)
            {
                paint.Color = Gold.WithAlpha(alpha).ToSkia();
                paint.StrokeWidth = width;
                canvas.DrawRoundRect(SKRect.Create(size).Grow(away), radius + away, radius + away, paint);
            }
        }
    }
}
