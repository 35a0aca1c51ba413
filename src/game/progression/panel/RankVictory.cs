using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Celebrates the next rank when the last thing is done for it, and not when that is claimed: the site rejoices, the badge comes down over it, and
/// flies to the panel of the missions, on which this lies.
/// </summary>
internal sealed class RankVictory : View
{
    /// <summary>The first moment belongs to what he has bought.</summary>
    private const double SecondsForReason = 0.7;

    private readonly Confetti paper = new(40, speed: 1700);
    private bool isWon;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IRewarding Rewarding { get; set; } = null!;
    [Inject] public PrestigeService Service { get; set; } = null!;
    [Inject] public RankWonSignal RankWonSignal { get; set; } = null!;

    /// <summary>Whether the player looks at the site, and is not busy with anything before it.</summary>
    private bool HasScreen => SceneObject.IsActive && WindowService is { IsOpening: false, IsSiteWatched: true }
        && !TutorialService.IsRunning && !Rewarding.IsRewardingNow
        && !Host.Current.Scene.AllRunning<RewardSpotlight>().Any(static prize => prize.IsInTheWay);

    /// <summary>Whether the purchase has brought a vehicle or a house that has yet to be greeted.</summary>
    private static bool IsAnythingComing => CameraPilot.I is { SecondsHeld: > 0 } || HUDNewsView.IsAnySeen
        || Host.Current.Scene.AllRunning<UpgradedBuilding>().Any(static house => house.IsBeingBuilt);

    /// <summary>Whether other missions count by now, or he has gone on to the next rank before it could be celebrated.</summary>
    private bool IsPast => !isWon || WindowService.GetOpenWindow(WindowLayers.Popup) is RankUpPopupView { IsInfo: false };

    /// <summary>Other missions count from now on.</summary>
    /// <param name="wasWon">Whether their rank is no news.</param>
    public void BeginAnew(bool wasWon) => isWon = wasWon;

    /// <summary>Celebrates it, unless the player has seen that.</summary>
    /// <param name="byLesson">Whether a lesson speaks of it, which has rejoiced with him before.</param>
    public void Celebrate(bool byLesson)
    {
        if (!isWon)
        {
            isWon = true;

            // It has no owner: a window that hides the panel meanwhile may not end it.
            Host.Current.Routines.Start(byLesson ? Join() : Rejoice());
        }
    }

    protected override void Wake() => SceneObject.Add(paper);

    /// <summary>Whatever takes the player's eyes off the site only puts that off.</summary>
    private IEnumerator<Wait> Rejoice()
    {
        yield return Wait.Seconds(SecondsForReason);
        yield return Wait.Until(() => IsPast || (HasScreen && !IsAnythingComing));

        if (IsPast)
        {
            yield break;
        }

        RankWonSignal.Dispatch();
        var site = WindowService.SeenSite;
        yield return CameraPilot.Arrival;
        SiteJoy.Begin(site);

        if (Service.NextRank is { } rank)
        {
            var badge = new WonBadge(rank, site);
            Host.Current.Scene.Add(badge);
            Host.Current.Routines.Start(badge.Show(
                FindGoal, hasRoom: () => WindowService.IsSiteWatched && WindowService.SeenSite.Covers(site.Centre)));
            yield return Wait.Until(() => badge.IsDestroyed);
        }

        Answer(Sounds.RewardLanding);
    }

    /// <summary>The lesson brings the panel, and says the rest.</summary>
    private IEnumerator<Wait> Join()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => SceneObject.IsActive || !isWon);

        if (isWon)
        {
            Answer(Sounds.NextTier);
        }
    }

    private void Answer(SoundProfile sound)
    {
        sound.Play();
        SceneObject.AnimateScale(1).From(new Vector3(1.08f, 1.3f, 1)).Over(0.4).With(Ease.OutBack);
        paper.Burst();
    }

    private SceneObject FindGoal() => SceneObject.GetBelow<NextRankBadge>(includeInactive: false) ?? SceneObject;
}
