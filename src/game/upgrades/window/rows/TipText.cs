using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Writes what the best purchase is good for.</summary>
internal static class TipText
{
    /// <summary>The coins that it brings, the tier that it leads to, or the coins that the purchase after it brings.</summary>
    public static string Of(Tip tip) =>
        tip.Gain > 0 ? AbilityText.OfIncome(tip.Gain)
        : tip.NextTier is { } tier ? Localization.GetTranslation("upgrade_build_tier_text", tier)
        : Localization.GetTranslation("upgrade_then", AbilityText.OfIncome(tip.LaterGain));
}
