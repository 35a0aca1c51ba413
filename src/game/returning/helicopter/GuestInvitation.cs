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
public sealed class GuestInvitation(
    VIPBonusService service,
    AppStateModel appState,
    CoroutineProvider coroutineProvider,
    ITutorialService tutorialService,
    PlayTime playTime,
    RewardItemModel rewardItemModel,
    StartTutorialSignal startTutorialSignal,
    CloseWindowSignal closeWindowSignal)
{
    /// <summary>
    /// In the middle of another lesson the first guest would take its windows away, and have none himself. Nor shall he take
    /// away a chest that is being opened, or a window in which the player buys.
    /// </summary>
    private bool IsWelcome => tutorialService.CurrentTutorialId == ShaftwellTutorials.VipBonus
        || (playTime.WelcomesFirstGuest && tutorialService.TutorialQueueLength == 0);

    public void Begin() => coroutineProvider.StartCoroutine(TryStart());

    /// <summary>The first guest comes with a lesson, and waits for the player.</summary>
    public void RunFirstTime()
    {
        closeWindowSignal.Dispatch(WindowLayers.Window);
        startTutorialSignal.BeginNow(ShaftwellTutorials.VipBonus);
        service.LandFirstGuest();
    }

    private IEnumerator<Wait> TryStart()
    {
        // Only when the game has started it is known which lessons are over.
        yield return Wait.Until(() => appState.IsInitialized);
        var wasAllowed = service.IsAllowed();
        yield return Wait.Until(service.IsAllowed);

        if (service.Config!.Version > 1 || tutorialService.IsTutorialDone(ShaftwellTutorials.VipBonus))
        {
            service.ExpectGuests();
            yield break;
        }

        // Who has just got so far is being shown his reward.
        var isRewardShown = wasAllowed;
        rewardItemModel.OnAnimationEnded.AddOnce(() => isRewardShown = true);
        yield return Wait.Until(() => isRewardShown && IsWelcome);
        RunFirstTime();
    }
}
