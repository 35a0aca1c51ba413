using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>Builds the next tier of a building, or says which rank it needs.</summary>
public sealed class NextTierButton : HazardStripes
{
    private readonly Label caption = new() { Style = Letters.Button, Share = 1 };
    private readonly Label price = new() { Anchor = Anchor.Fill, Inset = new Edges(14, 17, 14, 3) };
    private readonly Graphic pricePlate = new() { Look = Boxes.Plate with { Radius = 28 }, Size = new Vector2(240, 76) };

    /// <summary>On the upper edge of the price, as with every other purchase, but no higher than the button itself.</summary>
    private readonly Chip promise = new()
    {
        IsInLayout = false, Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, -3), Height = 42,
    };

    private readonly Objection objection;
    private readonly Pulse pulse = new() { Scale = 1.02f, Enabled = false };

    public NextTierButton()
    {
        pricePlate.Add(price);
        pricePlate.Add(promise);
        pricePlate.Add(objection = new Objection(promise)
        {
            IsInLayout = false, Anchor = Anchor.Top, Pivot = promise.Pivot, Offset = promise.Offset, Height = promise.Height,
        });
        Button.Content.Add(caption);
        Button.Content.Add(pricePlate);
        Add(Button);
        Add(pulse);
    }

    public CandyButton Button { get; } = new()
    {
        Control = { ClickSound = null },
        Tone = Tones.Yellow, Anchor = Anchor.Fill, Inset = new Edges(22, 14),
    };

    /// <summary>Whether the player has enough; then it beckons.</summary>
    public bool IsAffordable
    {
        set
        {
            price.Style = Letters.Bright with { Size = 46, Colour = value ? Engine.Colour.White : 0xFF8468 };
            pulse.Enabled = value && Button.IsUsable;
            Button.Control.Shine.Play = pulse.Enabled;
        }
    }

    /// <summary>Whether the tier soon pays for itself. Then what it promises is green, as all coins are.</summary>
    public bool IsFair
    {
        get;
        set
        {
            field = value;
            promise.Style = (value ? Letters.Income : Letters.Caption) with { Size = 32 };
        }
    }

    /// <summary>What it brings, or what it waits for.</summary>
    public string Promise
    {
        set => promise.Text = value;
    }

    /// <summary>Answers whoever has too little.</summary>
    /// <param name="lack">What he lacks.</param>
    public void SayNo(string lack)
    {
        Button.Shake();
        objection.Say(new Reason(lack));
    }

    /// <param name="text">What it does.</param>
    /// <param name="cost">The price.</param>
    public void Offer(string text, double cost)
    {
        objection.Stop();
        caption.Text = text;
        caption.Style = Letters.Button;
        price.Text = "<sprite=2> " + StringHelper.ToIdleFormat(cost);
        pricePlate.Active = true;
        Button.IsUsable = true;
        Button.LetsTapsThrough = false;
    }

    /// <summary>Says what is missing. Whoever holds it answers taps then.</summary>
    public void Refuse(string reason)
    {
        caption.Text = reason;
        caption.Style = Letters.Button with { Edge = 0, Colour = Inks.Disabled };
        pricePlate.Active = false;
        Button.IsUsable = false;
        Button.LetsTapsThrough = true;
        IsAffordable = false;
    }
}
