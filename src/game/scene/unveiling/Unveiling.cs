using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Scene;

/// <summary>
/// The first moments of a new rank. The view comes down on the fresh site, through clouds if the land is a new one; houses
/// spring up before the player's eyes, and what the miners build for themselves from near. A mine that comes with the rank is shown
/// to him on the way home. Then the buttons of the screen come back, and he looks around before any lesson speaks.
/// </summary>
public sealed class Unveiling(
    PrestigeSwitchedSignal prestigeSwitchedSignal,
    IMiningWindowService windowService,
    GameFlowModel gameFlowModel,
    IPlayerModel playerModel,
    DynamicEnvironmentModel seasons,
    Premiere premiere,
    CoroutineProvider coroutineProvider)
{
    /// <summary>Until the light of the rank goes out, or a chest has opened before it.</summary>
    private const double LightSeconds = 0.4;

    /// <summary>Half the height that is seen from high above: coasts, hills, and other mines.</summary>
    private const float SizeOfSky = 92;

    /// <summary>Half the height that shows the houses of the gold line, if the screen is wide enough for them.</summary>
    private const float SizeOfHouses = 40;

    /// <summary>Half the width that they take, with the miners' village on both sides.</summary>
    private const float WidthOfHouses = 33.5f;

    private const double SecondsHome = 1.4;

    private const double SecondsToLandmark = 0.9;

    /// <summary>In which it has sprung up, and its name is read.</summary>
    private const double SecondsAtLandmark = 1.8;

    /// <summary>Half the height that shows it, and what lies around it.</summary>
    private const float SizeOfLandmark = 22;

    private const double SecondsToMine = 1.3;
    private const double SecondsAtMine = 3;

    /// <summary>In which the player sees what his first tap has done.</summary>
    private const double SecondsAfterTap = 0.8;

    /// <summary>In the middle of what is seen from high above, if that does not show too much sea.</summary>
    private static readonly Vector3 Land = new(-20, 0, -62);

    private static readonly Vector3 Houses = new(-40.5f, 0, -33);

    private Routine? routine;
    private LandClouds? clouds;

    /// <summary>Raised as soon as the site is seen, with the seconds until its first house springs up.</summary>
    public Event<double> Seen { get; } = new();

    /// <summary>Raised when the screen shall be left to the site, and when it gets its buttons back.</summary>
    public Event<bool> ScreenCleared { get; } = new();

    /// <summary>Whether the site has the screen to itself. Who still taps away at his chest means nothing on it.</summary>
    public bool IsScreenCleared { get; private set; }

    /// <summary>Whoever leaves a chest behind sees the site through it already.</summary>
    private bool IsCovered => windowService.GetOpenWindow(WindowLayers.Window) is { HidesSite: true, IsLeaving: false };

    [PostConstruct]
    public void Watch()
    {
        prestigeSwitchedSignal.Add(() =>
        {
            routine?.Stop();

            if (CameraPilot.I is { } camera)
            {
                routine = coroutineProvider.StartCoroutine(Unveil(FindWay(playerModel.Level), camera));
            }
        });
    }

    /// <summary>
    /// Lets the next site come, and looks at it from where it will be unveiled. To be called while it is hidden until then: what
    /// is in view is painted first.
    /// </summary>
    public void LookAhead()
    {
        seasons.GoAhead();

        if (CameraPilot.I is { } camera)
        {
            camera.Hover(StartOf(FindWay(playerModel.Level + 1), camera));
        }
    }

    /// <summary>The next site won't come: the player is back at home.</summary>
    public void LookBack()
    {
        seasons.StayWithRank();

        if (CameraPilot.I is { } camera)
        {
            camera.Fly(new Leg(camera.Home, 0));
        }
    }

    private Way FindWay(int rank) => seasons.BringsNewLand(rank) ? Way.ToNewLand : Way.ToFreshSite;

    /// <summary>The mine that the player may buy from this rank on.</summary>
    private BuildingModel? FindNewMine() => gameFlowModel.GetBuildings().FirstOrDefault(
        mine => !mine.Bought && mine.RequirementLevel == playerModel.Level);

    private void ClearScreen(bool isCleared)
    {
        IsScreenCleared = isCleared;
        ScreenCleared.Raise(isCleared);
    }

    private IEnumerator<Wait> Unveil(Way way, CameraPilot camera)
    {
        var (start, houses) = (StartOf(way, camera), HousesFrom(camera));
        premiere.Begin(this);
        ClearScreen(true);
        camera.Hover(start);
        clouds?.Destroy();
        clouds = null;

        if (way.IsFromSky)
        {
            Host.Current.Scene.Add(clouds = new LandClouds(EnvAssignViewAddr.Shown));
        }

        yield return Wait.Seconds(LightSeconds);
        yield return Host.Current.Screen.Painted(patience: 10);
        yield return Wait.Until(() => !IsCovered);

        clouds?.Part();
        clouds = null;
        Seen.Raise(way.FirstHouse);
        camera.Fly(new(start, way.Overview), new(houses, way.Descent), new(houses, double.MaxValue));
        yield return Flight(camera, way.Overview + way.Descent);

        var rank = DynamicEnvironmentModel.CountRanksInLand(playerModel.Level);
        var (name, spot) = Village.LandmarkOf(rank, DynamicEnvironmentModel.CountLands(playerModel.Level, rank));
        yield return FlyOn(camera, new Viewpoint(SiteMap.Ground(spot), SizeOfLandmark), SecondsToLandmark);
        PlaceName.Tell(Localization.GetTranslation(name), Localization.GetTranslation("village_gift", playerModel.Level));
        yield return Flight(camera, SecondsAtLandmark);

        if (FindNewMine() is { } mine)
        {
            var padlock = new Viewpoint(SiteMap.Ground(SiteLine.Of(Building.Of(mine.Group)).Lock!.Spot), SiteLine.SizeOfMine);
            GoOn(camera, new(padlock, SecondsToMine), new(padlock, SecondsAtMine), new(camera.Home, SecondsHome));
            yield return Flight(camera, SecondsToMine);
            mine.Announce();

            // Whoever taps it means it.
            IsScreenCleared = false;
            yield return Flight(camera, SecondsAtMine);
        }
        else
        {
            GoOn(camera, new Leg(camera.Home, SecondsHome));
        }

        // The view rests when there is something to tap, and when his first coins fly out of the exchange.
        yield return Flight(camera, SecondsHome);
        ClearScreen(false);
        yield return premiere.Show(way.Rest);

        // What he has opened he may read to the end. A window beside the site may stay open for hours, with the view at what he buys there.
        yield return Wait.Seconds(SecondsAfterTap);
        yield return Wait.Until(() => windowService.IsSiteWatched);
        premiere.End(this);
    }

    /// <summary>Sends the view on to somewhere, where it stays, and waits until it is there.</summary>
    private static Wait FlyOn(CameraPilot camera, Viewpoint end, double seconds)
    {
        GoOn(camera, new(end, seconds), new(end, double.MaxValue));
        return Flight(camera, seconds);
    }

    /// <summary>Waits until the view has flown so long, or the player has taken it.</summary>
    private static Wait Flight(CameraPilot camera, double seconds) => Wait.Seconds(seconds, unless: () => !camera.IsFlying);

    /// <summary>Sends the view on, unless the player has taken it.</summary>
    private static void GoOn(CameraPilot camera, params ReadOnlySpan<Leg> way)
    {
        if (camera.IsFlying)
        {
            camera.Fly(way);
        }
    }

    private static Viewpoint StartOf(Way way, CameraPilot camera) =>
        way.IsFromSky ? new Viewpoint(Land, SizeOfSky) : HousesFrom(camera);

    private static Viewpoint HousesFrom(CameraPilot camera) => new(
        Houses, Math.Clamp(WidthOfHouses / camera.Mover.Camera.Aspect, SizeOfHouses, camera.Home.Size));

    /// <summary>How long each part takes.</summary>
    /// <param name="Overview">Seconds before the view comes down.</param>
    /// <param name="Descent">Seconds in which it comes down to the houses.</param>
    /// <param name="FirstHouse">Seconds until the first house springs up.</param>
    /// <param name="Rest">Seconds until lessons go on if the player taps nothing.</param>
    private sealed record Way(double Overview, double Descent, double FirstHouse, double Rest)
    {
        public static readonly Way ToNewLand = new(0.9, 2.1, 1.9, 12) { IsFromSky = true };
        public static readonly Way ToFreshSite = new(0.1, 1.2, 0.7, 5);

        public bool IsFromSky { get; private init; }
    }
}
