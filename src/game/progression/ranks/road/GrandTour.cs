using Shaftwell.Cameras;
using Shaftwell.Scene;

namespace Shaftwell.Progression;

/// <summary>
/// Takes the view from near along all that the player has built: from his last mine to the first one, and on from there past the furnace until
/// he sees all houses around it together. The second time it goes back that way, and the third time it rises above the whole site.
/// </summary>
/// <param name="camera">It flies.</param>
/// <param name="turn">Which time it is, from 0.</param>
internal sealed class GrandTour(CameraPilot camera, int turn)
{
    /// <summary>From wherever the player was to the beginning of the way.</summary>
    public const double SecondsToBegin = 0.7;

    /// <summary>Half the height that is seen at least.</summary>
    private const float LeastSize = 30;

    /// <summary>How many times as much as from home is seen from above in the end: the whole gold line stands over the words.</summary>
    private const float Rise = 1.12f;

    /// <summary>Half the width that all houses of the gold line take together.</summary>
    private const float Width = 24;

    /// <summary>Of the narrowest screen. Still narrower ones show more land above and below.</summary>
    private const float LeastAspect = 9 / 16f;

    /// <summary>How far above the middle of the screen the way is seen, in shares of the canvas: words stand below it.</summary>
    private const float Height = 0.12f;

    private static readonly Vector2[] GoldLine =
        [Quarry.Gold.Middle, Between(Places.GoldRefinery, Places.Foundry), Between(Places.Foundry, Places.Exchange)];

    private readonly bool rises = turn == 2;
    private readonly Track way = new([.. FindWay(camera, turn)]);
    private readonly double start = Host.Current.Clock.Time + SecondsToBegin;

    /// <summary>Where on the canvas he sees what he passes.</summary>
    public static Vector2 Focus => new(0, Height * Host.Current.Canvas.Size.Y);

    /// <summary>However much he has built.</summary>
    public double Seconds { get; private init; } = 4.2;

    /// <summary>How much of the way is done.</summary>
    public float Share => (1 - (float)Math.Cos(Math.PI * Math.Clamp((Host.Current.Clock.Time - start) / Seconds, 0, 1))) / 2;

    /// <summary>Just one look at a small site, which soon is seen as a whole.</summary>
    public static GrandTour Glance(CameraPilot camera) => new(camera, turn: 2) { Seconds = 2 };

    public void Begin() => camera.Fly(Leg.With(Look, SecondsToBegin, double.MaxValue));

    private static IEnumerable<Vector3> FindWay(CameraPilot camera, int turn)
    {
        var mines = FindMines();
        var line = GoldLine.Select(static spot => SiteMap.Ground(spot));

        // From high above the last house there would be more sea than land.
        return turn switch
        {
            1 => mines.Concat(line).Reverse(),
            2 => [.. mines, SiteMap.Ground(Quarry.Gold.Middle), camera.Home.Spot],
            _ => mines.Concat(line),
        };
    }

    private static Vector2 Between(Place house, Place other) => (house.Spot + other.Spot) / 2;

    /// <summary>Between the pit and the house of each that he has bought, the last one first.</summary>
    private static IEnumerable<Vector3> FindMines() =>
        from site in SiteLine.All.Reverse()
        join house in Host.Current.Scene.AllRunning<UpgradedBuilding>() on site.Mine.Group equals house.Group
        where site != SiteLine.Gold
        select ((site.OverMine + house.SceneObject.WorldPosition) / 2) with { Y = 0 };

    private Viewpoint Look()
    {
        var size = MathF.Max(LeastSize, Width / MathF.Max(LeastAspect, camera.Mover.Camera.Aspect));

        if (rises)
        {
            size = float.Lerp(size, Rise * camera.Zoom.Overview, Share);
        }

        return camera.Frame(new Viewpoint(way.PositionAt(way.Length * Share) + camera.WayPast(Focus, size), size));
    }
}
