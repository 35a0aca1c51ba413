namespace Shaftwell.Rewards;

/// <summary>Unopened chests for the inventory.</summary>
public sealed class ChestReward(double quantity, ChestTypes chestType, AnalyticInfo? analyticInfo = null)
    : RewardUnit<ChestTypes>(quantity, chestType, analyticInfo);
