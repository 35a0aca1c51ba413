namespace Shaftwell.Rewards;

/// <summary>Fast-forwards for the inventory; the subtype is 0 for small ones, 1 for medium and 2 for large.</summary>
public sealed class FastForwardReward : RewardUnit<int>
{
    public FastForwardReward(double quantity, int index, AnalyticInfo? analyticInfo = null)
        : base(quantity, index) => AnalyticInfo = analyticInfo;
}
