namespace Shaftwell.Rewards;

/// <summary>Fast-forwards for the inventory.</summary>
public sealed class FastForwardReward(double quantity, FastForwardSize size, AnalyticInfo? analyticInfo = null)
    : RewardUnit<FastForwardSize>(quantity, size, analyticInfo);
