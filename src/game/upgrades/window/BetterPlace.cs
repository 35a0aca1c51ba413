using System.Numerics;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Shows on a row that has no coins to offer where there are some, and leads there.</summary>
public sealed class BetterPlace : Chip
{
    private const double SpringSeconds = 0.25;

    private static readonly BoxLook Pale = new()
    {
        Radius = BoxLook.Round,
        Edge = 3,
        EdgeColour = Tones.Sky.Lip,
        Face = new Fade(0xFFFFFF, Tones.Sky.Light),
    };

    public BetterPlace()
    {
        Height = 46;
        Box = Pale;
        Style = new TextStyle { Size = 30, Colour = Inks.Better };
        Active = false;
        Add(new Image { Sprite = Icons.ArrowRight, Size = new Vector2(30) });
        Add(Control);
    }

    public SWUIButton Control { get; } = new();

    /// <summary>Springs up, unless it is there already.</summary>
    /// <param name="picture">Of the building or upgrade.</param>
    /// <param name="gain">What its next level brings, if that can be said.</param>
    public void Show(Sprite? picture, string gain)
    {
        Icon = picture;
        Text = gain;

        if (!Active)
        {
            Active = true;
            Scale = new Vector3(0.4f);
            this.AnimateScale(1).Over(SpringSeconds).With(Ease.OutBack);
        }
    }
}
