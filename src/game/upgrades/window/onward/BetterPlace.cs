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

    /// <summary>Names the place: another building, or what is for sale in the same list.</summary>
    public void Show(Tip best, TiersModel tiers)
    {
        var row = best.Building.Group == tiers.CurrentUpgradeGroup ? best.Unit : null;
        Icon = row == null ? best.Building.Look.Icon : null;

        // The coins leave room for one line.
        Text = (row == null ? best.Building.Look.TabText : UpgradeNames.Of(row)).Replace(' ', '\u00A0');
        gain.Text = TipText.Of(best);
        gain.Active = gain.Text != "";
    }

    protected override void Refresh()
    {
        base.Refresh();
        arrow.Size = new Vector2(Style.Size);
    }
}
