using System.Numerics;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>Sells something that stands elsewhere, and so it says what that is.</summary>
public sealed class BestPrice : PriceButton
{
    /// <summary>Where prices say what they bring.</summary>
    private readonly Chip gain = new()
    {
        IsInLayout = false, Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, 9), Height = 46,
        Icon = Icons.Coin, Style = Letters.MoreIncome,
    };

    public BestPrice()
        : base(new SWUIButton { ClickSound = null })
    {
        Tone = Tones.Sky;
        Style = Letters.Button with { Size = 46 };
        Add(gain);
    }

    /// <summary>Its first line is the price.</summary>
    protected override TextStyle DisabledStyle => base.DisabledNoteStyle;

    protected override TextStyle DisabledNoteStyle => Style with { Edge = 0, Foot = null, Colour = Inks.Disabled };

    public void Show(Tip tip)
    {
        gain.Text = TipText.Of(tip);

        if (tip.Unit is { } unit)
        {
            Icon = UpgradeIcons.Of(unit);
            Text = Icons.InText(Icons.Coin) + StringHelper.ToIdleFormat(unit.UpgradeCost, toNearest: true);
            Note = UpgradeNames.Of(unit).Replace(' ', '\u00A0');
            IsAffordable = unit.CanBuy();
        }
        else
        {
            // Only its building sells the next tier.
            (Icon, Text, Note, IsAffordable) = (tip.Building.Look.Icon, tip.Building.Look.TabText, "", true);
        }
    }

    /// <summary>Its two lines stand below what it brings.</summary>
    protected override void Refresh()
    {
        base.Refresh();
        ((Row)Content).Padding = new Edges(10, 18, 10, 0);
        IconImage.Size = new Vector2(64);
    }

    /// <summary>It has been bought.</summary>
    public void Answer()
    {
        this.Jump(1.06f, 0.09);
        SoundManager.Instance?.PlaySound(Sounds.Upgrade);
        HapticFeedback.TriggerLightImpact();
    }
}
