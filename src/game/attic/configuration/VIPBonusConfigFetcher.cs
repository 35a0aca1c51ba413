using Shaftwell.Returning;

namespace Shaftwell.Attic;

/// <summary>
/// Finds out what a configuration from outside changes about the helicopter, by the names that reports would give it.
/// There is no such configuration yet, so nobody asks.
/// </summary>
public sealed class VIPBonusConfigFetcher(VIPBonusConfig based, VIPBonusConfig remote)
{
    private static readonly Dictionary<string, Func<VIPBonusConfig, object>> Values = new()
    {
        ["isEnabled"] = static config => config.IsEnabled,
        ["lowerArriveTime"] = static config => config.LowerArriveTime,
        ["highestArriveTime"] = static config => config.HighArriveTime,
        ["staySec"] = static config => config.LandingTime,
        ["softCurrencyTrigger"] = static config => config.SoftCurrencyTrigger,
        ["upgradesTrigger"] = static config => config.UpgradesTrigger,
        ["allowAtPrestige"] = static config => config.AllowAtPrestige,
        ["returnDelaySec"] = static config => config.ReturnDelay,
        ["helicopterFlyTimeSec"] = static config => config.FlightTime,
        ["helicopterLandingTimeSec"] = static config => config.SlideTime,
        ["rewardStep"] = static config => config.FactorStep,
        ["allowAfterClaimedMissionAmount"] = static config => config.AllowAfterClaimedMissionAmount,
        ["rewardModRewardVideoMax"] = static config => config.HighestFactor,
        ["rewardModRewardVideoMin"] = static config => config.LowestFactor,
    };

    public Dictionary<string, object> Fetch() => Values
        .Where(entry => !Equals(entry.Value(based), entry.Value(remote)))
        .ToDictionary(entry => entry.Key, entry => entry.Value(remote));
}
