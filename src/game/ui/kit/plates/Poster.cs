/*
 * Paints a framed panel in the colours of a tone, with rays and a glow on its face. The current
 * settings live in the look itself: each setter copies it with one value changed and assigns the
 * copy, which keeps the other setting.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A bright card with rays, for something that one would like to have.</summary>
public class Poster : Graphic
{
    public Poster()
    {
        Size = new(326, 400);
        Look = new PosterLook(Tones.Blue, IsCentred: false);
    }

    public Tone Tone
    {
        get => Painted.Tone;
        set => Look = Painted with { Tone = value };
    }

    /// <summary>Whether the rays come from its middle, however wide it is. On other banners the picture stands on the left.</summary>
    public bool IsCentred
    {
        set => Look = Painted with { IsCentred = value };
    }

    /// <summary>
    /// Relies on the constructor having set a PosterLook; giving Look another kind of look would
    /// make this cast fail.
    /// </summary>
    private PosterLook Painted => (PosterLook)Look!;

    private sealed record PosterLook(Tone Tone, bool IsCentred) : Look
    {
        private const int RayCount = 10;

        private static readonly BoxLook Frame = new()
        {
            Radius = 34,
            Shadow = new Shadow(((Colour)0x6B3F10).WithAlpha(0.35f), 9, 7),
            Edge = 5,
            Lip = 8,
            RimWidth = 4,
            Rim = Fade.Light(0.85f, 0.05f, 0.2f),
        };

        public override Edges Overflow => Frame.Overflow;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var box = Frame with { LipColour = Tone.Lip, Face = new Fade(Tone.Light, Tone.Base) };
            box.Paint(canvas, size);
            // Leaves out the lip at the bottom, so that rays fall on the face only.
            var face = SKRect.Create(size.Width, size.Height - box.Lip);

            // With the lip of 8, a 900 by 400 poster has a face 392 high; 900 exceeds 784, so the
            // rays start at (196, 196). At 326 by 400 they start at the middle, 42% down.
            var centre = !IsCentred && face.Width > 2 * face.Height
                ? new SKPoint(face.Height * 0.5f, face.MidY)
                : new SKPoint(face.MidX, face.Height * 0.42f);
            // Keeps the rays off the rim already painted.
            canvas.Inside(face.Grow(-box.RimWidth), box.Radius - box.RimWidth);
            using var rays = Brushes.Rays(centre, size.Width * 0.8f, RayCount, 0.16f);
            canvas.Shine(rays, centre, size.Width * 0.8f, Colour.White.WithAlpha(0.38f), Colour.White.WithAlpha(0.55f));
            canvas.Restore();
        }
    }
}
