using Contexts.Injection;
using Engine;
using Engine.Events;
using Engine.Input;
using Engine.Time;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Tutorial;

/// <summary>
/// Leaves the site to the player: for a minute after a feast, a lesson or an offer, and then as long as he has something in his hands,
/// or coins for what helps him most. Several of them in a row would be one long lesson, whatever he buys in between.
/// </summary>
public sealed class PlayTime
{
    private const double UsualSeconds = 60;

    /// <summary>In which he sees what his tap has done, or goes on to the next window.</summary>
    private const double SecondsToLook = 5;

    private const double SecondsToLiftHand = 1;

    /// <summary>
    /// Beside the site a window can stay open for hours, and lessons bring things that he needs. After so long they take the first
    /// moment in which he does not use it.
    /// </summary>
    private const double LongestAtAWindow = 180;

    /// <summary>Between two taps of somebody who still uses it: he reads, or saves for a price.</summary>
    private const double SecondsToThink = 30;

    /// <summary>He has coins for what helps him most, and is about to buy it. After so long he has other plans.</summary>
    private const double SecondsToBuy = 60;

    /// <summary>In a new rank he can always pay for something. After so long lessons take the first moment in which he taps nothing.</summary>
    private const double LongestToBuy = 120;

    private Tip? affordable;
    private double affordableSince = double.NegativeInfinity;
    private double lastPoor;
    private bool wasFree = true;
    private bool hasWindow;
    private double opened;
    private double lastAct = double.NegativeInfinity;
    private double end;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    [Inject]
    public IRewarding Rewarding { get; set; } = null!;

    [Inject]
    public Premiere Premiere { get; set; } = null!;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public AppStateModel AppState { get; set; } = null!;

    [Inject]
    public CoroutineProvider CoroutineProvider { get; set; } = null!;

    /// <summary>The feast is not over, or the minute has not passed.</summary>
    public bool IsOn => Premiere.IsOn || Now < end;

    /// <summary>It has, and he neither looks at a reward, uses a window, taps anything nor is about to buy.</summary>
    public bool IsPlayerFree => !IsOn && !Rewarding.IsRewardingNow && Now >= lastAct + SecondsOfAnAct && !IsAboutToBuy;

    /// <summary>Whether his finger is up, and a moment has passed. That is enough for a lesson about the window that he uses.</summary>
    public bool IsHandAtRest => Now >= lastAct + SecondsToLiftHand;

    /// <summary>Raised when he is free again.</summary>
    public Event Ended { get; } = new();

    private static double Now => Host.Current.Clock.Time;

    private static bool IsTapping => Host.Current.Input is var input && (input.HasTapped || input.IsHeld(Key.MouseLeft));

    private bool IsAboutToBuy =>
        Now < Math.Min(affordableSince + SecondsToBuy, lastPoor + LongestToBuy) && Advice.IsAffordable;

    private double SecondsOfAnAct =>
        !hasWindow ? SecondsToLook
        : Now < opened + LongestAtAWindow ? double.PositiveInfinity
        : SecondsToThink;

    [PostConstruct]
    public void Watch()
    {
        Premiere.Ended.Add(Begin);
        CoroutineProvider.StartCoroutine(FollowPlayer());
    }

    /// <summary>Gives him a minute, from now on.</summary>
    public void Begin() => end = Now + UsualSeconds;

    private IEnumerator<Wait> FollowPlayer()
    {
        yield return Wait.Until(() => AppState.IsInitialized);

        while (true)
        {
            Look();
            yield return Wait.NextFrame;
        }
    }

    private void Look()
    {
        var hadWindow = hasWindow;
        hasWindow = WindowService.GetOpenWindowsCount(WindowLayers.All) > 0;

        if (hasWindow != hadWindow)
        {
            opened = lastAct = Now;
        }
        else if (IsTapping)
        {
            lastAct = Now;
        }

        var tip = Advice.IsAffordable ? Advice.Best : null;

        if (tip != affordable)
        {
            (affordable, affordableSince) = (tip, Now);
        }

        if (tip == null)
        {
            lastPoor = Now;
        }

        var hasEnded = IsPlayerFree && !wasFree;
        wasFree = IsPlayerFree;

        if (hasEnded)
        {
            Ended.Raise();
        }
    }
}
