using Contexts.Signals;

namespace Shaftwell.Attic;

/// <summary>Tells where on the screen the effects of a kind fly to. In the game that is known to <c>RewardItemModel</c>.</summary>
public sealed class TargetFXSignal : Signal<string, Vector2>;

/// <summary>Tells how a guest's offer was taken. In the game <c>GuestOffer</c> raises an event.</summary>
public sealed class VipBonusSignal : Signal<VipBonusResponse>;

public enum VipBonusResponse
{
    None = 0,
    RewardClaimedFree = 1,
    RewardClaimedAds = 2,
}
