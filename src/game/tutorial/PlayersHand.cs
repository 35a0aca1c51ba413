using Engine.Input;
using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>What the player does just now: he taps, sees what that has done, uses a window or pays.</summary>
public sealed class PlayersHand
{
    /// <summary>In which he sees what his tap has done, thinks, or goes on to the next window.</summary>
    public const double SecondsToLook = 10;

    /// <summary>In which he sees from near what he has just bought, and is back at its building.</summary>
    private const double SecondsToSee = 5;

    /// <summary>
    /// In which he reads in a window, or saves for a price. Beside the site one can stay open for hours, and lessons bring things that he needs.
    /// </summary>
    private const double SecondsToThink = 90;

    private bool isElsewhere;
    private double lastAct = double.NegativeInfinity;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public OutsideWorkSignal OutsideWorkSignal { get; set; } = null!;

    /// <summary>Whether a window is open, of whatever kind.</summary>
    public bool HasWindow { get; private set; }

    /// <summary>Whether his finger is up, and he has seen what his last tap has done. He may use a window.</summary>
    public bool HasSeenAnswer => RestsFor(SecondsToSee);

    /// <summary>Whether he has done what he was about. A window that he has left alone for long may still be open.</summary>
    public bool HasFinished => RestsFor(HasWindow ? SecondsToThink : SecondsToLook);

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether his finger is down, or has just been lifted.</summary>
    public static bool IsTapping => Host.Current.Input is var input && (input.HasTapped || input.IsHeld(Key.MouseLeft));

    /// <summary>Whoever pays in a store may look for his card for minutes, and no window need be open behind it.</summary>
    [PostConstruct]
    public void FollowOutsideWork() => OutsideWorkSignal.Add(isBusy => isElsewhere = isBusy);

    /// <summary>To be called with each frame.</summary>
    public void Look()
    {
        var hadWindow = HasWindow;
        HasWindow = WindowService.GetOpenWindowsCount(WindowLayers.All) > 0;

        if (HasWindow != hadWindow || IsTapping || isElsewhere)
        {
            lastAct = Now;
        }
    }

    /// <summary>Whether he has tapped nothing for so many seconds.</summary>
    private bool RestsFor(double seconds) => Now >= lastAct + seconds;
}
