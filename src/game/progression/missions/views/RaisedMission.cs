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
public sealed class RaisedMission(PrestigeMissionsView missions, Element place) : View, IUpdate
{
    /// <summary>So long he sees what comes next, and the coins leave from where he has tapped.</summary>
    private const double SecondsToNext = 2;

    /// <summary>So long he looks at something new at least, where the mission would lie.</summary>
    private const double SecondsOfArrival = 2.6;

    /// <summary>Who buys on taps again by then, and the mission would come and go all the while.</summary>
    private const double SecondsToNextTap = 1.5;

    private const double FadeSeconds = 0.2;

    /// <summary>Where the mission lies otherwise.</summary>
    private SceneObject? foot;

    /// <summary>When the place above the window is free for it again.</summary>
    private double freeTime;

    private double lastCall;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public ArrivalSignal ArrivalSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    private bool HasRoom => WindowService.IsSiteAboveWindow && !TutorialService.IsRunning && (missions.BringsRank || IsPlaceFree);

    private bool IsPlaceFree =>
        Now >= freeTime
        && !HUDNewsView.IsAnySeen
        && !Host.Current.Scene.ListOf<IUpgradedBuilding>().Running().Any(static house => house.IsBeingBuilt);

    private bool IsRaised => missions.Panel.Parent == place;

    public void Update()
    {
        if (missions.CallsPlayer)
        {
            lastCall = Now;
        }

        var isWanted = missions.CallsPlayer || (IsRaised && Now < lastCall + SecondsToNext);

        if (isWanted && HasRoom)
        {
            Raise();
        }
        else
        {
            Lower();
        }
    }

    protected override void Wake()
    {
        Follow(ArrivalSignal, (_, _) => StandAside(SecondsOfArrival));
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => StandAside(SecondsToNextTap));
    }

    private void StandAside(double seconds) => freeTime = Math.Max(freeTime, Now + seconds);

    private void Raise()
    {
        if (!IsRaised)
        {
            foot = missions.Panel.Parent;
            missions.Panel.MoveTo(place);
            missions.IsBrief = place.Active = true;
            place.AnimateAlpha(1).From(0).Over(FadeSeconds);
        }
    }

    private void Lower()
    {
        if (IsRaised)
        {
            missions.Panel.MoveTo(foot);
            missions.Panel.SiblingIndex = 0;
            missions.IsBrief = place.Active = false;
        }
    }
}
