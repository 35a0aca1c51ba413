/*
 * Paints slanting ink stripes over a yellow gradient, clipped to a rounded box, and closes with an
 * ink rim.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>Black and yellow stripes. They mark one thing only: building the next tier.</summary>
public class HazardStripes : Graphic
{
    public HazardStripes() => Look = new StripesLook();

    private sealed record StripesLook : Look
    {
        private const float Step = 54;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var box = SKRect.Create(size);
            var radius = MathF.Min(42, size.Height * 0.4f);
            canvas.Inside(box, radius);
            // Needs no radius of its own, since the clip already rounds the corners.
            canvas.Fill(box, 0, new Fade(0xFFD84A, 0xFFAE14));
            using var paint = new SKPaint { IsAntialias = true, Color = Inks.Ink.ToSkia() };

            // Each stripe moves right by the full height on its way up, so the first must start
            // that far left. At height 100, x runs from -154; the stripe at -100 meets the top
            // edge at 0 to 27.
            for (var x = -size.Height - Step; x < size.Width + Step; x += Step)
            {
                using var builder = new SKPathBuilder();
                builder.MoveTo(x, size.Height);
                builder.LineTo(x + Step / 2, size.Height);
                builder.LineTo(x + Step / 2 + size.Height, 0);
                builder.LineTo(x + size.Height, 0);
                builder.Close();
                using var stripe = builder.Detach();
                canvas.DrawPath(stripe, paint);
            }

            canvas.Restore();
            canvas.Rim(box, radius, 6, Inks.Ink);
        }
    }
}
