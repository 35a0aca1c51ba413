namespace Shaftwell.Rewards;

/// <inheritdoc cref="IRewardResolver"/>
public abstract class RewardResolver<T> : RewardWorker<T>, IRewardResolver
    where T : RewardUnitBase
{
    public IRewardResolver Apply(RewardUnitBase reward)
    {
        Take(reward);
        return this;
    }

    public RewardUnitBase? Execute() => Resolve(Reward);

    public virtual void Release()
    {
    }

    protected abstract RewardUnitBase? Resolve(T reward);
}
