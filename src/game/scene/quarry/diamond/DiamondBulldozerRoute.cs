using Shaftwell.Scene.Waypoints;

namespace Shaftwell.Scene;

/// <summary>
/// The way of the bulldozer: down the ramp to a chunk and back up to the pile. It is led to a new chunk for each trip.
/// </summary>
public sealed class DiamondBulldozerRoute : Route
{
    /// <summary>How much room a chunk needs before the end of the hill.</summary>
    private const float ChunkRoom = 2;

    /// <summary>When it stops so far north of a chunk, its blade touches that.</summary>
    private const float BladeReach = 2.7f;

    private readonly SceneObject depthRoot = new("Depth");
    private readonly SceneObject sideRoot = new("Side");
    private readonly SceneObject forwardRoot = new("Forward");

    public DiamondBulldozerRoute()
        : base("Bulldozer Route")
    {
        var foot = new Vector3(PitPlan.RampTop.X, 0, -DiamondBulldozerRouteHillEndPoints.Distance);
        Add(depthRoot);
        depthRoot.Add(sideRoot);
        sideRoot.Add(forwardRoot);
        AddWayPoint(PitPlan.RampTop);
        AddWayPoint(foot, depthRoot);
        AddWayPoint(new Vector3(0, 0, -ChunkRoom - BladeReach), forwardRoot);
        AddWayPoint(foot, depthRoot);
        AddWayPoint(PitPlan.RampTop);
        AddWayPoint(PitPlan.Unload);
    }

    /// <param name="hillEnd">The end of the floor on the layer that is dug.</param>
    /// <param name="chunk">The chunk that is fetched.</param>
    public void RefreshWayPointsPositions(Vector3 hillEnd, Vector3 chunk)
    {
        depthRoot.WorldPosition = hillEnd with { X = depthRoot.WorldPosition.X };
        sideRoot.WorldPosition = sideRoot.WorldPosition with { X = chunk.X };
        var forward = Math.Min(chunk.Z + ChunkRoom, hillEnd.Z);
        forwardRoot.WorldPosition = forwardRoot.WorldPosition with { Z = forward };
    }
}
