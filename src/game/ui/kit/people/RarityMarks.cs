/*
 * Paints a row of equal diamonds, each a dark outline with a lighter face on top. Show sets the
 * size from the count and the mark size, and the look works back from the height it is given to
 * place the diamonds.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>One to four diamonds that say how rare something is, so that its colour is not the only sign.</summary>
public sealed class RarityMarks : Graphic
{
    private readonly float markSize;

    /// <param name="size">Half the width of a mark.</param>
    public RarityMarks(float size)
    {
        markSize = size;
        TakesTaps = false;
    }

    public RarityMarks(int count, Tone tone, float size = 18)
        : this(size) => Show(count, tone);

    public void Show(int count, Tone tone)
    {
        // Marks are 2 wide and 0.1 apart, in units of the mark size, with no gap after the last:
        // three marks of 18 need 6.2 * 18 = 111.6 by 39.6.
        Size = new((count * 2.1f - 0.1f) * markSize, 2.2f * markSize);
        Look = new MarksLook(count, tone);
    }

    private sealed record MarksLook(int Count, Tone Tone) : Look
    {
        public override Edges Overflow => 8;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            // Undoes the 2.2 from Show, so 39.6 gives 18 again; the centres then lie at 18, 55.8
            // and 93.6, and the last tip ends at 111.6.
            var half = size.Height / 2.2f;
            using var fill = Brushes.Down(SKRect.Create(size), new Fade(0xFFFFFF, Tone.Light));

            for (var i = 0; i < Count; i++)
            {
                var x = half * (1 + i * 2.1f);
                using var diamond = Brushes.Polygon(
                    3,
                    new SKPoint(x, 0),
                    new SKPoint(x + half, half * 1.1f),
                    new SKPoint(x, half * 2.2f),
                    new SKPoint(x - half, half * 1.1f));
                using var edge = new SKPaint
                {
                    IsAntialias = true,
                    Style = SKPaintStyle.StrokeAndFill,
                    StrokeWidth = half * 0.55f,
                    StrokeJoin = SKStrokeJoin.Round,
                    Color = Inks.Ink.ToSkia(),
                };
                // The stroke straddles the outline; the face drawn next hides its inner half.
                canvas.DrawPath(diamond, edge);
                using var face = new SKPaint { IsAntialias = true, Shader = fill };
                canvas.DrawPath(diamond, face);
            }
        }
    }
}
