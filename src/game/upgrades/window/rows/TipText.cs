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

    /// <summary>Says that something else is needed. Several buildings may sell what bears the same name, and so a picture tells which one does.</summary>
    /// <param name="unit">What that is.</param>
    /// <param name="here">The building at which the player looks.</param>
    public static Reason Needs(UnitModel unit, Building here) => new(
        Localization.GetTranslation("upgrade_needs", UpgradeNames.Of(unit)),
        Building.Of(unit.Group) is var there && there == here ? null : there.Look.Icon);
}
