using Engine.Picture;
using SkiaSharp;

namespace Shaftwell.Scene;

/// <summary>Keeps stones lying along the edge of the hole in a layer, wherever it moves.</summary>
public sealed class MapScanner : Component, IUpdate
{
    private const int FramesBetweenScans = 5;
    private const int NoRock = -1;

    /// <summary>On an old edge one stone of so many is left.</summary>
    private const int Thinning = 5;

    /// <summary>How far around a point its ground must be the same, in steps.</summary>
    private const float ProbeReach = 0.55f;

    private readonly RocksPlane plane;
    private readonly Pool pool;
    private readonly Vector2[] points;
    private readonly (int X, int Y)[] pixels;
    private readonly (int Rock, bool IsLow)[] rocks;
    private readonly int probe;
    private SKRectI changed;

    /// <param name="plane">The layer.</param>
    /// <param name="pool">Where its stones come from.</param>
    /// <param name="step">How far apart they lie.</param>
    /// <param name="mode">How the points are spread on which they may lie.</param>
    public MapScanner(RocksPlane plane, Pool pool, float step, ScannerMode mode)
    {
        this.plane = plane;
        this.pool = pool;
        points = mode.GetPoints(plane.Size, step);
        pixels = Array.ConvertAll(points, point =>
        {
            var pixel = point * plane.Map.Width / plane.Size;
            return ((int)pixel.X, (int)pixel.Y);
        });
        rocks = new (int, bool)[points.Length];
        Array.Fill(rocks, (NoRock, false));
        probe = (int)(step * ProbeReach * plane.Map.Width / plane.Size);
        TrackHandler();
    }

    /// <summary>Whether the work goes on elsewhere and most stones have been cleared away.</summary>
    public bool IsDone
    {
        get;
        set
        {
            if (value != field)
            {
                field = value;
                TrackHandler();
            }
        }
    }

    /// <summary>The stones lie where the edge is now.</summary>
    public Event Scanned { get; } = new();

    /// <summary>All of the map may be different.</summary>
    public void TrackHandler() => TrackHandler(new SKRectI(0, 0, plane.Map.Width, plane.Map.Height));

    /// <summary>A part of the map was painted.</summary>
    public void TrackHandler(SKRectI area) => changed = changed.Join(area);

    public void Update()
    {
        if (!changed.IsEmpty && Host.Current.Clock.Frame % FramesBetweenScans == 0)
        {
            Scan();
            changed = SKRectI.Empty;
            Scanned.Raise();
        }
    }

    private void Scan()
    {
        var area = SKRectI.Inflate(changed, probe, probe);

        for (var i = 0; i < points.Length; i++)
        {
            var (x, y) = pixels[i];

            if (!area.Contains(x, y))
            {
                continue;
            }

            var isWanted = IsEdge(x, y) && (!IsDone || i % Thinning == 0);
            var isLow = plane.Stands(x, y) == false;
            var (rock, wasLow) = rocks[i];

            if (rock != NoRock && (!isWanted || isLow != wasLow))
            {
                pool.DeactivateObject(rock);
                rock = NoRock;
            }

            if (rock == NoRock && isWanted)
            {
                rock = pool.SpawnObject(PlaceOf(points[i], isLow), Host.Current.Random.Next(360));
            }

            rocks[i] = (rock, isLow);
        }
    }

    /// <summary>Where ground was dug away, the stone lies on the layer below.</summary>
    private Vector3 PlaceOf(Vector2 point, bool isLow)
    {
        var place = new Vector2(plane.Size / 2) - point;
        return plane.WorldPosition + new Vector3(place.X, isLow ? -plane.Thickness : 0, place.Y);
    }

    private bool IsEdge(int x, int y)
    {
        var here = plane.Stands(x, y);
        return Differs(-probe, -probe) || Differs(-probe, probe) || Differs(probe, -probe) || Differs(probe, probe);

        bool Differs(int right, int down) => plane.Stands(x + right, y + down) is { } there && there != here;
    }
}
