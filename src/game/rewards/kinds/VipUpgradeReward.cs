namespace Shaftwell.Rewards;

/// <summary>Tells of a booster that the new rank brings. It comes by the rank itself, so there is nothing to grant.</summary>
public sealed class VipUpgradeReward(int id) : RewardUnit<int>(1, id)
{
    /// <summary>All look alike, whichever it is.</summary>
    public override object Kind => typeof(VipUpgradeReward);
}
