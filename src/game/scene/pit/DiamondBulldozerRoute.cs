using System.Numerics;

namespace Shaftwell.Scene;

/// <summary>
/// The way of the bulldozer: down the ramp to a chunk and back up to the pile. It is led to a new chunk for each trip.
/// </summary>
public sealed class DiamondBulldozerRoute
{
    public const int LoadRocksToBulldozer = 2;
    public const int UnloadRocksFromBulldozer = 5;

    /// <summary>How much room a chunk needs before the end of the hill.</summary>
    private const float ChunkRoom = 2;

    /// <summary>When it stops so far north of a chunk, its blade touches that.</summary>
    private const float BladeReach = 2.7f;

    private readonly Vector3[] wayPoints =
    [
        SiteMap.Origin + PitPlan.RampTop,
        default,
        default,
        default,
        SiteMap.Origin + PitPlan.RampTop,
        SiteMap.Origin + PitPlan.Unload,
    ];

    public DiamondBulldozerRoute() => RefreshWayPointsPositions(DiamondBulldozerRouteHillEndPoints.All[0], default);

    /// <summary>In the world, in the order in which it drives there.</summary>
    public IReadOnlyList<Vector3> WayPoints => wayPoints;

    /// <param name="hillEnd">The end of the floor on the layer that is dug.</param>
    /// <param name="chunk">The chunk that is fetched.</param>
    public void RefreshWayPointsPositions(Vector3 hillEnd, Vector3 chunk)
    {
        var foot = hillEnd with { Z = hillEnd.Z - DiamondBulldozerRouteHillEndPoints.Distance };
        var chunkZ = Math.Min(chunk.Z + ChunkRoom, hillEnd.Z) - ChunkRoom;
        wayPoints[LoadRocksToBulldozer - 1] = wayPoints[LoadRocksToBulldozer + 1] = foot;
        wayPoints[LoadRocksToBulldozer] = new Vector3(chunk.X, foot.Y, chunkZ - BladeReach);
    }
}
