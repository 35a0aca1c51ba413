using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// On an upright screen a building's window covers the foot of the screen, and the mission with it. As soon as that has something for
/// the player, it comes up above the window, so that he need not leave it. There it hides as little of the site as it can, and while he buys,
/// that place is for what he buys. Only the next rank does not wait for that.
/// </summary>
/// <param name="missions">What he does next.</param>
/// <param name="place">The free place above the window.</param>
public sealed class RaisedMission(PrestigeMissionsView missions, Element place) : StartedView
{
    /// <summary>So long he sees what comes next, and the coins leave from where he has tapped.</summary>
    private const double SecondsToNext = 2;

    /// <summary>So long he looks at something new at least, where the mission would lie.</summary>
    private const double SecondsOfArrival = 2.6;

    /// <summary>Who buys on taps again by then, and the mission would come and go all the while.</summary>
    private const double SecondsToNextTap = 1.5;

    private const double FadeSeconds = 0.2;

    private SceneObject? foot;
    private Routine? lowering;
    private Routine? aside;
    private double freeTime;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;

    private bool HasRoom =>
        WindowService.IsSiteAboveWindow && !TutorialService.IsRunning && (aside == null || missions.BringsRank);

    private bool IsRaised => missions.Panel.Parent == place;

    protected override void InitHandler()
    {
        foot = missions.Panel.Parent;
        Follow(WindowService.OnWindowCountChanged, _ => Fit());
        Follow(Host.Current.Screen.Resized, Fit);
        Follow(TutorialService.OnTutorialBeginEvent, _ => Fit());
        Follow(TutorialService.OnTutorialCompleteEvent, _ => Fit());
        Follow(missions.StateChanged, Fit);
        Follow(ArrivalSignal, (_, _) => StandAside(SecondsOfArrival));
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => StandAside(SecondsToNextTap));
    }

    private void StandAside(double seconds)
    {
        freeTime = Math.Max(freeTime, Host.Current.Clock.Time + seconds);

        if (aside == null)
        {
            aside = StartRoutine(ComeBack());
            Fit();
        }
    }

    private IEnumerator<Wait> ComeBack()
    {
        yield return Wait.Until(() =>
            Host.Current.Clock.Time >= freeTime
            && !HUDNewsView.IsAnySeen
            && !Host.Current.Scene.ListOf<IUpgradedBuilding>().Running().Any(static house => house.IsBeingBuilt));
        aside = null;
        Fit();
    }

    private void Fit()
    {
        lowering?.Stop();

        if (!HasRoom)
        {
            Lower();
        }
        else if (missions.CallsPlayer)
        {
            Raise();
        }
        else if (IsRaised)
        {
            lowering = StartRoutine(LowerSoon());
        }

        missions.IsBrief = IsRaised;
    }

    private void Raise()
    {
        if (!IsRaised)
        {
            missions.Panel.MoveTo(place);
            place.Active = true;
            place.AnimateAlpha(1).From(0).Over(FadeSeconds);
        }
    }

    private IEnumerator<Wait> LowerSoon()
    {
        yield return Wait.Seconds(SecondsToNext);
        Lower();
    }

    private void Lower()
    {
        if (IsRaised)
        {
            missions.Panel.MoveTo(foot);
            missions.Panel.SiblingIndex = 0;
            missions.IsBrief = false;
            place.Active = false;
        }
    }
}
