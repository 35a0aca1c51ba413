using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>The bright panel of a card: rays, and before them a manager's face or a thing.</summary>
public class CardPicture : Graphic
{
    public CardPicture() => TakesTaps = false;

    public enum Kind
    {
        Thing,
        Face,
    }

    /// <param name="sprite">What is shown.</param>
    /// <param name="tone">The colour of the card around it.</param>
    /// <param name="kind">How it lies on the panel.</param>
    public void Show(Sprite sprite, Tone tone, Kind kind) =>
        Look = new PictureLook(Host.Current.Canvas.Sprites, sprite, tone, kind);

    /// <summary>Lets the face on it beam, or calm down.</summary>
    public void Beam(bool isOn) => Look = Look is PictureLook look ? look with { Beams = isOn } : Look;

    private sealed record PictureLook(SpriteBook Sprites, Sprite Sprite, Tone Tone, Kind Kind, bool Beams = false) : Look
    {
        /// <summary>Shining eyes and a laugh: all faces have them at the same place.</summary>
        private static readonly Sprite Joy = new("people", "delight");

        private const int RayCount = 12;

        public override Edges Overflow => 5;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var box = SKRect.Create(size);
            var panel = new BoxLook
            {
                Radius = size.Width * 0.075f,
                Edge = 5,
                Face = new Fade(Colour.Mix(Tone.Light, Colour.White, 0.85f), Colour.Mix(Tone.Light, Colour.White, 0.3f)),
            };
            panel.Paint(canvas, size);
            canvas.Inside(box, panel.Radius);
            PaintRays(canvas, box);

            if (Kind == Kind.Face)
            {
                var side = MathF.Max(size.Width * 0.86f, size.Height * 0.98f);
                var place = SKRect.Create(box.MidX - (side / 2), box.Bottom - (side * 0.985f), side, side);
                Sprites.Paint(canvas, Sprite, place);

                if (Beams)
                {
                    Sprites.Paint(canvas, Joy, place);
                }
            }
            else
            {
                var side = MathF.Min(size.Width, size.Height) * 0.8f;
                Sprites.Paint(canvas, Sprite, SKRect.Create(box.MidX - (side / 2), box.MidY - (side / 2), side, side));
            }

            canvas.Restore();
        }

        private void PaintRays(SKCanvas canvas, SKRect box)
        {
            var centre = new SKPoint(box.MidX, box.MidY);
            using var rays = Brushes.Rays(centre, box.Width, RayCount, 0.13f);
            using var paint = new SKPaint { IsAntialias = true, Color = Tone.Light.WithAlpha(0.28f).ToSkia() };
            canvas.DrawPath(rays, paint);
            using var glow = Brushes.Outwards(centre, box.Width * 0.55f, Colour.White.WithAlpha(0.8f));
            paint.Color = SKColors.White;
            paint.Shader = glow;
            canvas.DrawRect(box, paint);
        }
    }
}
