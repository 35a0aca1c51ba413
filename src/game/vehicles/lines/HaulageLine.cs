using System.Numerics;
using Engine.Assets;
using Engine.Contacts;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A fleet on its road between two buildings, with the places where it is loaded and unloaded.</summary>
public sealed class HaulageLine : SceneObject
{
    /// <summary>The layer on which things of the world can be tapped.</summary>
    private const string TapLayer = "Components";

    private const float VehicleScale = 0.92f;
    private const float BarHeight = 7;

    /// <summary>A vehicle with the distance that it keeps. Supply points are shorter, so none enters too soon.</summary>
    private static readonly Vector3 VehicleVolume = new(2.6f, 3, 6.4f);

    private static readonly Vector3 SupplyVolume = new(4, 4, 0.5f);

    private readonly Haulage haulage;

    public HaulageLine(Haulage haulage, SaveableStats from, SaveableStats to)
        : base(haulage.Route.Name)
    {
        this.haulage = haulage;
        var track = haulage.Route.WorldTrack;
        LoadPoint = CreateSupply(SupplyAction.Load, from, track, haulage.Route.Load);
        UnloadPoint = CreateSupply(SupplyAction.Unload, to, track, haulage.Route.Unload);
        Road = new VehiclePath("Road", track);
        Spawner = new VehicleLevelService
        {
            VehiclesAmount = haulage.Fleet.Amount,
            DumpersAmount = FleetOf(haulage.Fleet, isLorry: false).Amount,
            LorriesAmount = FleetOf(haulage.Fleet, isLorry: true).Amount,
            VehicleTemplate = new Template(haulage.Fleet.Vehicle.ToString(), CreateVehicle),
            PathList = [Road],
            RandomPositions = [new RandomPositions(0, 20, 4)],
            Scale = VehicleScale,
        };
        Add(Road);
        Add(Spawner);
    }

    public SupplyTriggerBase LoadPoint { get; }

    public SupplyTriggerBase UnloadPoint { get; }

    public VehiclePath Road { get; }

    public VehicleLevelService Spawner { get; }

    private static Fleet FleetOf(Fleet fleet, bool isLorry) =>
        Fleet.Of(fleet.Warehouse).First(candidate => (candidate.Vehicle == VehicleType.Lorry) == isLorry);

    private SceneObject CreateVehicle()
    {
        var cargo = haulage.CreateCargo();
        cargo.Goods.Position = haulage.CargoPlace;
        var body = new SceneObject("Body") { new BoxCollider { Size = VehicleVolume, IsTrigger = true } };
        body.Layer = TapLayer;
        body.Position = new Vector3(0, VehicleVolume.Y / 2, 0);
        var vehicle = new SceneObject
        {
            new VehicleUpgradedViewPacked
            {
                VehicleType = haulage.Fleet.Vehicle,
                CapacityUpgrades = haulage.Fleet.Sizes,
                SpeedUpgradeType = haulage.SpeedUnit,
                AccelerationDurationType = haulage.AccelerationUnit,
                ModelCount = haulage.ModelCount,
                CreateModel = haulage.CreateModel,
                SpeedUpSound = haulage.SpeedUpSound,
                Cargo = cargo,
            },
            body,
            cargo.Goods,
        };
        vehicle.Tag = VehicleView.VehicleTag;
        return vehicle;
    }

    /// <summary>A vehicle stops with its middle at the given distance, its front just in the volume.</summary>
    private SupplyTriggerBase CreateSupply(SupplyAction action, SaveableStats building, Track track, float distance)
    {
        var bar = new SceneObject("Bar");
        var isLoad = action == SupplyAction.Load;
        var supply = new SupplyTriggerBase
        {
            SupplyAction = action,
            SaveableStats = building,
            ResourceType = isLoad ? haulage.LoadType : haulage.UnloadType,
            DurationType = isLoad ? haulage.LoadTimeUnit : haulage.UnloadTimeUnit,
            LoaderUiLocation = bar,
        };
        var point = new SceneObject(action.ToString())
        {
            supply,
            new BoxCollider { Size = SupplyVolume, IsTrigger = true },
            bar,
        };
        var front = distance + (VehicleVolume.Z * VehicleScale + SupplyVolume.Z) / 2;
        point.Position = track.PositionAt(front);
        point.Rotation = Looking.Along(track.DirectionAt(front));
        bar.Position = new Vector3(0, BarHeight, -SupplyVolume.Z - VehicleVolume.Z / 2);
        Add(point);
        return supply;
    }
}
