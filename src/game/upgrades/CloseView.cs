using Shaftwell.Cameras;
using Shaftwell.Hud;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>How the view comes near to things of the site, and has them in the middle of what windows, buttons and signs leave free.</summary>
/// <param name="camera">Goes there from where it is going to be.</param>
/// <param name="windows">Know what they leave free, and where the sum of an income stands.</param>
internal sealed class CloseView(CameraPilot camera, IMiningWindowService windows)
{
    /// <summary>A vehicle drives on.</summary>
    private const double SecondsInSight = 1.5;

    /// <summary>It stands before the middle of the thing, which is hardly ever narrower.</summary>
    private static readonly Area RoomForName = new(new Vector2(-60, -115), new Vector2(60, 50));

    /// <summary>Of a vehicle that waits, from its place on the road.</summary>
    private static readonly Extent Vehicle = new(new(-3.5f, 0, -3.5f), new(3.5f, 4, 3.5f));

    private const float Nearest = 16;

    /// <summary>A wide screen is low: from as near one would see things half as large there.</summary>
    private const float NearestOnWideScreen = 9;

    private readonly float smallest = WideScreen.HasSides ? NearestOnWideScreen : Nearest;
    private readonly Viewpoint here = camera.Ahead;
    private readonly Area free = new IncomeSumPlace(windows).FreeSite;

    /// <summary>What is to be seen on the canvas around the foot and the top of a thing.</summary>
    public Area Room { get; init; } = RoomForName;

    /// <summary>From as far away as the player can go.</summary>
    public Viewpoint WholeSite => camera.Home with { Spot = camera.Home.Spot + camera.WayPast(free.Centre, camera.Home.Size) };

    /// <summary>From as near as a thing fits into the free part, and never from further away than before, however little is free.</summary>
    /// <param name="thing">Its corner next to the player, and the one farthest from him.</param>
    /// <param name="height">Of what is seen over it as well, as far as there is room.</param>
    public Viewpoint Of((Vector3 Foot, Vector3 Top) thing, float height = 0)
    {
        var (low, high) = (camera.PlaceFrom(here, thing.Foot), camera.PlaceFrom(here, thing.Top));
        var spread = new Area(Vector2.Min(low, high), Vector2.Max(low, high));

        var summit = camera.PlaceFrom(here, Vector3.Lerp(thing.Foot, thing.Top, 0.5f) with { Y = thing.Foot.Y + height }).Y;

        // However little is free, something has to be seen there. What is over it may reach up between the counters, to the edge of the screen.
        var edge = FreeCanvas.Whole.High.Y;
        var share = spread.Size / Vector2.Max(free.Size - Room.Size, Vector2.One);
        var wholeShare = (summit - spread.Low.Y) / MathF.Max(edge - free.Low.Y + Room.Low.Y, 1);
        var size = here.Size * MathF.Min(1, MathF.Max(smallest / here.Size, MathF.Max(wholeShare, MathF.Max(share.X, share.Y))));
        var scale = here.Size / size;
        var way = free.Centre - Room.Centre - (spread.Centre * scale);

        // It stands lower for that, but all of it stays in sight.
        var above = ((summit - spread.High.Y) * scale) - Room.High.Y;
        way.Y -= Math.Clamp(above, 0, MathF.Max(0, free.Size.Y - Room.Size.Y - (spread.Size.Y * scale))) / 2;
        way.Y = MathF.Min(way.Y, edge - (summit * scale));

        // Where there is too little room for all of it, its name covers a part of it, but no window its foot.
        way.Y = MathF.Max(way.Y, free.Low.Y - (spread.Low.Y * scale));
        return new Viewpoint(here.Spot + camera.WayPast(way, size), size);
    }

    /// <summary>Whether a place of the world is seen from somewhere in the free part.</summary>
    public bool Covers(Vector3 place, Viewpoint view) => free.Covers(camera.PlaceFrom(view, place));

    /// <summary>The same for all of a thing, now and in a moment.</summary>
    public bool Covers(IImproved thing, Viewpoint view) => FindCorners(thing).All(corner => Covers(corner, view));

    /// <summary>A thing with the vehicle that waits for it, from the place where the thing is.</summary>
    public static Extent Measure(IImproved thing)
    {
        var extent = Extent.Of(thing);

        if (thing.Customer is not { } customer)
        {
            return extent;
        }

        var spot = customer - thing.PlaceIn(0);
        return Extent.Around(extent.Low, extent.High, spot + Vehicle.Low, spot + Vehicle.High);
    }

    /// <summary>Of all that is seen of a thing, now and in a moment.</summary>
    public static Vector3[] FindCorners(IImproved thing)
    {
        var extent = Measure(thing);
        var (now, soon) = (extent.At(thing.PlaceIn(0)), extent.At(thing.PlaceIn(SecondsInSight)));
        return [now.Foot, now.Top, soon.Foot, soon.Top];
    }
}
