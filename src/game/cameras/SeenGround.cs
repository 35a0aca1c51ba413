namespace Shaftwell.Cameras;

/// <summary>The ground in two opposite corners of the view, from the middle of the map's bounds.</summary>
internal readonly record struct SeenGround(Vector3 Low, Vector3 High)
{
    public SeenGround MovedBy(Vector3 way) => new(Low + way, High + way);

    /// <summary>How far the view has to move to show nothing beyond the bounds, or beyond what is known.</summary>
    /// <param name="halfSize">How far the bounds reach from their middle, along x and z.</param>
    /// <param name="known">What may be seen in any case.</param>
    public Vector3 WayInside(Vector2 halfSize, SeenGround known) => new(
        FindWay(Low.X, High.X, Math.Min(known.Low.X, -halfSize.X), Math.Max(known.High.X, halfSize.X)),
        0,
        FindWay(Low.Z, High.Z, Math.Min(known.Low.Z, -halfSize.Y), Math.Max(known.High.Z, halfSize.Y)));

    /// <summary>The same along one axis. A view that is too wide shows as much beyond one end as beyond the other.</summary>
    private static float FindWay(float low, float high, float lowest, float highest) =>
        high - low > highest - lowest ? (lowest + highest - low - high) / 2
        : low < lowest ? lowest - low
        : high > highest ? highest - high
        : 0;
}
