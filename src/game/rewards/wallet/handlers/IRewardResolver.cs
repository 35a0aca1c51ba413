namespace Shaftwell.Rewards;

/// <summary>Decides what a reward of one kind really is: how many coins, which manager.</summary>
public interface IRewardResolver
{
    /// <summary>The kind of reward, exactly.</summary>
    Type Type { get; }

    RewardUnitBase? Execute(RewardUnitBase reward);

    /// <summary>Forgets what was decided for the parts of one grant.</summary>
    void Release();
}
