using Engine.Assets;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A fleet on its road between two buildings, with the places where it is loaded and unloaded.</summary>
public sealed class HaulageLine : SupplyRoad
{
    /// <summary>The edge of a tipped bed, seen from the middle of the vehicle.</summary>
    private static readonly Vector3 SpillPlace = new(1.7f, 2, -0.6f);

    /// <summary>Seconds between vehicles that are on their way when the game begins.</summary>
    private const float StartDistance = 4;

    private readonly Haulage haulage;

    public HaulageLine(Fleet fleet, SaveableStats from, SaveableStats to)
        : base(SiteLine.RoadOf(fleet))
    {
        haulage = new Haulage(fleet);
        LoadPoint = AddSupply(TruckPoint.LoadTruckTriggerBase(haulage), from);
        UnloadPoint = AddSupply(TruckPoint.UnloadTruckTriggerBase(haulage), to);
        Spawner = CreateSpawner();
        Add(Spawner);
        Add(new FirstTrip(UnloadPoint, fleet.Goods));
        Add(new NextCustomer(LoadPoint, Road.Load, UnloadPoint, Spawner));
        Add(new NextCustomer(UnloadPoint, Road.Unload, LoadPoint, Spawner));
        AddSpill();

        if (fleet.AutoSpeedUp != UpgradeTypes.None)
        {
            var chance = new CarAutoSpeedUpTrigger { TargetUpgradeType = fleet.AutoSpeedUp };
            AddTrigger("SpeedUp", OnTheWay(0.3f), chance);
        }
    }

    public SupplyTriggerBase LoadPoint { get; }

    public SupplyTriggerBase UnloadPoint { get; }

    public VehicleLevelService Spawner { get; }

    /// <summary>Puts the line's first vehicle, as long as there is no other, on its way to unload.</summary>
    /// <param name="share">How much of the way lies behind it; less than nothing is before the load point.</param>
    /// <param name="load">How much it carries, if there is room for that.</param>
    public void SendFirst(float share, double load)
    {
        // A new rank may find the old vehicle in the midst of a transfer.
        LoadPoint.ReleaseCar();
        UnloadPoint.ReleaseCar();
        Spawner.SendFirst(OnTheWay(share), load);
    }

    private VehicleLevelService CreateSpawner()
    {
        var path = new VehiclePath(Road, StartDistance);
        Add(path);
        var line = haulage.Fleet.Line;
        return new VehicleLevelService
        {
            VehiclesAmount = haulage.Fleet.Amount,
            DumpersAmount = line.OreVehicles.Amount,
            LorriesAmount = line.Lorries.Amount,
            VehicleTemplate = new Template(
                haulage.Fleet.Vehicle.ToString(),
                () => haulage.CreateVehicle<VehicleUpgradedViewPacked>(Haulage.TapLayer)),
            CurrentSelectedPath = path,
        };
    }

    private SupplyTriggerBase AddSupply(TruckPoint point, SaveableStats building)
    {
        var supply = AddSupply(point, building, haulage.Kind.BarHeight);

        if (haulage.Kind.CreateAttendant?.Invoke(supply) is { } attendant)
        {
            supply.LoaderUiLocation.Add(attendant);
        }

        return supply;
    }

    /// <summary>Shows the goods on their way over the side of a vehicle.</summary>
    private void AddSpill()
    {
        if (haulage.Kind.CreateSpill == null)
        {
            return;
        }

        var spill = new SceneObject("Spill") { haulage.Kind.CreateSpill(haulage.Palette) };
        var side = Road.UnloadsLeft ? 1 : -1;
        spill.Yaw = Road.UnloadsLeft ? 0 : 180;
        var bar = UnloadPoint.LoaderUiLocation;
        bar.Add(spill.At(SpillPlace with { X = side * SpillPlace.X, Y = SpillPlace.Y - haulage.Kind.BarHeight }));
        bar.Add(new SandUnloader { TriggerBase = UnloadPoint, Sand = spill });
    }

    /// <summary>A distance on the way from loading to unloading.</summary>
    private float OnTheWay(float share) =>
        Road.Load + (Road.Unload - Road.Load + Road.Length) % Road.Length * share;
}
