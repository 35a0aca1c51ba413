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
public sealed class WayToNextRank(
    IPlayerModel playerModel,
    DynamicEnvironmentModel seasons,
    Unveiling unveiling,
    ChestRewardCollectionModel rewards,
    SoftCurrencyIncomeModel income,
    OpenWindowSignal openWindowSignal,
    SwitchPrestigeBtnPressedSignal switchPrestigeBtnPressedSignal,
    SwitchPrestigeSignal switchPrestigeSignal)
{
    private int NextRank => playerModel.Level + 1;

    /// <summary>The player has asked for the rank: the road comes at once, and the feast when he has reached its end.</summary>
    public void Begin()
    {
        switchPrestigeBtnPressedSignal.Dispatch();
        OpenAtOnce<PrestigeMapView>(new PrestigeMapOptions { IsAnimation = true });
        OpenAtOnce<RankUpScreenView>(new RankUpScreenViewOptions());
    }

    /// <summary>First the player takes leave of his site, undisturbed.</summary>
    public IEnumerator<Wait> TakeLeave()
    {
        // Lessons, boosters and the shop wait for him from here on.
        rewards.IsRewardingNow = true;
        return Farewell.Take(income, playerModel.Level);
    }

    /// <summary>The road has come into view.</summary>
    public void PrepareSite() => seasons.PrepareSeason(NextRank);

    /// <summary>The site changes behind the road.</summary>
    /// <param name="badge">Leaps from the road into the feast.</param>
    public void ChangeSite(Element badge)
    {
        FeastLight.ShineAhead(badge, NextRank);
        unveiling.LookAhead();
    }

    /// <summary>The feast is over, and the rank begins. Whoever waits for the player now waits for his chest.</summary>
    /// <param name="feast">What of it shines until the new site is there.</param>
    public void Arrive(Element feast)
    {
        FeastLight.Linger(feast, NextRank);
        switchPrestigeSignal.Dispatch();
    }

    /// <summary>The road or the feast was taken away before its end: he stays at his rank.</summary>
    public void TurnBack()
    {
        rewards.IsRewardingNow = false;
        unveiling.LookBack();
        Departure.TakeBack();
    }

    private void OpenAtOnce<TWindow>(WindowOptions options)
        where TWindow : BaseWindow
    {
        var request = OpenWindowRequest.For<TWindow>(QueueOptions.Queued, options);
        request.Options.AnimationOptions = AnimationOptions.Instant;
        openWindowSignal.Dispatch(request);
    }
}
