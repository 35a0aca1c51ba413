namespace Shaftwell.Rewards;

/// <summary>Fast-forwards for the inventory; the subtype is 0 for small ones, 1 for medium and 2 for large.</summary>
public sealed class FastForwardReward(double quantity, int index, AnalyticInfo? analyticInfo = null)
    : RewardUnit<int>(quantity, index, analyticInfo);
