using Engine.Log;

namespace Shaftwell.Rewards;

/// <inheritdoc cref="IRewardResolver"/>
public abstract class RewardResolver<T> : IRewardResolver
    where T : RewardUnitBase
{
    public Type Type => typeof(T);

    protected T Reward { get; private set; } = null!;

    public IRewardResolver Apply(RewardUnitBase reward)
    {
        if (reward is T match)
        {
            Reward = match;
        }
        else
        {
            Journal.Error($"Resolver {GetType().Name} doesn't support reward type {reward.GetType().Name}!");
        }

        return this;
    }

    public abstract RewardUnitBase? Execute();

    public virtual void Release()
    {
    }
}
