using Shaftwell.Cameras;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>How the view comes near to things of the site, and has them in the middle of what windows, buttons and signs leave Free.</summary>
/// <param name="camera">Goes there from where it is going to be.</param>
/// <param name="windows">Know what they leave free, and where the sum of an income stands.</param>
internal sealed class CloseView(CameraPilot camera, IMiningWindowService windows)
{
    private static readonly Area RoomForName = new(new Vector2(-230, -50), new Vector2(230, 115));

    private const float Nearest = 23;

    /// <summary>A wide screen is low: from as near one would see things half as large there.</summary>
    private const float NearestOnWideScreen = 13;

    private readonly float smallest = WideScreen.HasSides ? NearestOnWideScreen : Nearest;
    private readonly Viewpoint here = camera.Ahead;

    /// <summary>What is to be seen on the canvas around the foot and the top of a thing.</summary>
    public Area Room { get; init; } = RoomForName;

    public Area Free { get; init; } = new IncomeSumPlace(windows).FreeSite;

    /// <summary>
    /// From as near as they fit into the free part. A single one is never seen from further away than before, however little is free.
    /// </summary>
    /// <param name="things">The foot and the top of each.</param>
    public Viewpoint Of(params IReadOnlyCollection<(Vector3 Foot, Vector3 Top)> things)
    {
        var points = things.SelectMany(thing => new[] { thing.Foot, thing.Top })
            .Select(point => camera.PlaceFrom(here, point)).ToList();
        var spread = new Area(points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        var share = spread.Size / (Free.Size - Room.Size);
        var size = MathF.Max(here.Size * MathF.Max(share.X, share.Y), MathF.Min(smallest, here.Size));
        size = things.Count == 1 ? MathF.Min(size, here.Size) : size;
        var way = Free.Centre - Room.Centre - (spread.Centre * here.Size / size);

        // Where there is too little room for all of it, its name still stands above it.
        way.Y = MathF.Min(way.Y, Free.High.Y - Room.High.Y - (spread.High.Y * here.Size / size));
        return new Viewpoint(here.Spot + camera.WayPast(way, size), size);
    }
}
