using Contexts.Injection;
using Engine.Time;
using Shaftwell.Core;
using Shaftwell.Rewards;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Returning;

/// <summary>
/// Invites guests as soon as the player has got so far. The very first one comes with a lesson, when nothing else has the
/// player's attention.
/// </summary>
public sealed class GuestInvitation
{
    [Inject]
    public VIPBonusService Service { get; set; } = null!;

    [Inject]
    public AppStateModel AppState { get; set; } = null!;

    [Inject]
    public CoroutineProvider CoroutineProvider { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public PlayTime PlayTime { get; set; } = null!;

    [Inject]
    public RewardItemModel RewardItemModel { get; set; } = null!;

    [Inject]
    public StartTutorialSignal StartTutorialSignal { get; set; } = null!;

    [Inject]
    public CloseWindowSignal CloseWindowSignal { get; set; } = null!;

    /// <summary>
    /// In the middle of another lesson the first guest would take its windows away, and have none himself. Nor shall he take
    /// away a chest that is being opened, or a window in which the player buys.
    /// </summary>
    private bool IsPlayerFree => TutorialService.CurrentTutorialId == ShaftwellTutorials.VipBonus
        || (PlayTime.IsPlayerFree && TutorialService is { IsRunning: false, TutorialQueueLength: 0 });

    public void Begin() => CoroutineProvider.StartCoroutine(TryStart());

    /// <summary>The first guest comes with a lesson, and waits for the player.</summary>
    public void RunFirstTime()
    {
        CloseWindowSignal.Dispatch(WindowLayers.Window);
        StartTutorialSignal.Dispatch(ShaftwellTutorials.VipBonus, false);
        Service.LandFirstGuest();
    }

    private IEnumerator<Wait> TryStart()
    {
        // Only when the game has started it is known which lessons are over.
        yield return Wait.Until(() => AppState.IsInitialized);
        var wasAllowed = Service.IsAllowed();
        yield return Wait.Until(Service.IsAllowed);

        if (Service.Config!.Version > 1 || TutorialService.IsTutorialDone(ShaftwellTutorials.VipBonus))
        {
            Service.ExpectGuests();
            yield break;
        }

        // Who has just got so far is being shown his reward.
        var isRewardShown = wasAllowed;
        RewardItemModel.OnAnimationEnded.AddOnce(() => isRewardShown = true);
        yield return Wait.Until(() => isRewardShown && IsPlayerFree);
        RunFirstTime();
    }
}
