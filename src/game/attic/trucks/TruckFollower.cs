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

    private bool isHurrying;

    public TruckFollower() => ReachDistance = 1;

    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public ITriggerService TriggerService { get; set; } = null!;

    /// <summary>On the same object.</summary>
    public required TruckBase Truck { get; init; }

    public required TrafficJamController TrafficJamController { get; init; }

    public override float MoveSpeed => HaulRoad.UnitsPerSpeed * SpeedMultiplier;

    public override float RotationSpeed => base.RotationSpeed * SpeedMultiplier;

    protected override bool CanDrive => Truck.IsDriving;

    private float SpeedMultiplier =>
        Truck.IsAccelerated && TutorialService.IsRunning ? Truck.Pace.Speed * HasteInTutorial : Truck.Pace.Speed;

    public void FixedUpdate() => Truck.Hold(HoldReasons.Traffic, !TrafficJamController.CanMove(this));

    /// <summary>Goes on along another route, from its nearest waypoint.</summary>
    public void AdjustToNewRoute(Route newRoute)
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
    }

    /// <summary>It begins anew; where the route ends at its beginning, nobody sees that.</summary>
    protected override void GoOnFromEnd()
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

        if (hasSlowedDown && CanDrive && TutorialService.IsRunning)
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
