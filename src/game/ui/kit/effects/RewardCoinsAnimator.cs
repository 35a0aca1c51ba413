using Engine;
using Engine.Events;
using Engine.Scene;

namespace Shaftwell.Ui;

/// <summary>Lets the screen celebrate coins that were claimed; whoever shows them listens.</summary>
public sealed class RewardCoinsAnimator : Component
{
    private static readonly PerHost<RewardCoinsAnimator?> Instance = new(() => null);

    /// <summary>The one of this game, as soon as its screen is there.</summary>
    public static RewardCoinsAnimator? Live => Instance.Value;

    public Event OnPlay { get; } = new();

    public void Play() => OnPlay.Raise();

    protected override void Wake() => Instance.Value = this;

    protected override void Destroyed() => Instance.Value = null;
}
