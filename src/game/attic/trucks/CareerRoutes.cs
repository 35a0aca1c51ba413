using Shaftwell.Scene;

namespace Shaftwell.Attic;

/// <summary>Makes routes for those who drive from waypoint to waypoint.</summary>
public static class CareerRoutes
{
    private const float Step = 3;

    /// <summary>
    /// Along one of the island's roads, from where its vehicles come onto it and back. One waypoint is where they are loaded.
    /// </summary>
    public static TruckRoute Along(HaulRoad road)
    {
        var count = (int)(road.Length / Step);
        var step = road.Length / count;
        var load = (int)((road.Load - road.Begin + road.Length) % road.Length / step);
        var route = new TruckRoute($"{road.Name} waypoints") { LoadingTriggerClosestWaypointIndex = load };

        for (var i = 0; i <= count; i++)
        {
            route.AddWayPoint(road.WorldTrack.PositionAt(road.Load + ((i - load) * step)));
        }

        return route;
    }
}
