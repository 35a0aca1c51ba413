using Engine.Assets;
using Engine.Contacts;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Vehicles;

/// <summary>
/// The railway of the mini mine. Its trolleys are loaded inside the hill, and all have one size; their number is a unit
/// of the mine, which has no warehouse.
/// </summary>
public sealed class MineRailway : SupplyRoad
{
    private const float BarHeight = 6;
    private const float StartDistance = 8;
    private const float BeforePortal = 6;
    private const int MostTrolleys = 16;

    private static readonly Vector3 Volume = new(2, 2.4f, 6.4f);

    public MineRailway(MiniMineStats mine, SaveableStats refinery)
        : base(HaulRoads.MineTrolley)
    {
        AddSupply(TruckPoint.LoadTrolleyTrigger, mine, BarHeight);
        UnloadPoint = AddSupply(TruckPoint.UnloadToFactoryTrigger, refinery, BarHeight);
        var rails = new VehiclePath(Road, StartDistance);
        Spawner = new VehicleService
        {
            VehiclesAmount = MiniMineTrolleyAmount,
            VehicleTemplate = new Template("Trolley", CreateTrolley),
            CurrentSelectedPath = rails,
        };
        Add(rails);
        Add(Spawner);
        Add(new Tipping(UnloadPoint));
        Add(new FirstTrip(UnloadPoint, Line.Gold.Look.Ore));
        Spawner.Began.Add(() => SendFirst(mine));
    }

    public SupplyTriggerBase UnloadPoint { get; }

    public VehicleService Spawner { get; }

    /// <summary>Where the mine begins, the first trolley is just coming out of the hill with all it can carry.</summary>
    private void SendFirst(MiniMineStats mine)
    {
        if (mine.Ore < 1)
        {
            Spawner.SendFirst(Road.Length - BeforePortal, double.PositiveInfinity);
        }
    }

    private SceneObject CreateTrolley()
    {
        var speed = Road.SpeedFor(Transport.TrolleySeconds);
        var view = new VehicleView
        {
            VehicleType = VehicleType.Trolley,
            Pace = { MoveSpeed = speed, AccelerationSpeed = speed * 2 },
            Cargo = new VehicleCargo(Cargo.Tub(Palette.Gold)) { Hold = MineCart.Hold },
            AssetPack = new(EmptyTub),
            SpeedUpSound = Sounds.DumperSpeedUp,
        };
        var middle = new Vector3(0, Volume.Y / 2, 0);
        var body = new SceneObject("Body") { new BoxCollider { Size = Volume, Centre = middle, IsTrigger = true } };
        var touch = new SceneObject("Touch") { new BoxCollider { Size = Volume, Centre = middle } };
        touch.Layer = Haulage.TapLayer;
        view.Carriage.Add(touch);
        view.Carriage.Add(view.Cargo.Goods);

        // It is not there until it has its place before the tub.
        var engine = new MineEngine { Active = false };
        var capacity = new TruckCapacity(view)
        {
            CapacityUpgrades = [.. Enumerable.Repeat(MiniMineTrolleyCapacity, MostTrolleys)],
        };
        return new SceneObject
        {
            view, capacity, new VehiclesJoy(view), body, view.Carriage, engine, new TrainOnRails(view, engine, Road),
        };
    }

    private static readonly Template EmptyTub = new("MineCart", static () =>
    {
        var tub = new MineCart(Palette.Gold);

        // What it carries now lies on the vehicle.
        tub.Ore.Active = false;
        return tub;
    });
}
