using Contexts.Injection;
using Engine;
using Engine.Canvas;
using Engine.Scene;
using Engine.Time;
using Shaftwell.Core;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// On an upright screen a building's window covers the foot of the screen, and the mission with it. As soon as that calls the player,
/// it comes up above the window, so that he need not leave it.
/// </summary>
/// <param name="missions">What he does next.</param>
/// <param name="place">The free place above the window.</param>
public sealed class RaisedMission(PrestigeMissionsView missions, Element place) : StartedView
{
    /// <summary>So long he sees what comes next, and the coins leave from where he has tapped.</summary>
    private const double SecondsToNext = 2;

    /// <summary>So long he looks at something new at least, where the mission would lie.</summary>
    private const double SecondsOfArrival = 2.6;

    private SceneObject? foot;
    private Routine? lowering;
    private Routine? arrival;
    private bool isArriving;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public ArrivalSignal ArrivalSignal { get; set; } = null!;

    private bool HasRoom => WindowService.IsSiteAboveWindow && !TutorialService.IsRunning && !isArriving;

    private bool IsRaised => missions.Panel.Parent == place;

    protected override void InitHandler()
    {
        foot = missions.Panel.Parent;
        Follow(WindowService.OnWindowCountChanged, _ => Fit());
        Follow(Host.Current.Screen.Resized, Fit);
        Follow(TutorialService.OnTutorialBeginEvent, _ => Fit());
        Follow(TutorialService.OnTutorialCompleteEvent, _ => Fit());
        Follow(missions.CallsPlayerChanged, Fit);
        Follow(ArrivalSignal, (_, _) =>
        {
            arrival?.Stop();
            arrival = StartRoutine(StandAside());
        });
    }

    private IEnumerator<Wait> StandAside()
    {
        isArriving = true;
        Fit();
        yield return Wait.Seconds(SecondsOfArrival);
        yield return Wait.Until(static () => !HUDNewsView.IsAnySeen);
        isArriving = false;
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
            missions.Panel.MoveTo(place);
            place.Active = true;
        }
        else if (IsRaised)
        {
            lowering = StartRoutine(LowerSoon());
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
            place.Active = false;
        }
    }
}
