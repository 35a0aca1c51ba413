using Engine.Log;

namespace Shaftwell.Rewards;

/// <inheritdoc cref="IRewardHandler"/>
public abstract class RewardHandler<T> : IRewardHandler
    where T : RewardUnitBase
{
    public Type Type => typeof(T);

    protected T Reward { get; private set; } = null!;

    public IRewardHandler Apply(RewardUnitBase reward)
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

    public abstract void Execute(bool showSfx);
}
