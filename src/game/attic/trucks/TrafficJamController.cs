namespace Shaftwell.Attic;

/// <summary>Keeps a truck behind the one that drives ahead of it on the same route.</summary>
/// <param name="allSpawnedVehicles">Those of the route; each stands before the one ahead of it, the last before the first.</param>
/// <param name="allowedClosestDistance">From the middle of one truck to the middle of the next.</param>
public sealed class TrafficJamController(List<TruckFollower> allSpawnedVehicles, float allowedClosestDistance)
{
    public bool CanMove(TruckFollower truck)
    {
        if (allSpawnedVehicles.Count < 2)
        {
            return true;
        }

        var ahead = allSpawnedVehicles[(allSpawnedVehicles.IndexOf(truck) + 1) % allSpawnedVehicles.Count];

        if (Vector3.Distance(truck.Truck.Position, ahead.Truck.Position) > allowedClosestDistance)
        {
            return true;
        }

        var wayPoints = truck.CurrentRoute!.WayPoints;
        var lead = ahead.CurrentWayPointID - truck.CurrentWayPointID;

        // More than half a round ahead is behind.
        return lead == 0
            ? DistanceToGo(truck) < DistanceToGo(ahead)
            : lead < 0 || lead > wayPoints.Count / 2;

        float DistanceToGo(TruckFollower follower) => Vector3.Distance(
            follower.Truck.Position, wayPoints[truck.CurrentWayPointID].WorldPosition);
    }
}
