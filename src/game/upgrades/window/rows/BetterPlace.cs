using System.Numerics;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Shows on a row that has no coins to offer where there are some, and leads there.</summary>
public sealed class BetterPlace : Chip
{
    /// <summary>What the purchase itself has brought is seen first.</summary>
    private const double Delay = 0.45;

    private const double SpringSeconds = 0.25;

    private readonly Image arrow = new() { Sprite = Icons.ArrowRight, Size = new Vector2(30) };

    public BetterPlace()
    {
        Height = 46;
        TakesTaps = true;
        Box = Boxes.Button(Tones.Sky, 6, 18);
        Style = Letters.Name with { Size = 30 };
        Active = false;
        Add(arrow);
        Add(Control);
        Control.HitArea.Padding = new Edges(24, 20);
    }

    public SWUIButton Control { get; } = new();

    /// <summary>By how much its arrow is turned to the left. Without that it points to the right.</summary>
    public float Turn
    {
        set => arrow.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value);
    }

    /// <summary>Soon springs up, unless it is there already.</summary>
    /// <param name="picture">Of the building or upgrade.</param>
    /// <param name="text">What else there is to say.</param>
    public void Show(Sprite? picture, string text)
    {
        Icon = picture;
        Text = text;

        if (!Active)
        {
            Active = true;
            Scale = Vector3.Zero;

            // Until then it must not hold up its row with pictures that are not painted yet.
            Alpha = 0;
            this.AnimateAlpha(1).After(Delay).Over(0);
            this.AnimateScale(1).After(Delay).Over(SpringSeconds).With(Ease.OutBack);
        }
    }
}
