using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A round sign with the picture of something that is out of sight. The green tip on its rim points there.</summary>
public sealed class PointerSign : Graphic
{
    private const float Diameter = 132;

    /// <summary>How far the tip and its edge reach beyond the disc when it beckons.</summary>
    public const float Reach = 64;

    private readonly Graphic tip = new() { Anchor = Anchor.Fill, Look = new TipLook(), TakesTaps = false };
    private readonly Image picture = new() { Anchor = Anchor.Fill, Inset = new Edges(3, 0, 3, 8) };

    public PointerSign()
    {
        Size = new Vector2(Diameter);
        Look = Boxes.Button(Tones.White, 8, BoxLook.Round);
        Add(tip);
        Add(picture);
        tip.Add(new Pulse { Scale = 1.08f, SwellTime = 0.5 });
    }

    public Sprite? Picture
    {
        set => picture.Sprite = value;
    }

    /// <summary>Where its thing is.</summary>
    public Vector2 Heading
    {
        set => tip.Roll = float.RadiansToDegrees(MathF.Atan2(-value.X, value.Y));
    }

    private sealed record TipLook : Look
    {
        private const float Height = 40;
        private const float HalfWidth = 46;

        /// <summary>How deep it begins below the disc.</summary>
        private const float Depth = 12;

        public override Edges Overflow => Reach;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var middle = size.Width / 2;
            using var tip = Brushes.Polygon(
                6,
                new SKPoint(middle - HalfWidth, Depth),
                new SKPoint(middle, -Height),
                new SKPoint(middle + HalfWidth, Depth));
            canvas.FillEdged(tip, Tones.Green.Base, 10);
        }
    }
}
