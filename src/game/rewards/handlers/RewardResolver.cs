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

    public abstract RewardUnitBase? Execute();

    public virtual void Release()
    {
    }
}
