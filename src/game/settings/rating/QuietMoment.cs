using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Services;
using Shaftwell.Shop;
using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>
/// Comes when nothing has the player's attention: neither lesson, film, reward or purchase nor a window, and no finger.
/// </summary>
public sealed class QuietMoment(
    ITutorialService tutorialService,
    IRewarding rewarding,
    SDKBundleService videos,
    IPurchaseProcessor store,
    IMiningWindowService windowService)
{
    /// <summary>So many seconds without anything to do, or it would come just when the player reaches for his next reward.</summary>
    private const double Rest = 2;

    private bool IsQuiet =>
        !tutorialService.IsRunning
        && tutorialService.TutorialQueueLength == 0
        && !rewarding.IsRewardingNow
        && !videos.IsShowing
        && !store.Processing
        && !windowService.IsOpening
        && windowService.GetOpenWindowsCount(WindowLayers.All) == 0
        && Host.Current.Input.Touches.Count == 0
        && Host.Current.Scene.First<RewardItemAnimation>() == null;

    public Wait Await()
    {
        var busyUntil = Host.Current.Clock.Time;
        return Wait.Until(() =>
        {
            var now = Host.Current.Clock.Time;
            busyUntil = IsQuiet ? busyUntil : now;
            return now - busyUntil >= Rest;
        });
    }
}
