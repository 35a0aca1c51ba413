using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>Names what a booster changes. Whatever is named twice is changed twice.</summary>
public interface IMiningBooster
{
    IReadOnlyList<UpgradeTypes> AffectedUpgradeTypes { get; }

    IReadOnlyList<UpgradeGroups> AffectedUpgradeGroups { get; }

    /// <summary>Names from <see cref="MiningBoostersService"/> of things that are no units.</summary>
    IReadOnlyList<string> AffectedSpecials { get; }
}
