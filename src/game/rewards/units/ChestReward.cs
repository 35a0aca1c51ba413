namespace Shaftwell.Rewards;

/// <summary>Unopened chests for the inventory.</summary>
public sealed class ChestReward : RewardUnit<ChestTypes>
{
    public ChestReward(double quantity, ChestTypes chestType, AnalyticInfo? analyticInfo = null)
        : base(quantity, chestType) => AnalyticInfo = analyticInfo;
}
