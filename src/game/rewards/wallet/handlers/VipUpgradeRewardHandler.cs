namespace Shaftwell.Rewards;

/// <summary>Has nothing to do: the player owns the booster by his rank.</summary>
public sealed class VipUpgradeRewardHandler : RewardHandler<VipUpgradeReward>
{
    protected override void Grant(VipUpgradeReward reward, bool showSfx)
    {
    }
}
