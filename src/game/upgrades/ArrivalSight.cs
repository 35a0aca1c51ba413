using System.Numerics;
using Contexts.Injection;
using Engine;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets the player see what he buys in a building's window although a road or a house lies behind that, or behind a button when
/// the window has gone: the view moves no further than it has to, and comes back. It goes near to what he has saved for: a new
/// tier, or a dear vehicle.
/// </summary>
public sealed class ArrivalSight : StartedView
{
    private const double SecondsToGo = 0.35;
    private const double SecondsToLook = 2.6;
    private const double SecondsBack = 0.6;

    /// <summary>At a vehicle, if it brings its warehouse a new house. That springs up a second later.</summary>
    private const double SecondsToGlance = 0.7;

    /// <summary>What comes within this time belongs together.</summary>
    private const double SecondsTogether = 0.3;

    private const float FromCorners = 100;

    /// <summary>From how near one sees that, and how far below the middle, for its name rises over the roof.</summary>
    private const float NearFeast = 23;

    private static readonly Vector2 RoomForNews = new(0, 130);

    /// <summary>What is seen on the canvas around the place of an arrival, with the sign that rises over it.</summary>
    private static readonly Area Room = new(new Vector2(-110, -70), new Vector2(110, 220));

    private readonly List<Vector3> places = [];
    private Feast latestFeast;
    private double lastTime = double.NegativeInfinity;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public HandleCloseWindowSignal HandleCloseWindowSignal { get; set; } = null!;

    [Inject]
    public ArrivalSignal ArrivalSignal { get; set; } = null!;

    private bool IsWindowOpen => WindowService.IsWindowOpened(typeof(TierWindowView));

    /// <summary>Where it has to be seen. Once the window has gone there is so much room that no corner will do.</summary>
    private Area Free => IsWindowOpen ? WindowService.FreeSite : WindowService.FreeSite.Grow(-FromCorners);

    protected override void InitHandler()
    {
        Follow(ArrivalSignal, (place, feast) =>
        {
            if (IsWindowOpen && CameraPilot.I is { } camera)
            {
                Note(place);
                latestFeast = feast;
                Look(camera);
            }
        });
        Follow(HandleCloseWindowSignal, window =>
        {
            if (window is TierWindowView && CameraPilot.I is { } camera)
            {
                camera.Land();

                if (!TutorialService.IsRunning && Host.Current.Clock.Time < lastTime + SecondsToLook)
                {
                    Look(camera);
                }
            }
        });
    }

    private void Note(Vector3 place)
    {
        var now = Host.Current.Clock.Time;

        if (now > lastTime + SecondsTogether)
        {
            places.Clear();
        }

        lastTime = now;
        places.Add(place);
    }

    private void Look(CameraPilot camera)
    {
        if (latestFeast == Feast.Huge)
        {
            GoNear(camera);
        }
        else
        {
            MoveAside(camera);
        }
    }

    private void GoNear(CameraPilot camera)
    {
        var here = camera.Ahead;
        var size = MathF.Min(here.Size, NearFeast);
        var near = new Viewpoint(places[^1] + camera.WayPast(Free.Centre - RoomForNews, size), size);
        camera.Fly(Leg(near, SecondsToGo), Leg(near, SecondsToLook), Leg(here, SecondsBack));
    }

    /// <summary>Shows all that belongs together at once, or one after the other if it lies too far apart.</summary>
    private void MoveAside(CameraPilot camera)
    {
        var (here, free) = (camera.Ahead, Free);
        var areas = places.ConvertAll(place => Room.MovedBy(camera.PlaceFrom(here, place)));
        var all = areas.Aggregate(static (first, second) => first.With(second));
        List<Area> looks = Vector2.Min(all.Size, free.Size) == all.Size ? [all] : areas;
        var views = looks.ConvertAll(
            area => here with { Spot = here.Spot + camera.WayPast(area.WayInto(free), here.Size) });

        if (camera.IsFlying || views.Exists(view => view != here))
        {
            camera.Fly([
                .. views.SelectMany(view => new[] { Leg(view, SecondsToGo), Leg(view, SecondsToGlance) }).SkipLast(1),
                Leg(views[^1], SecondsToLook),
                Leg(here, SecondsBack),
            ]);
        }
    }

    private static CameraPilot.Leg Leg(Viewpoint end, double seconds) => new(end, seconds) { IsExact = true };
}
