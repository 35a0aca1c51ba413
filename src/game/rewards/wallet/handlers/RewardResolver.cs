namespace Shaftwell.Rewards;

/// <inheritdoc cref="IRewardResolver"/>
public abstract class RewardResolver<T> : IRewardResolver
    where T : RewardUnitBase
{
    public Type Type => typeof(T);

    public RewardUnitBase? Execute(RewardUnitBase reward) => Resolve((T)reward);

    public virtual void Release()
    {
    }

    protected abstract RewardUnitBase? Resolve(T reward);
}
