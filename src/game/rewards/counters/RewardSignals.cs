using Contexts.Signals;

namespace Shaftwell.Rewards;

/// <summary>Adds to a counter at the top of the screen, or sets it when the flag says so.</summary>
public sealed class AddUiCurrencySignal : Signal<CurrencyType, double, bool>
{
    /// <summary>The player has seen a reward. If it is a currency that has waited for that, its counter gets it now.</summary>
    public void CountSeen(RewardUnitBase? reward)
    {
        if (reward is CurrencyReward { RefreshTypeUi: RefreshType.Deferred } currency)
        {
            // A chest that has made room for a lesson shows it once more.
            currency.RefreshTypeUi = RefreshType.Instant;
            Dispatch(currency.Subtype, currency.Quantity, false);
        }
    }
}

/// <summary>Shows a reward on its way to the counters.</summary>
public sealed class ShowSFXSignal : Signal<string, FXData>;

/// <summary>Tells what happened to a chest.</summary>
public sealed class ChestSignal : Signal<ChestResponse>;

/// <summary>Tells that a reward has been shown to its end.</summary>
public sealed class RewardItemAnimationSignal : Signal<RewardItemAnimationResponse>;

public enum ChestResponse
{
    None = 0,
    ChestClaimedAny = 1,
}

public enum RewardItemAnimationResponse
{
    None = 0,
    FinishedRewardForMissions = 1,
    FinishedRewardOther = 2,
}

/// <summary>What an effect shows, and where it begins.</summary>
public readonly record struct FXData
{
    public RewardUnitBase? Reward { get; init; }

    /// <summary>The mission that pays the reward, if one does.</summary>
    public MissionInfo? Mission { get; init; }

    public Vector3 Position { get; init; }

    public Action? Callback { get; init; }
}
