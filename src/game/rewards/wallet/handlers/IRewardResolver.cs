namespace Shaftwell.Rewards;

/// <summary>Decides what a reward of one kind really is: how many coins, which manager.</summary>
public interface IRewardResolver
{
    /// <summary>The kind of reward, exactly.</summary>
    Type Type { get; }

    /// <summary>Takes the reward to decide next.</summary>
    IRewardResolver Apply(RewardUnitBase reward);

    RewardUnitBase? Execute();

    /// <summary>Forgets what was decided for the parts of one grant.</summary>
    void Release();
}
