using Contexts.Injection;
using Engine;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Services;
using Shaftwell.Shop;
using Shaftwell.Ui;

namespace Shaftwell.Settings;

/// <summary>Knows whether nothing has the player's attention: neither lesson, film, reward or purchase nor a window, and no finger.</summary>
public sealed class QuietMoment
{
    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public IRewarding Rewarding { get; set; } = null!;

    [Inject]
    public SDKBundleService Videos { get; set; } = null!;

    [Inject]
    public IPurchaseProcessor Store { get; set; } = null!;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    public bool IsNow =>
        !TutorialService.IsRunning
        && TutorialService.TutorialQueueLength == 0
        && !Rewarding.IsRewardingNow
        && !Videos.IsShowing
        && !Store.Processing
        && !WindowService.IsOpening
        && WindowService.GetOpenWindowsCount(WindowLayers.All) == 0
        && Host.Current.Input.Touches.Count == 0
        && Host.Current.Scene.First<RewardItemAnimation>() == null;
}
