/*
 * Scales a sprite until it covers the box, centres it, and clips what sticks out to rounded
 * corners, between an ink edge behind and a light rim in front.
 */
using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A picture that fills its whole box, with round corners and an ink edge.</summary>
public sealed class Photo : Graphic
{
    public Photo() => TakesTaps = false;

    public Sprite Sprite
    {
        set => Look = new PhotoLook(Host.Current.Canvas.Sprites, value);
    }

    private sealed record PhotoLook(SpriteBook Book, Sprite Sprite) : Look
    {
        private const float Radius = 40;
        private const float Edge = 6;

        public override Edges Overflow => Edge;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var box = SKRect.Create(size);
            var drawn = Book.SizeOf(Sprite);
            // The larger ratio wins, so no gap is left: a 100 by 100 sprite in a 300 by 200 box
            // grows to 300 by 300 and loses 50 above and below.
            var scale = MathF.Max(size.Width / drawn.X, size.Height / drawn.Y);
            var (width, height) = (drawn.X * scale, drawn.Y * scale);
            canvas.Fill(box.Grow(Edge), Radius + Edge, Inks.Ink);
            canvas.Inside(box, Radius);
            Book.Paint(canvas, Sprite, SKRect.Create(box.MidX - (width / 2), box.MidY - (height / 2), width, height));
            canvas.Restore();
            canvas.Rim(box, Radius, 4, Fade.Light(0.7f, 0.1f, 0.2f));
        }
    }
}
