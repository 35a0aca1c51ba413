using Engine.Input;
using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>What the player does just now: he taps, sees what that has done, uses a window or pays.</summary>
public sealed class PlayersHand
{
    /// <summary>In which he sees what his tap has done, thinks, or goes on to the next window.</summary>
    public const double SecondsToLook = 10;

    /// <summary>After so long he does not want what calls him.</summary>
    public const double SecondsToAnswer = 30;

    /// <summary>In which he sees from near what he has just bought, and is back at its building.</summary>
    private const double SecondsToSee = 5;

    /// <summary>
    /// Beside the site a window can stay open for hours, and lessons bring things that he needs. After so long they take the first
    /// moment in which he does not use it.
    /// </summary>
    private const double LongestAtAWindow = 90;

    /// <summary>Between two taps of somebody who still uses it: he reads, or saves for a price.</summary>
    private const double SecondsToThink = 30;

    private bool isElsewhere;
    private double opened;
    private double lastAct = double.NegativeInfinity;
    private double called = double.NegativeInfinity;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public OutsideWorkSignal OutsideWorkSignal { get; set; } = null!;

    /// <summary>Whether a window is open, of whatever kind.</summary>
    public bool HasWindow { get; private set; }

    /// <summary>Whether his finger is up, and he has seen what his last tap has done. He may use a window.</summary>
    public bool HasSeenAnswer => RestsFor(SecondsToSee);

    /// <summary>The same at the site, where nothing calls him either. He may go on at once.</summary>
    public bool IsBetweenTaps => !HasWindow && HasSeenAnswer && !IsCalled;

    /// <summary>Whether he has done what he was about. A window that he has left alone for long may still be open.</summary>
    public bool HasFinished => RestsFor(SecondsOfAnAct) && !IsCalled;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether his finger is down, or has just been lifted.</summary>
    public static bool IsTapping => Host.Current.Input is var input && (input.HasTapped || input.IsHeld(Key.MouseLeft));

    private bool IsCalled => Now < called + SecondsToAnswer;

    private double SecondsOfAnAct =>
        !HasWindow ? SecondsToLook
        : Now < opened + LongestAtAWindow ? double.PositiveInfinity
        : SecondsToThink;

    /// <summary>Whoever pays in a store may look for his card for minutes, and no window need be open behind it.</summary>
    [PostConstruct]
    public void FollowOutsideWork() => OutsideWorkSignal.Add(isBusy => isElsewhere = isBusy);

    /// <summary>Something calls him that he will tap soon. Nobody steps in between.</summary>
    public void Expect() => called = Now;

    /// <summary>To be called with each frame.</summary>
    public void Look()
    {
        var hadWindow = HasWindow;
        HasWindow = WindowService.GetOpenWindowsCount(WindowLayers.All) > 0;

        if (HasWindow != hadWindow)
        {
            opened = lastAct = Now;
        }
        else if (IsTapping || isElsewhere)
        {
            lastAct = Now;
        }
    }

    /// <summary>Whether he has tapped nothing for so many seconds.</summary>
    private bool RestsFor(double seconds) => Now >= lastAct + seconds;
}
