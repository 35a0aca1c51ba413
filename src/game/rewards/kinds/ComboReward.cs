namespace Shaftwell.Rewards;

/// <summary>Several grants at once.</summary>
public class ComboReward(List<RewardUnitBase> parts) : RewardUnit<List<RewardUnitBase>>(0, parts);
