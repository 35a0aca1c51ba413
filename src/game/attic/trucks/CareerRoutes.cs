using Shaftwell.Scene.Waypoints;

namespace Shaftwell.Attic;

/// <summary>Makes routes for those who drive from waypoint to waypoint.</summary>
public static class CareerRoutes
{
    private const float Step = 3;

    /// <summary>
    /// Along one of the island's ways, from where its vehicles come onto it and back. One waypoint is where they are loaded.
    /// </summary>
    public static Route Along(Scene.Route way)
    {
        var count = (int)(way.Length / Step);
        var step = way.Length / count;
        var load = (int)((way.Load - way.Begin + way.Length) % way.Length / step);
        var route = new Route($"{way.Name} waypoints") { LoadingTriggerClosestWaypointIndex = load };

        for (var i = 0; i <= count; i++)
        {
            route.AddWayPoint(way.WorldTrack.PositionAt(way.Load + ((i - load) * step)));
        }

        return route;
    }
}
