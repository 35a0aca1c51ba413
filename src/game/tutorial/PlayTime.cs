using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Wicker.Services;

namespace Shaftwell.Tutorial;

/// <summary>
/// Leaves the site to the player: for a minute after a feast, a lesson or an offer, and then as long as he has something in his hands,
/// or coins for what helps him most. Several of them in a row would be one long lesson, whatever he buys in between.
/// </summary>
public sealed class PlayTime(
    IRewarding rewarding,
    RewardItemModel rewards,
    Premiere premiere,
    Advice advice,
    AppStateModel appState,
    CoroutineProvider coroutineProvider,
    ProcessTutorialQueueSignal processTutorialQueueSignal)
{
    private const double UsualSeconds = 60;

    /// <summary>Whoever has had the coins for so long has other plans. In a new rank he can always pay for something.</summary>
    private const double SecondsToBuy = 60;

    /// <summary>Whoever plays on so long after that without a rest is taught in a short pause: otherwise he would never learn anything.</summary>
    private const double LongestWithoutRest = 180;

    private bool isReady = true;
    private double end;
    private double lastPoor;

    [Inject] public PlayersHand Hand { get; set; } = null!;
    [Inject] public ITutorialService Lessons { get; set; } = null!;

    /// <summary>The feast is not over, or the minute has not passed.</summary>
    public bool IsOn => premiere.IsOn || Now < end;

    /// <summary>Whether a lesson may come that has waited for him.</summary>
    public bool IsReadyToLearn => IsPlayerFree || (IsSeldomAtRest && Hand is { HasWindow: false, HasSeenAnswer: true });

    /// <summary>
    /// Whether a window may come for which he has not asked. Behind one that he has left open they would gather, and come one right after
    /// the other.
    /// </summary>
    public bool WelcomesWindows => IsPlayerFree && !Hand.HasWindow;

    /// <summary>Whether offers may come. Nobody steps between him and the next rank once only that is left to reach.</summary>
    public bool WelcomesOffers => WelcomesWindows && !advice.IsTooLate;

    /// <summary>The same for the very first guest. He brings a lesson, so he comes as they do.</summary>
    public bool WelcomesFirstGuest => IsReadyToLearn && !advice.IsTooLate;

    /// <summary>That is enough for a lesson about the window that he uses.</summary>
    public bool HasSeenAnswer => Hand.HasSeenAnswer;

    /// <summary>His minute has passed, and he neither is taught, looks at a reward, uses a window, taps anything nor is about to buy.</summary>
    private bool IsPlayerFree => IsLeftAlone && Hand.HasFinished && !IsAboutToBuy;

    private bool IsSeldomAtRest => IsLeftAlone && Now >= end + LongestWithoutRest;

    private bool IsAboutToBuy => advice.IsAffordable && Now < lastPoor + SecondsToBuy;

    private bool IsLeftAlone => !IsOn && !Lessons.IsRunning && !rewarding.IsRewardingNow && !rewards.IsPresenting;

    private static double Now => Host.Current.Clock.Time;

    [PostConstruct]
    public void Watch()
    {
        premiere.Ended.Add(Begin);
        coroutineProvider.StartCoroutine(FollowPlayer());
    }

    /// <summary>Gives him a minute, from now on.</summary>
    public void Begin() => end = Now + UsualSeconds;

    private IEnumerator<Wait> FollowPlayer()
    {
        yield return Wait.Until(() => appState.IsInitialized);

        while (true)
        {
            Hand.Look();
            lastPoor = advice.IsAffordable ? lastPoor : Now;
            var wasReady = isReady;
            isReady = IsReadyToLearn;

            if (isReady && !wasReady)
            {
                processTutorialQueueSignal.Dispatch();
            }

            yield return Wait.NextFrame;
        }
    }
}
