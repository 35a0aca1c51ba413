/*
 * Gives a row a half-transparent filled box with a dashed line inside its edge, and offers a text
 * style for labels on it.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A dashed outline where somebody or something can be put.</summary>
public sealed class EmptyPlace : Row
{
    public EmptyPlace()
    {
        Height = 122;
        Spacing = 18;
        Padding = new Edges(16, 0);
        Along = Placing.Middle;
        Box = new DashedLook();
    }

    /// <summary>Names on such a place.</summary>
    public static TextStyle Style { get; } = Letters.Name with { Size = 38, Colour = 0x8A6230 };

    private sealed record DashedLook : Look
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var box = SKRect.Create(size);
            // The single colour becomes a plain Fade, so it is filled without a gradient.
            canvas.Fill(box, 30, ((Colour)0xFFF6E0).WithAlpha(0.45f));
            using var dashes = SKPathEffect.CreateDash([20, 13], 0);
            using var paint = new SKPaint
            {
                IsAntialias = true,
                IsStroke = true,
                StrokeWidth = 5,
                Color = ((Colour)0xB98A48).WithAlpha(0.8f).ToSkia(),
                PathEffect = dashes,
            };
            // Pulled in by 4, the line of width 5 reaches 2.5 to either side and so ends 1.5
            // inside the box; the smaller radius keeps it roughly parallel to the corner.
            canvas.DrawRoundRect(box.Grow(-4), 27, 27, paint);
        }
    }
}
