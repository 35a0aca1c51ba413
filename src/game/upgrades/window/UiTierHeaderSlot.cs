using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>The strip between what can be bought now and what comes with the next tier.</summary>
public sealed class UiTierHeaderSlot : HazardStripes
{
    private readonly Label title = new() { Style = Letters.Bright, Anchor = Anchor.Fill, Inset = new Edges(24, 4) };

    public UiTierHeaderSlot()
    {
        Height = 72;
        TakesTaps = false;
        Add(new Graphic
        {
            Look = Boxes.Plate with { Radius = 24, Shadow = default }, Size = new Vector2(330, 64), Content = { title },
        });
    }

    public int TierLevelText
    {
        set => title.Text = "<sprite=11> " + Localization.GetTranslation("PopupComponents/upgrade_build_tier_text", value);
    }
}
