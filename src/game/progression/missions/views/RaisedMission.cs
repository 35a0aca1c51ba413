using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// On an upright screen a building's window covers the foot of the screen, and the mission with it. As soon as that has something for
/// the player, it comes up above the window, so that he need not leave it, and sees which purchase has ended it. There it hides as little of
/// the site as it can.
/// </summary>
/// <param name="missions">What he does next.</param>
/// <param name="place">The free place above the window.</param>
public sealed class RaisedMission(PrestigeMissionsView missions, Element place) : View, IUpdate
{
    /// <summary>So long he sees what comes next, and the coins leave from where he has tapped.</summary>
    private const double SecondsToNext = 2;

    private const double FadeSeconds = 0.2;

    /// <summary>Where the mission lies otherwise.</summary>
    private SceneObject? foot;

    private double lastCall;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    private bool HasRoom => WindowService.IsSiteAboveWindow && !TutorialService.IsRunning;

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
            missions.IsBrief = place.Active = false;
        }
    }
}
