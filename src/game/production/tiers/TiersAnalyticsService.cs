using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Reports which tiers and upgrades the player buys.</summary>
public sealed class TiersAnalyticsService
{
    public void ProcessTierUnlocked(UpgradeGroups group, int tier) =>
        SessionEventManager.OnEvent("tier_unlocked", new Dictionary<string, object> { [group.ToString()] = tier });

    public void ProcessUpgradePurchased(UnitModel unit)
    {
    }
}
