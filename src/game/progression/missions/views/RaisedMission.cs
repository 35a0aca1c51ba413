using Contexts.Injection;
using Engine;
using Engine.Canvas;
using Engine.Scene;
using Engine.Time;
using Shaftwell.Core;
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

    private SceneObject? foot;
    private Routine? lowering;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    private bool HasRoom => WindowService.IsSiteAboveWindow && !TutorialService.IsRunning;

    private bool IsRaised => missions.Panel.Parent == place;

    protected override void InitHandler()
    {
        foot = missions.Panel.Parent;
        Follow(WindowService.OnWindowCountChanged, _ => Fit());
        Follow(Host.Current.Screen.Resized, Fit);
        Follow(TutorialService.OnTutorialBeginEvent, _ => Fit());
        Follow(TutorialService.OnTutorialCompleteEvent, _ => Fit());
        Follow(missions.CallsPlayerChanged, Fit);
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
