using Engine.Assets;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Vehicles;

namespace Shaftwell.Attic;

/// <summary>Sends trucks onto a route, one after another from its first waypoint, until there are as many as allowed.</summary>
public sealed class VehiclesSpawner : StartedView, IUpdate
{
    /// <summary>How much room a new truck needs, compared with one that waits behind another.</summary>
    private const float RoomToSpawn = 1.5f;

    private readonly List<TruckFollower> allSpawnedVehicles = [];
    private UnitModel? countModel;
    private TruckRoute? previouslyAdjustedRoute;
    private double spawnAtTime;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public MainTutorial MainTutorial { get; set; } = null!;

    /// <summary>Each level of this unit allows one more.</summary>
    public required UpgradeTypes UpgradeTypeToIncreaseVehiclesCount { get; init; }

    /// <summary>How many there are without any level.</summary>
    public int InitialVehiclesCount { get; init; } = 10;

    public required Template Vehicle { get; init; }

    public float VehicleScale { get; init; } = 1;

    /// <summary>From the middle of one truck to the middle of the next.</summary>
    public required float AllowedClosestDistance { get; init; }

    /// <summary>The route of new trucks.</summary>
    public required TruckRoute RouteCurrent { get; set; }

    /// <summary>The waypoint where trucks begin and wait during the first tutorial, until they are loaded there.</summary>
    public int TutorialStartPointIndex { get; init; }

    public bool IsSpawningEnabled { get; set; } = true;

    /// <summary>Seconds from one truck to the next.</summary>
    public double SpawnRate { get; init; } = 1.5;

    /// <summary>Up to so many more, by chance.</summary>
    public double SpawnRandomDelay { get; init; }

    /// <summary>Whether trucks drive the route only once.</summary>
    public bool DestroyVehicleWhenReachesPathEnd { get; init; }

    public Event<TruckFollower> VehicleSpawned { get; } = new();

    /// <summary>Each stands before the one that drives ahead of it.</summary>
    public IReadOnlyList<TruckFollower> AllSpawnedVehicles => allSpawnedVehicles;

    private int FirstWayPoint => MainTutorial.IsOver ? 0 : TutorialStartPointIndex;

    public void Update()
    {
        if (UpdateNextSpawnTimePeriod()
            && !allSpawnedVehicles.Exists(truck => DistanceToSpawnPoint(truck) < RoomToSpawn * AllowedClosestDistance))
        {
            Spawn();
        }
    }

    /// <summary>Begins with an empty route.</summary>
    public void Restart()
    {
        allSpawnedVehicles.ForEach(static truck => truck.Truck.SelfDestroy());
        allSpawnedVehicles.Clear();
        spawnAtTime = 0;
    }

    /// <summary>Leads all trucks to another route.</summary>
    public void AdjustVehiclesToNewRoute(TruckRoute newRoute)
    {
        RouteCurrent = newRoute;

        if (newRoute != previouslyAdjustedRoute)
        {
            previouslyAdjustedRoute = newRoute;
            allSpawnedVehicles.ForEach(truck => truck.AdjustToNewRoute(newRoute));
        }
    }

    protected override void InitHandler() =>
        countModel = EnvironmentModel.GetUnitModel(UpgradeTypeToIncreaseVehiclesCount);

    /// <summary>Whether it is time for a new truck. When game time runs fast it always is.</summary>
    private bool UpdateNextSpawnTimePeriod()
    {
        if (countModel == null
            || !IsSpawningEnabled
            || allSpawnedVehicles.Count >= InitialVehiclesCount + countModel.Level)
        {
            return false;
        }

        var clock = Host.Current.Clock;

        if (clock.Scale == 1)
        {
            if (clock.Time < spawnAtTime)
            {
                return false;
            }

            spawnAtTime = clock.Time + SpawnRate + (Host.Current.Random.NextDouble() * SpawnRandomDelay);
        }

        return true;
    }

    private void Spawn()
    {
        var made = Vehicle.Create();
        var truck = made.Get<TruckBase>()!;
        var follower = new TruckFollower
        {
            Truck = truck,
            TrafficJamController = new TrafficJamController(allSpawnedVehicles, AllowedClosestDistance),
        };
        made.Add(follower);
        made.Scale = new Vector3(VehicleScale);
        var ahead = allSpawnedVehicles.OrderBy(WayPointsPassed).ThenBy(DistanceToSpawnPoint).FirstOrDefault();
        allSpawnedVehicles.Insert(ahead == null ? 0 : allSpawnedVehicles.IndexOf(ahead), follower);
        made.Name = $"{Vehicle.Name}_{allSpawnedVehicles.Count}";
        truck.SetVehicleIndex(allSpawnedVehicles.Count - 1);
        SceneObject.Add(made);
        truck.SetVisualIndex(0);
        follower.PutOn(RouteCurrent, FirstWayPoint);
        truck.LoadUnloadPause(!MainTutorial.IsOver);
        follower.Follow(follower.ReachedPathEndAction, () => EndRoute(follower));
        VehicleSpawned.Raise(follower);
    }

    private void EndRoute(TruckFollower truck)
    {
        if (DestroyVehicleWhenReachesPathEnd)
        {
            allSpawnedVehicles.Remove(truck);
            truck.Truck.SelfDestroy();
        }
    }

    /// <summary>How many lie between a truck and the place where new ones begin.</summary>
    private int WayPointsPassed(TruckFollower truck)
    {
        var count = RouteCurrent.WayPoints.Count;
        return (truck.CurrentWayPointID - FirstWayPoint - 1 + count) % count;
    }

    private float DistanceToSpawnPoint(TruckFollower truck) =>
        Vector3.Distance(truck.Truck.Position, RouteCurrent.WayPoints[FirstWayPoint].WorldPosition);
}
