namespace Shaftwell.Rewards;

/// <summary>Whoever grants or decides rewards of one kind. It is told first which one, and then does it.</summary>
public abstract class RewardWorker<T>
    where T : RewardUnitBase
{
    public Type Type => typeof(T);

    /// <summary>The last one that was taken. What it brings may make the wallet take the next one already.</summary>
    protected T Reward { get; private set; } = null!;

    protected void Take(RewardUnitBase reward)
    {
        if (reward is T match)
        {
            Reward = match;
        }
        else
        {
            Journal.Error($"Resolver {GetType().Name} doesn't support reward type {reward.GetType().Name}!");
        }
    }
}
