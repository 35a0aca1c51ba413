namespace Shaftwell.Rewards;

/// <summary>Gives the player what one kind of reward names.</summary>
public interface IRewardHandler
{
    /// <summary>The kind of reward, exactly: derived kinds have handlers of their own.</summary>
    Type Type { get; }

    /// <summary>Grants it.</summary>
    /// <param name="reward">One of that kind.</param>
    /// <param name="showSfx">Whether it may fly to its counter.</param>
    void Execute(RewardUnitBase reward, bool showSfx);
}
