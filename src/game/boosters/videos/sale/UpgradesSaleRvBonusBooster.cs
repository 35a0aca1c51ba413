using Shaftwell.Production;

namespace Shaftwell.Boosters;

/// <summary>Makes so many upgrades of all buildings cheaper; with each level even more.</summary>
public sealed class UpgradesSaleRvBonusBooster() : MiningBooster("Sale")
{
    public void SetUp(UpgradesSaleRvBonusConfig config)
    {
        SetCoreBoostData(
            "AllUpgrades",
            BoosterTypes.Consumable,
            BoosterApplyMethods.Percent,
            BoosterTargets.Price,
            config.DiscountsPercent,
            [config.UpgradesAmount]);
        SetMiningBoostData(
            [], [.. Enum.GetValues<UpgradeGroups>().Where(static group => group != UpgradeGroups.WithoutGroup)], []);
    }
}
