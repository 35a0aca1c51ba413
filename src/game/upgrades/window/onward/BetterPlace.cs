using System.Numerics;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Leads to the best purchase. It costs nothing, and so it doesn't look like a price.</summary>
public sealed class BetterPlace : CandyButton
{
    private readonly Image arrow = new() { Sprite = Icons.ArrowRight };

    /// <summary>Where prices say what they bring.</summary>
    private readonly Chip gain = new()
    {
        IsInLayout = false, Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, 9), Height = 46,
        Icon = Icons.Coin, Style = Letters.MoreIncome, Active = false,
    };

    public BetterPlace()
    {
        Tone = Tones.Sky;
        Style = Letters.Name with { Size = 36 };
        Content.Add(arrow);
        Add(gain);
    }

    /// <summary>By how much its arrow is turned to the left. Without that it points to the right.</summary>
    public float Turn
    {
        set => arrow.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value);
    }

    /// <summary>What is in the same list needs no name: its picture and what it brings are enough.</summary>
    public void Show(Tip best, TiersModel tiers)
    {
        var here = Building.Of(tiers.CurrentUpgradeGroup);
        var look = best.Building.Look;
        Icon = UpgradeIcons.Of(best, here.Group);
        Text = gain.Text = TipText.Of(best);
        gain.Active = best.Building != here && gain.Text != "";

        if (best.Building != here)
        {
            Text = look.TabText;
        }
    }

    protected override void Refresh()
    {
        base.Refresh();
        arrow.Size = new Vector2(Style.Size);
    }
}
