using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Writes what the best purchase is good for.</summary>
internal static class TipText
{
    /// <summary>The coins that it brings, or the tier that it leads to; nothing if it only makes room for others.</summary>
    public static string Of(Tip tip) =>
        tip.Gain > 0 ? AbilityText.OfIncome(tip.Gain)
        : tip.NextTier is { } tier ? Localization.GetTranslation("upgrade_build_tier_text", tier)
        : "";
}
