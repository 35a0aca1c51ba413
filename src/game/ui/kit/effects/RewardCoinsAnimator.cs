namespace Shaftwell.Ui;

/// <summary>Lets the screen celebrate coins that were claimed; whoever shows them listens.</summary>
public sealed class RewardCoinsAnimator : Component
{
    /// <summary>The one of this game, as soon as its screen is there.</summary>
    public static RewardCoinsAnimator? Live => Host.Current.Scene.FirstRunning<RewardCoinsAnimator>();

    public Event OnPlay { get; } = new();

    public void Play() => OnPlay.Raise();
}
