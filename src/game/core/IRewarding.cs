namespace Shaftwell.Core;

/// <summary>Knows whether the player is being shown what he got. Tutorials, boosters and the shop's doors wait for him.</summary>
public interface IRewarding
{
    /// <summary>Raised with the new value, also when it is the old one.</summary>
    Event<bool> OnIsRewardingNow { get; }

    bool IsRewardingNow { get; }

    /// <summary>Begins or ends a show. Several may overlap: each ends its own, and the player is free after the last one.</summary>
    /// <param name="show">Whoever rewards the player.</param>
    /// <param name="isOn">Whether he does so now.</param>
    void SetRewarding(object show, bool isOn);
}
