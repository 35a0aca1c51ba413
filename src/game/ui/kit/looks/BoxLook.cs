using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>
/// A box with round corners: the one shape behind buttons, cards, plates, bars and windows. From back to front it has a
/// shadow, an edge, a lip, a face, a gloss and a rim; <see cref="Boxes"/> knows which of them make what.
/// </summary>
public sealed record BoxLook : Look
{
    /// <summary>Rounds the ends completely, whatever the height is.</summary>
    public const float Round = 1000;

    public float Radius { get; init; } = 28;

    public Shadow Shadow { get; init; }

    /// <summary>How far the edge reaches beyond the box.</summary>
    public float Edge { get; init; }

    public Colour EdgeColour { get; init; } = Inks.Ink;

    /// <summary>How much of the lip is seen below the face.</summary>
    public float Lip { get; init; }

    public Colour LipColour { get; init; }

    public Fade Face { get; init; }

    /// <summary>The width of the line inside the face.</summary>
    public float RimWidth { get; init; }

    public Fade Rim { get; init; }

    /// <summary>How strongly the upper half shines.</summary>
    public float Gloss { get; init; }

    /// <summary>How strongly a line in the upper third shines.</summary>
    public float Streak { get; init; }

    /// <summary>How strongly it is lit from its middle.</summary>
    public float Glow { get; init; }

    /// <summary>How dark the upper edge of the face is, as if it lay deeper than what surrounds it.</summary>
    public float Depth { get; init; }

    /// <summary>How far the face is pressed down.</summary>
    public float Sunk { get; init; }

    public override Edges Overflow
    {
        get
        {
            var soft = Shadow.Blur * 2.2f;
            var aside = MathF.Max(Edge, soft);
            return new Edges(aside, MathF.Max(Edge, soft - Shadow.Drop), aside, aside + Shadow.Drop);
        }
    }

    public override float EndsFor(float height) => Glow > 0 ? 0 : MathF.Min(Radius, height / 2) + 10;

    public override bool IsQuickFor(float height) => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var box = new SKRect(0, Sunk, size.Width, size.Height);
        var radius = MathF.Min(Radius, size.Height / 2);

        if (Shadow.Blur > 0)
        {
            var below = new SKRect(0, Sunk + Shadow.Drop, size.Width, size.Height + Shadow.Drop);
            canvas.Blur(below, radius, Shadow.Colour, Shadow.Blur);
        }

        if (Edge > 0)
        {
            canvas.Fill(box.Grow(Edge), radius + Edge, EdgeColour);
        }

        if (Lip > 0)
        {
            canvas.Fill(box, radius, LipColour);
        }

        var face = box with { Bottom = size.Height - Lip + Sunk };
        canvas.Fill(face, radius, Face);
        PaintLight(canvas, face, radius);

        if (RimWidth > 0)
        {
            canvas.Rim(face, radius, RimWidth, Rim);
        }
    }

    private void PaintLight(SKCanvas canvas, SKRect face, float radius)
    {
        if (Gloss > 0)
        {
            var shine = new SKRect(face.Left + 8, face.Top + 7, face.Right - 8, face.MidY);
            canvas.Fill(shine, MathF.Min(radius - 8, shine.Height / 2), Fade.Light(Gloss, 0.08f));
        }

        if (Streak > 0)
        {
            var inset = radius * 0.6f;
            var streak = new SKRect(
                face.Left + inset, face.Top + face.Height * 0.16f, face.Right - inset, face.Top + face.Height * 0.4f);
            canvas.Fill(streak, streak.Height / 2, Colour.White.WithAlpha(Streak));
        }

        if (Glow > 0)
        {
            var centre = new SKPoint(face.MidX, face.MidY - face.Height * 0.1f);
            using var shader = Brushes.Outwards(centre, face.Width * 0.6f, Colour.White.WithAlpha(Glow));
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawRoundRect(face, radius, radius, paint);
        }

        if (Depth > 0)
        {
            canvas.Inside(face, radius);
            canvas.Fill(face with { Bottom = face.Top + 7 }, 0, Inks.Ink.WithAlpha(Depth));
            canvas.Restore();
        }
    }
}
