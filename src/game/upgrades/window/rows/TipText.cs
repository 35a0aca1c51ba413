using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Writes what the best purchase is good for.</summary>
internal static class TipText
{
    /// <summary>The coins that it brings, or the tier that it leads to.</summary>
    public static string Of(Tip tip, TiersModel tiers) => tip.Gain > 0
        ? AbilityText.OfIncome(tip.Gain)
        : Localization.GetTranslation("PopupComponents/upgrade_build_tier_text", tiers.GetTierLevel(tip.Building.Group) + 1);
}
