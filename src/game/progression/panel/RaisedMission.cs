using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// On an upright screen a building's window covers the foot of the screen, and the mission with it. As soon as the mission has something for
/// the player, it comes up among the counters, so that he need not leave the window, and sees which purchase has ended it. It lies there on
/// the bar of stars that its claim will fill: the little of the site above the window is for what he buys.
/// </summary>
/// <param name="missions">What he does next.</param>
public sealed class RaisedMission(PrestigeMissionsView missions) : View, IUpdate
{
    /// <summary>So long he sees what comes next, and the coins leave from where he has tapped.</summary>
    private const double SecondsToNext = 2;

    private const double FadeSeconds = 0.2;

    private readonly Column place = new()
    {
        Anchor = Anchor.TopLeft, Offset = new Vector2(136, -136), Scale = new Vector3(0.8f), Active = false,
    };

    /// <summary>Where the mission lies otherwise.</summary>
    private SceneObject? foot;

    private double lastCall;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    private bool HasRoom => WindowService is { IsSiteAboveWindow: true, IsSiteWatched: true } && !TutorialService.IsRunning;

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

    protected override void Wake() => SceneObject.Add(place);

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
