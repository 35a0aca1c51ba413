using System.Numerics;
using Shaftwell.Scene.Waypoints;

namespace Shaftwell.Vehicles;

/// <summary>Drives a truck along a route without a road. It waits behind others and begins anew at the route's end.</summary>
public sealed class TruckFollower : RouteFollower
{
    public TruckFollower() => ReachDistance = 1;

    public required TrafficJamController TrafficJamController { get; init; }

    protected override bool CanDrive => TrafficJamController.CanMove(this);

    /// <summary>Goes on along another route, from its nearest waypoint.</summary>
    /// <param name="newRoute">The other route.</param>
    /// <param name="isLoaded">Whether it carries goods: then it never comes to the load point again.</param>
    public void AdjustToNewRoute(Route newRoute, bool isLoaded)
    {
        var count = newRoute.WayPoints.Count;
        var load = newRoute.LoadingTriggerClosestWaypointIndex;
        var first = isLoaded && load >= 0 && load < count ? load : 0;
        var here = SceneObject.WorldPosition;
        PutOn(newRoute, Enumerable.Range(first, count - first)
            .MinBy(i => Vector3.Distance(here, newRoute.WayPoints[i].WorldPosition)));
    }

    protected override void GoOnFromEnd() => PutOn(CurrentRoute!);
}
