using Engine.Assets;
using Shaftwell.Production;
using Shaftwell.Vehicles;

namespace Shaftwell.Attic;

/// <summary>
/// Trucks between two buildings. They know the road of a fleet only as a row of waypoints, which may change while they
/// drive. The game's own lines use a <see cref="HaulageLine"/>.
/// </summary>
public sealed class CareerLogic : SupplyRoad
{
    /// <summary>Between the bumpers of trucks that wait.</summary>
    private const float Gap = 0.8f;

    public CareerLogic(TruckKind kind, SaveableStats from, SaveableStats to)
        : base(kind.Haulage.Road)
    {
        var haulage = kind.Haulage;
        var route = CareerRoutes.Along(Road);
        Add(route);
        Spawner = new VehiclesSpawner
        {
            UpgradeTypeToIncreaseVehiclesCount = haulage.Fleet.Amount,
            InitialVehiclesCount = 0,
            Vehicle = new Template("Truck", () => haulage.CreateVehicle<TruckBase>(TrucksClicker.ClickLayer)),
            VehicleScale = TruckBase.VehicleScale,
            AllowedClosestDistance = TruckBase.VehicleLength + Gap,
            RouteCurrent = route,
            TutorialStartPointIndex = route.LoadingTriggerClosestWaypointIndex,
        };
        Add(Spawner);

        if (kind.Load != null)
        {
            AddPoint(kind.Load, from);
        }

        AddPoint(kind.Unload, to);

        void AddPoint(TruckPoint point, SaveableStats building)
        {
            var supply = AddSupply(point, building, haulage.Kind.BarHeight);
            supply.SupplyStartedAction.Add(() => HurryInTutorial(supply));
        }
    }

    public VehiclesSpawner Spawner { get; }

    /// <summary>Lets an excavator load the trucks, where no point does.</summary>
    public void AddLoader(DiamondExcavatorSmall excavator) =>
        AddStop(nameof(DiamondExcavatorSmall), Road.Load, excavator);

    /// <summary>The first tutorial doesn't have to wait for a transfer.</summary>
    private void HurryInTutorial(SupplyTriggerBase supply)
    {
        if (!Spawner.MainTutorial.IsOver)
        {
            supply.ServeAtOnce(supply.Vehicle!);
        }
    }
}
