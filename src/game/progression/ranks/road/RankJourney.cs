using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Progression;

/// <summary>Takes the player along the road to his next rank; the site gets ready for it meanwhile.</summary>
internal sealed class RankJourney(PrestigeMapView map, RankRoad road, ShadingUI shade) : View
{
    /// <summary>Seconds from when the road is there until the player sets out.</summary>
    private const double SecondsToLook = PrestigeMapModel.DelayAnimation - PrestigeMapView.FadeDuration;

    /// <summary>Seconds before the player arrives, in which the site can change behind the road.</summary>
    private const double ChangeSeconds = 0.7;

    private const double LeapSeconds = 1;

    /// <summary>How much faster the badge leaps if the player does not wait for it.</summary>
    private const float Haste = 5;

    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public WayToNextRank WayToNextRank { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    protected override void Wake() => StartRoutine(Travel());

    protected override void Destroyed()
    {
        // If the feast does not follow, the way was broken off.
        if (WindowService.GetOpenWindow(map.WindowLayer) is not RankUpScreenView)
        {
            WayToNextRank.TurnBack();
        }
    }

    private IEnumerator<Wait> Travel()
    {
        map.Element.Alpha = 0;
        road.IsUsable = false;
        var leave = StartRoutine(WayToNextRank.TakeLeave());
        yield return Wait.Until(() => !leave.IsRunning);

        // On a slow machine it has yet to be painted. Nobody travels on a road that he does not see.
        map.ShowAnimation();
        yield return Wait.Until(() => map.Element.Alpha == 1);

        var nextRank = PlayerModel.Level + 1;
        road.SetListFocusByLevel(nextRank, SecondsToLook, PrestigeMapModel.PlayAnimation);

        if (road.ItemOf(nextRank) is { } next)
        {
            road.ItemOf(PlayerModel.Level)?.SendPlayerTo(next, SecondsToLook);
            var badge = BadgeLeap.CreateBadge();
            badge.Rank = nextRank;
            badge.Active = false;
            StartRoutine(LeadOn(next, badge));
        }
    }

    /// <summary>
    /// When the player has arrived, the badge of his new rank leaps into the feast, and the road fades behind it. A single tap shortens all of
    /// that.
    /// </summary>
    private IEnumerator<Wait> LeadOn(MapItemView next, RankBadge badge)
    {
        var isHasty = false;
        WayToNextRank.PrepareSite();
        yield return Wait.Seconds(SecondsToLook - ChangeSeconds, unless: IsHasty);
        WayToNextRank.ChangeSite(badge);
        yield return Wait.Seconds(ChangeSeconds, unless: IsHasty);
        var leap = next.SendBadge(badge, LeapSeconds)
            .And(shade.AnimateAlpha(0).Over(LeapSeconds / 2))
            .And(map.Element.AnimateAlpha(0).Over(LeapSeconds).With(Ease.InCubic))
            .Then(map.Hide);
        yield return Wait.Until(IsHasty);
        leap.Speed = Haste;

        bool IsHasty() => isHasty |= Host.Current.Input.HasTapped;
    }
}
