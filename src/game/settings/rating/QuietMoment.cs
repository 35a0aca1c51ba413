using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Services;
using Shaftwell.Shop;
using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>Knows whether nothing has the player's attention: neither lesson, film, reward or purchase nor a window, and no finger.</summary>
public sealed class QuietMoment(
    ITutorialService tutorialService,
    IRewarding rewarding,
    SDKBundleService videos,
    IPurchaseProcessor store,
    IMiningWindowService windowService)
{
    public bool IsNow =>
        !tutorialService.IsRunning
        && tutorialService.TutorialQueueLength == 0
        && !rewarding.IsRewardingNow
        && !videos.IsShowing
        && !store.Processing
        && !windowService.IsOpening
        && windowService.GetOpenWindowsCount(WindowLayers.All) == 0
        && Host.Current.Input.Touches.Count == 0
        && Host.Current.Scene.First<RewardItemAnimation>() == null;
}
