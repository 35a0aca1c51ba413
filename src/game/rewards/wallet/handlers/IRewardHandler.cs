namespace Shaftwell.Rewards;

/// <summary>Gives the player what one kind of reward names.</summary>
public interface IRewardHandler
{
    /// <summary>The kind of reward, exactly: derived kinds have handlers of their own.</summary>
    Type Type { get; }

    /// <summary>Takes the reward to grant next.</summary>
    IRewardHandler Apply(RewardUnitBase reward);

    /// <summary>Grants it.</summary>
    /// <param name="showSfx">Whether it may fly to its counter.</param>
    void Execute(bool showSfx);
}
