using Contexts.Injection;
using Engine.Canvas;
using Engine.Time;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Scene;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>
/// The player's way to his next rank, step by step. He sees a road, and then a feast; the next site gets ready behind them. Both say how far
/// he has come.
/// </summary>
public sealed class WayToNextRank
{
    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public PrestigeMapModel Road { get; set; } = null!;

    [Inject]
    public DynamicEnvironmentModel Seasons { get; set; } = null!;

    [Inject]
    public Unveiling Unveiling { get; set; } = null!;

    [Inject]
    public ChestRewardCollectionModel Rewards { get; set; } = null!;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    [Inject]
    public SwitchPrestigeBtnPressedSignal SwitchPrestigeBtnPressedSignal { get; set; } = null!;

    [Inject]
    public SwitchPrestigeSignal SwitchPrestigeSignal { get; set; } = null!;

    /// <summary>The player has asked for the rank: the road comes at once, and the feast when he has reached its end.</summary>
    public void Begin()
    {
        SwitchPrestigeBtnPressedSignal.Dispatch();
        OpenAtOnce<PrestigeMapView>(new PrestigeMapOptions { IsAnimation = true });
        OpenAtOnce<RankUpScreenView>(new RankUpScreenViewOptions());
    }

    /// <summary>First the road comes into view undisturbed. When the player sets out, it hides all that lies behind it.</summary>
    /// <param name="badge">Leaps from the road into the feast.</param>
    public IEnumerator<Wait> PrepareSite(Element badge)
    {
        // Lessons, boosters and the shop wait for him from here on.
        Rewards.IsRewardingNow = true;
        yield return Wait.Seconds(PrestigeMapView.FadeDuration);
        Seasons.PrepareSeason(PlayerModel.Level + 1);
        yield return Wait.Seconds(Road.DelayAnimation - PrestigeMapView.FadeDuration);
        FeastLight.ShineAhead(badge);
        Unveiling.LookAhead();
    }

    /// <summary>The feast is over, and the rank begins. Whoever waits for the player now waits for his chest.</summary>
    /// <param name="feast">What of it shines until the new site is there.</param>
    public void Arrive(Element feast)
    {
        FeastLight.Linger(feast);
        SwitchPrestigeSignal.Dispatch();
    }

    /// <summary>The road or the feast was taken away before its end: he stays at his rank.</summary>
    public void TurnBack()
    {
        Rewards.IsRewardingNow = false;
        Unveiling.LookBack();
    }

    private void OpenAtOnce<TWindow>(WindowOptions options)
        where TWindow : BaseWindow
    {
        var request = OpenWindowRequest.For<TWindow>(QueueOptions.Queued, options);
        request.Options.AnimationOptions = AnimationOptions.Instant;
        OpenWindowSignal.Dispatch(request);
    }
}
