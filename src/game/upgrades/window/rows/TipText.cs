using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Writes of a purchase that is recommended.</summary>
internal static class TipText
{
    /// <summary>What it is good for: its coins, the tier that it leads to, or the coins that the purchase after it brings.</summary>
    public static string Of(Tip tip) =>
        tip.Then is { } next ? Localization.GetTranslation("upgrade_then", AbilityText.OfIncome(next.Gain))
        : tip.Gain > 0 ? AbilityText.OfIncome(tip.Gain)
        : Localization.GetTranslation("upgrade_build_tier_text", tip.NextTier);

    /// <summary>
    /// Says to a player who looks at a building that it comes first. Others may sell something of the same name, and so a picture tells
    /// which one does, or which line.
    /// </summary>
    /// <param name="tip">The purchase.</param>
    /// <param name="here">Where he looks.</param>
    public static Reason First(Tip tip, Building here) => new(
        Localization.GetTranslation("upgrade_first_text", tip.Unit is { } unit ? UpgradeNames.Of(unit) : tip.Building.Look.TabText),
        tip.Building == here ? null
            : tip.Building.Line is { } line && line != (here.Line ?? Line.Gold) ? line.Look.Icon
            : tip.Building.Look.Icon);

    /// <summary>Names the purchase after another one.</summary>
    public static string Name(Tip next) => Localization.GetTranslation("upgrade_then", UpgradeNames.Of(next.Unit!));
}
