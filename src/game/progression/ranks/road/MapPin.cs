using Shaftwell.Ui;
using SkiaSharp;

namespace Shaftwell.Progression;

/// <summary>Stands over a point of the road and says who is there, or what waits there.</summary>
internal sealed class MapPin : Graphic
{
    private MapPin(Sprite picture, Tone tone, float size, float radius, float margin)
    {
        TakesTaps = false;
        Size = new Vector2(size);
        Look = new PinLook(Host.Current.Canvas.Sprites, picture, tone, radius, margin);
    }

    public static MapPin Player() => new(new Sprite("people", "rosa"), Tones.Yellow, 156, BoxLook.Round, 10);

    public static MapPin Gift(Sprite picture) => new(picture, Tones.White, 132, 40, 18);

    private sealed record PinLook(SpriteBook Sprites, Sprite Picture, Tone Tone, float Radius, float Margin) : Look
    {
        private const float TipLength = 42;

        public override Edges Overflow => new(24, 24, 24, 24 + TipLength);

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var box = Boxes.Button(Tone, 10, Radius);
            PaintTip(canvas, new SKPoint(size.Width / 2, size.Height + TipLength));
            box.Paint(canvas, size);
            var face = SKRect.Create(size.Width, size.Height - box.Lip).Grow(-Margin);
            canvas.Inside(face, Radius == BoxLook.Round ? face.Height / 2 : 0);
            Sprites.Paint(canvas, Picture, face);
            canvas.Restore();
        }

        private void PaintTip(SKCanvas canvas, SKPoint end)
        {
            using var shape = new SKPathBuilder();
            shape.MoveTo(end);
            shape.LineTo(end.X - 26, end.Y - TipLength - 14);
            shape.LineTo(end.X + 26, end.Y - TipLength - 14);
            shape.Close();
            using var path = shape.Detach();
            using var paint = new SKPaint
            {
                IsAntialias = true, Color = Inks.Ink.ToSkia(), IsStroke = true, StrokeWidth = 10,
                StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawPath(path, paint);
            paint.IsStroke = false;
            paint.Color = Tone.Lip.ToSkia();
            canvas.DrawPath(path, paint);
        }
    }
}
