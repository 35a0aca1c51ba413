using Shaftwell.Core;
using Shaftwell.Scene.Waypoints;
using Shaftwell.Scene;
using Shaftwell.Vehicles;
using Wicker.Models;

namespace Shaftwell.Attic;

/// <summary>Drives a truck along a route without a road. It waits behind others and begins anew at the route's end.</summary>
public sealed class TruckFollower : RouteFollower, IFixedUpdate
{
    private const float HasteInTutorial = 2;

    /// <summary>How soon it looks where it drives: the share of the turn in a second.</summary>
    private const float RotationSpeed = 2.5f;

    private bool isHurrying;

    public TruckFollower() => ReachDistance = 1;

    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public ITriggerService TriggerService { get; set; } = null!;

    /// <summary>On the same object.</summary>
    public required TruckBase Truck { get; init; }

    public required TrafficJamController TrafficJamController { get; init; }

    public override bool IsPaused => !Truck.IsDriving;

    private float SpeedMultiplier =>
        Truck.IsAccelerated && TutorialService.IsRunning ? Truck.Pace.Speed * HasteInTutorial : Truck.Pace.Speed;

    public void FixedUpdate() => Truck.Hold(HoldReasons.Traffic, !TrafficJamController.CanMove(this));

    /// <summary>Goes on along another route, from its nearest waypoint.</summary>
    public void AdjustToNewRoute(TruckRoute newRoute)
    {
        // With goods on board it never comes to the load point again.
        var count = newRoute.WayPoints.Count;
        var load = newRoute.LoadingTriggerClosestWaypointIndex;
        var first = Truck.IsLoadedFlag && load >= 0 && load < count ? load : 0;
        var here = SceneObject.WorldPosition;
        PutOn(newRoute, Enumerable.Range(first, count - first)
            .MinBy(i => Vector3.Distance(here, newRoute.WayPoints[i].WorldPosition)));
    }

    protected override void Wake()
    {
        Follow(Truck.Pace.Changed, HurryOn);
        Follow(Truck.OnClick, CountUse);
        Follow(ReachedPathEndAction, BeginAnew);
    }

    protected override float Steer(Vector3 way, float seconds)
    {
        var time = seconds * SpeedMultiplier;
        SceneObject.WorldRotation = Quaternion.Slerp(
            SceneObject.WorldRotation, Looking.Along(way), Math.Min(1, time * RotationSpeed));
        return time * HaulRoad.UnitsPerSpeed;
    }

    /// <summary>Where the route ends at its beginning, nobody sees that.</summary>
    private void BeginAnew()
    {
        var first = CurrentRoute!.WayPoints[0].WorldPosition;

        if (Vector3.Distance(SceneObject.WorldPosition, first) > ReachDistance)
        {
            PutOn(CurrentRoute);
        }
        else
        {
            CurrentWayPointID = 1;
        }
    }

    /// <summary>In a lesson one tap is enough until something stops it.</summary>
    private void HurryOn()
    {
        var hasSlowedDown = isHurrying && !Truck.IsAccelerated;
        isHurrying = Truck.IsAccelerated;

        if (hasSlowedDown && !IsPaused && TutorialService.IsRunning)
        {
            Truck.SpeedUp();
        }
    }

    private void CountUse()
    {
        if (SceneObject.Get<RouteFollowerValuesBalancer>() is { } balancer)
        {
            TriggerService.Track(TriggerType.Use, balancer.VehicleMineType.Speed.ToString());
        }
    }
}
