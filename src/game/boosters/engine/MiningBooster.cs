using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>A booster for the site and what it earns.</summary>
/// <inheritdoc cref="Booster"/>
public class MiningBooster(string boosterGroupId, WhileAway whileAway = WhileAway.StandsStill)
    : Booster(boosterGroupId, whileAway), IMiningBooster
{
    public IReadOnlyList<UpgradeTypes> AffectedUpgradeTypes { get; private set; } = [];

    public IReadOnlyList<UpgradeGroups> AffectedUpgradeGroups { get; private set; } = [];

    public IReadOnlyList<string> AffectedSpecials { get; private set; } = [];

    public void SetMiningBoostData(
        IReadOnlyList<UpgradeTypes> affectedUpgradeTypes,
        IReadOnlyList<UpgradeGroups> affectedUpgradeGroups,
        IReadOnlyList<string> affectedSpecials)
    {
        AffectedUpgradeTypes = affectedUpgradeTypes;
        AffectedUpgradeGroups = affectedUpgradeGroups;
        AffectedSpecials = affectedSpecials;
    }
}
