using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>What the window is told in which the player finds out what his chest held. All of that is his already.</summary>
public sealed class ChestTypeOptionWindow : WindowOptions
{
    /// <summary>The opened chest, with what is to be shown of it in this order.</summary>
    public required AnimatedChestReward RewardData { get; init; }

    /// <summary>The window or popup that follows, if one does.</summary>
    public OpenWindowRequest? Next { get; init; }
}
