using SkiaSharp;

namespace Shaftwell.Ui;

/// <summary>A round sign that points at a place of the scene. What cannot be had just now is grey.</summary>
public sealed class WorldSign : Graphic
{
    /// <summary>How far its tip reaches below the disc.</summary>
    private const float TipHeight = 27;

    /// <summary>A finger need not be as exact as a small sign.</summary>
    private const float EasyReach = 20;

    private static readonly BoxLook Disc = Boxes.Button(Tones.White, 8, BoxLook.Round);

    private readonly Image icon = new() { Anchor = Anchor.Fill, Inset = new Edges(15, 11, 15, 19) };

    public WorldSign()
    {
        Pivot = new Vector2(0.5f, -0.25f);
        Size = new Vector2(112);
        Look = new SignPostLook();
        Icon = Icons.ArrowUp;
        TapMargin = new Edges(EasyReach, EasyReach, EasyReach, TipHeight);
        Add(icon);
    }

    public Sprite? Icon
    {
        get => icon.Sprite;
        set => icon.Sprite = value;
    }

    public bool IsLit
    {
        get => !icon.IsGrey;
        set
        {
            icon.IsGrey = !value;
            Alpha = value ? 1 : 0.86f;
        }
    }

    private sealed record SignPostLook : Look
    {
        public override Edges Overflow => Disc.Overflow;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var middle = size.Width / 2;
            using var tip = Brushes.Polygon(
                6,
                new SKPoint(middle - 20, size.Height * 0.86f),
                new SKPoint(middle + 20, size.Height * 0.86f),
                new SKPoint(middle, size.Height * 1.24f));
            canvas.FillEdged(tip, Tones.White.Lip, 10);
            Disc.Paint(canvas, size);
        }
    }
}
