namespace Shaftwell.Rewards;

/// <inheritdoc cref="IRewardHandler"/>
public abstract class RewardHandler<T> : IRewardHandler
    where T : RewardUnitBase
{
    [Inject] public ShowSFXSignal ShowSfxSignal { get; set; } = null!;

    public Type Type => typeof(T);

    public void Execute(RewardUnitBase reward, bool showSfx) => Grant((T)reward, showSfx);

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
