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

    public void Execute(bool showSfx) => Grant(Reward, showSfx);

    protected abstract void Grant(T reward, bool showSfx);

    /// <summary>Lets the reward fly to its place, if it is one that does.</summary>
    protected void ShowAnimation(T reward, bool showSfx)
    {
        if (showSfx && reward.AnimationId == RewardAnimationId.Single)
        {
            ShowSfxSignal.Dispatch("reward_item", new FXData { Reward = reward, Mission = reward.MissionInfo });
        }
    }
}
