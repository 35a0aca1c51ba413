using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Writes of a purchase that is recommended.</summary>
internal static class TipText
{
    /// <summary>What it is good for: its coins, or the tier that it leads to.</summary>
    public static string Of(Tip tip) => tip.Gain > 0
        ? AbilityText.OfIncome(tip.Gain)
        : Localization.GetTranslation("upgrade_build_tier_text", tip.NextTier);

    /// <summary>Says that something else is needed, or at least where the player finds that.</summary>
    /// <param name="tip">What it is.</param>
    /// <param name="here">The building at which he looks.</param>
    public static Reason Needs(Tip tip, Building here) => tip is { Unit: { } unit } && tip.Building == here
        ? new(Localization.GetTranslation("upgrade_needs", UpgradeNames.Of(unit)))
        : new(Localization.GetTranslation("upgrade_needs", tip.Building.Look.TabText), tip.Building.Look.Icon);
}
