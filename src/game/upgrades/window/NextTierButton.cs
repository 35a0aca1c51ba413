/*
 * Switches one button between an offer with a price and a refusal that gives only a reason. Offer
 * brings back the caption style, the price plate and the use of the button that Refuse takes away.
 * IsAffordable colours the price and starts the pulse, but only on a usable button, so it has to
 * be set after Offer.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>Builds the next tier of a building, or says which rank it needs.</summary>
public sealed class NextTierButton : HazardStripes
{
    private const float PulseScale = 1.02f;
    private const double PulseDuration = 0.6;

    private readonly Label caption = new() { Style = Letters.Button, Share = 1 };
    private readonly Label price = new() { Anchor = Anchor.Fill, Inset = new Edges(14, 0) };
    private readonly Graphic pricePlate = new() { Look = Boxes.Plate with { Radius = 28 }, Size = new Vector2(270, 84) };

    public NextTierButton()
    {
        Height = 158;
        pricePlate.Add(price);
        Button.Content.Add(caption);
        Button.Content.Add(pricePlate);
        Add(Button);
    }

    public CandyButton Button { get; } = new(new SWUIButton { ClickSound = null })
    {
        Tone = Tones.Yellow, Anchor = Anchor.Fill, Inset = new Edges(22, 18),
    };

    /// <summary>Whether the player has enough; then it beckons.</summary>
    public bool IsAffordable
    {
        set
        {
            // Too few coins change only the colour: the button stays usable, so that a press can
            // still be answered, as with Shake.
            price.Style = Letters.Bright with { Size = 46, Colour = value ? Engine.Colour.White : 0xFF8468 };
            Pulse(value && Button.IsUsable);
        }
    }

    public void Offer(string text, double cost)
    {
        caption.Text = text;
        caption.Style = Letters.Button;
        price.Text = "<sprite=2> " + StringHelper.ToIdleFormat(cost);
        pricePlate.Active = true;
        Button.IsUsable = true;
    }

    /// <summary>Says what is missing.</summary>
    public void Refuse(string reason)
    {
        caption.Text = reason;
        caption.Style = Letters.Button with { Edge = 0, Colour = Inks.Disabled };
        pricePlate.Active = false;
        Button.IsUsable = false;
        Pulse(false);
    }

    /// <summary>Answers that the player has too little.</summary>
    public void Shake() => Button.Shake();

    private void Pulse(bool isOn)
    {
        // Being told the same again leaves a running pulse alone, which would otherwise start anew
        // each time.
        if (isOn == this.IsAnimated())
        {
            return;
        }

        this.StopAnimations();
        // A pulse stopped midway leaves a scale between 1 and 1.02, and the resting button would
        // keep it.
        Scale = Vector3.One;

        if (isOn)
        {
            this.AnimateScale(PulseScale).Over(PulseDuration).With(Ease.InOutQuad).BackAndForth();
        }
    }
}
