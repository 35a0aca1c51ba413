using Wicker.Models;

namespace Shaftwell.Rewards;

/// <summary>What the effects that present rewards need to know of the screen.</summary>
public sealed class RewardItemModel : Model
{
    /// <summary>Where rewards fly to, by the name of the place.</summary>
    public Dictionary<string, SceneObject> RewardsPosition { get; } = [];

    /// <summary>Where the player's coins stand, if they are on the screen.</summary>
    public SceneObject? CoinCounter => RewardsPosition.GetValueOrDefault("soft_currency");

    public CoinsOnTheirWay CoinsOnTheirWay { get; } = new();

    /// <summary>Raised when the player has tapped a price for which he has too few coins.</summary>
    public Event CoinsLacked { get; } = new();

    /// <summary>How many seconds a reward takes to its place.</summary>
    public double RewardFlyingDuration { get; set; } = 1.5;

    /// <summary>How many rewards are on their way.</summary>
    public int Presented { get; set; }

    public bool IsPresenting => Presented > 0;

    /// <summary>Raised when the player would like to go on: what is presented gets quicker.</summary>
    public Event Hurried { get; } = new();

    /// <summary>Raised when a reward has reached its counter, which counts it a little later.</summary>
    public Event Landed { get; } = new();

    /// <summary>Raised when a reward has been presented to its end.</summary>
    public Event OnAnimationEnded { get; } = new();

    /// <summary>Raised when everybody has heard of <see cref="OnAnimationEnded"/>, for the window that closes with it.</summary>
    public Event AfterAnimationEnded { get; } = new();
}
