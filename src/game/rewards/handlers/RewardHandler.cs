namespace Shaftwell.Rewards;

/// <inheritdoc cref="IRewardHandler"/>
public abstract class RewardHandler<T> : RewardWorker<T>, IRewardHandler
    where T : RewardUnitBase
{
    [Inject] public ShowSFXSignal ShowSfxSignal { get; set; } = null!;

    public IRewardHandler Apply(RewardUnitBase reward)
    {
        Take(reward);
        return this;
    }

    public abstract void Execute(bool showSfx);

    /// <summary>Lets the reward fly to its place, if it is one that does.</summary>
    protected void ShowAnimation(bool showSfx)
    {
        if (showSfx && Reward.AnimationId == RewardAnimationId.Single)
        {
            ShowSfxSignal.Dispatch("reward_item", new FXData { Reward = Reward, Mission = Reward.MissionInfo });
        }
    }
}
