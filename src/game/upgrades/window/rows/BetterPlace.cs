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
    private const float HopScale = 1.3f;
    private const double HopSeconds = 0.13;

    private static readonly BoxLook Pale = new()
    {
        Radius = BoxLook.Round,
        Edge = 3,
        EdgeColour = Tones.Sky.Lip,
        Face = new Fade(0xFFFFFF, Tones.Sky.Light),
    };

    private readonly Image arrow = new() { Sprite = Icons.ArrowRight, Size = new Vector2(30) };

    public BetterPlace()
    {
        Height = 42;
        TakesTaps = true;
        Box = Pale;
        Style = new TextStyle { Size = 30, Colour = Inks.Better };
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
    /// <param name="gain">What its next level brings, if that can be said.</param>
    public void Show(Sprite? picture, string gain)
    {
        Icon = picture;
        Text = gain;

        if (!Active)
        {
            Active = true;
            Scale = Vector3.Zero;
            this.AnimateScale(1).After(Delay).Over(SpringSeconds).With(Ease.OutBack);
        }
    }

    /// <summary>Hops at once: it is the answer to a purchase that goes no further.</summary>
    public void Call() => this.Jump(HopScale, HopSeconds).BackAndForth(4);
}
