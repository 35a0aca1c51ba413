namespace Shaftwell.Core;

/// <summary>Knows whether the player is being shown what he got. Tutorials, boosters and the shop's doors wait for him.</summary>
public interface IRewarding
{
    /// <summary>Raised with the new value, also when it is the old one.</summary>
    Event<bool> OnIsRewardingNow { get; }

    bool IsRewardingNow { get; }
}
