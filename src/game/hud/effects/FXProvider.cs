using Shaftwell.Rewards;

namespace Shaftwell.Hud;

/// <summary>Hands an effect the reward that it shall show.</summary>
public sealed class FXProvider : Component
{
    public Event<RewardUnitBase?> RewardEvent { get; } = new();

    public Event<MissionInfo?> MissionEvent { get; } = new();

    /// <summary>Everything has been handed over.</summary>
    public Event StartAnimate { get; } = new();

    public void Apply(FXData data)
    {
        RewardEvent.Raise(data.Reward);
        MissionEvent.Raise(data.Mission);
        StartAnimate.Raise();
    }
}
