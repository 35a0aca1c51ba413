using SkiaSharp;

namespace Engine.Canvas;

/// <summary>Letters with an edge that is heavier below.</summary>
/// <param name="Layout">Where each word stands.</param>
/// <param name="Book">Where inline sprites come from.</param>
internal sealed record TextLook(TextLayout Layout, SpriteBook Book) : Look
{
    /// <summary>Half of the height of capitals: lines are centred by these, not by the font's box.</summary>
    private const float CapitalMiddle = 0.357f;

    /// <summary>How much lower the second, heavier edge lies.</summary>
    private const float Drop = 0.065f;

    /// <summary>A thin stroke in their own colour softens the corners of the letters.</summary>
    private const float Softening = 0.034f;

    public override int Letters => Layout.Words.CountLetters();

    public override Edges Overflow => Layout.LetterSize * (0.08f + Layout.Style.Edge * 1.7f);

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var style = Layout.Style;

        if (style.Edge > 0)
        {
            using var edge = Pen(style.EdgeColour);
            PaintLines(canvas, edge, Drop, isEdge: true);
            PaintLines(canvas, edge, 0, isEdge: true);
        }

        using var fill = Pen(style.Colour);
        PaintLines(canvas, fill, 0, isEdge: false);
    }

    private static SKPaint Pen(Colour colour) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.StrokeAndFill,
        StrokeJoin = SKStrokeJoin.Round,
        Color = colour.ToSkia(),
    };

    private void PaintLines(SKCanvas canvas, SKPaint paint, float drop, bool isEdge)
    {
        for (var i = 0; i < Layout.LineCount; i++)
        {
            var x = Layout.BeginOf(i);
            var baseline = (i + 0.5f) * Layout.Style.LineHeight + CapitalMiddle + drop;

            foreach (var word in Layout.Line(i))
            {
                foreach (var letters in Layout.Words.LettersOf(word))
                {
                    if (letters.Run.Sprite == null)
                    {
                        PaintLetters(canvas, paint, letters, x, baseline, isEdge);
                    }
                    else if (!isEdge)
                    {
                        PaintSprite(canvas, letters.Run.Sprite, x, baseline - CapitalMiddle, letters.Width);
                    }

                    x += letters.Width;
                }

                x += word.Space;
            }
        }
    }

    private void PaintSprite(SKCanvas canvas, Sprite sprite, float x, float middle, float side)
    {
        var unit = Layout.LetterSize;
        Book.Paint(canvas, sprite, SKRect.Create(x * unit, (middle - side / 2) * unit, side * unit, side * unit));
    }

    private void PaintLetters(SKCanvas canvas, SKPaint paint, Letters letters, float x, float baseline, bool isEdge)
    {
        var unit = Layout.LetterSize;
        var size = unit * letters.Run.Size;
        using var font = new SKFont(letters.Face!.Typeface, size) { Subpixel = true, LinearMetrics = true };
        using var builder = new SKTextBlobBuilder();
        var glyphs = Layout.Words.GlyphsOf(letters);
        var places = Layout.Words.PlacesOf(letters);
        var run = builder.AllocatePositionedRun(font, glyphs.Length);
        glyphs.CopyTo(run.Glyphs);

        for (var i = 0; i < places.Length; i++)
        {
            run.Positions[i] = new SKPoint(places[i].X * unit, places[i].Y * unit);
        }

        using var blob = builder.Build();
        using var shader = isEdge ? null : ShaderFor(letters, size);
        var softening = letters.Face.IsFine ? 0 : Softening;
        var edge = Layout.Style.Edge * (letters.Face.IsFine ? 0.67f : 1);
        paint.Shader = shader;
        paint.StrokeWidth = size * (isEdge ? edge * 2 + softening : softening);
        paint.Style = paint.StrokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        canvas.Save();
        canvas.Translate(x * unit, baseline * unit);
        canvas.DrawText(blob, 0, 0, paint);
        canvas.Restore();
    }

    private SKShader? ShaderFor(Letters letters, float size)
    {
        var head = letters.Run.Colour ?? Layout.Style.Colour;
        var foot = letters.Run.Colour ?? Layout.Style.Foot ?? head;
        return head == Layout.Style.Colour && foot == head
            ? null
            : SKShader.CreateLinearGradient(
                new SKPoint(0, -size * 0.72f),
                new SKPoint(0, size * 0.05f),
                [head.ToSkia(), foot.ToSkia()],
                SKShaderTileMode.Clamp);
    }
}
