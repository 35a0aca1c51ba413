using Shaftwell.Scene.Waypoints;

namespace Shaftwell.Attic;

/// <summary>A route along which trucks fetch goods.</summary>
public sealed class TruckRoute(string name) : Route(name)
{
    /// <summary>The waypoint nearest to where they are loaded, or -1.</summary>
    public int LoadingTriggerClosestWaypointIndex { get; init; } = -1;
}
