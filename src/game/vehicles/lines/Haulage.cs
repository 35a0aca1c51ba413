using System.Numerics;
using Engine.Assets;
using Engine.Contacts;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Vehicles;

/// <summary>All that tells one fleet from the others: its road, its goods and the units that it follows.</summary>
public sealed class Haulage
{
    public const float VehicleScale = 0.92f;

    /// <summary>The layer on which things of the world can be tapped.</summary>
    private const string TapLayer = "Components";

    /// <summary>A vehicle together with the distance that it keeps.</summary>
    private static readonly Vector3 Volume = new(2.6f, 3, 6.4f);

    private static readonly Vector3 RearWheels = new(0, 0.3f, -2.4f);
    private static readonly Vector3 Exhaust = new(1.1f, 3.3f, 1.9f);

    public static readonly Haulage GoldOre = new()
    {
        Fleet = Line.Gold.OreVehicles,
        Route = Routes.GoldDumper,
        Roads = Quarry.LayerGroups,
        AutoSpeedUpUnit = GoldMine_Refinery_GoldenFever,
        LoadType = ResourceTypes.RawResource,
        UnloadType = ResourceTypes.RawResource,
        Models = ProdlineAssetPack.Gold.Dumpers,
        CreateCargo = static () => new VehicleCargo(Cargo.Ore(Palette.Gold)) { Grows = true },
        CargoPlace = Dumper.CargoPlace,
        SpeedUpSound = Sounds.DumperSpeedUp,
        CreateDust = Clouds.RoadDust,
        CreateSpill = static () => Clouds.Ore(Palette.Gold),
    };

    public static readonly Haulage GoldBars = new()
    {
        Fleet = Line.Gold.Lorries,
        Route = Routes.GoldLorry,
        LoadType = ResourceTypes.RefinedResource,
        UnloadType = ResourceTypes.Gold,
        Models = ProdlineAssetPack.Gold.Lorries,
        CreateCargo = static () => new VehicleCargo(Cargo.BarPieces(Palette.Gold)) { ShowsPieces = true },
        CargoPlace = Lorry.CargoPlace,
        SpeedUpSound = Sounds.LorrySpeedUp,
        CreateSpill = static () => Clouds.Bars(Palette.Gold),
    };

    /// <summary>The vehicles that the player buys.</summary>
    public required Fleet Fleet { get; init; }

    /// <summary>The road that they drive.</summary>
    public required Route Route { get; init; }

    /// <summary>How many roads there are for the groups of quarry layers; all may be the same.</summary>
    public int Roads { get; init; } = 1;

    /// <summary>The chance that they hurry by themselves on their way to unload.</summary>
    public UpgradeTypes AutoSpeedUpUnit { get; init; }

    /// <summary>What the first building calls the goods.</summary>
    public required ResourceTypes LoadType { get; init; }

    /// <summary>What the second building calls them.</summary>
    public required ResourceTypes UnloadType { get; init; }

    /// <summary>What the vehicles look like at each visual level.</summary>
    public required IReadOnlyList<Template> Models { get; init; }

    public required Func<VehicleCargo> CreateCargo { get; init; }

    /// <summary>Where the goods lie on every model.</summary>
    public required Vector3 CargoPlace { get; init; }

    /// <summary>How they answer a tap.</summary>
    public required SoundProfile SpeedUpSound { get; init; }

    /// <summary>What rises from their road, if it is not paved.</summary>
    public Func<Particles>? CreateDust { get; init; }

    /// <summary>The goods that are seen on their way while they unload.</summary>
    public required Func<Particles> CreateSpill { get; init; }

    /// <summary>How much of the road a vehicle takes up.</summary>
    internal static float VehicleLength => Volume.Z * VehicleScale;

    internal SceneObject CreateVehicle()
    {
        var cargo = CreateCargo();
        var body = new SceneObject("Body")
        {
            new BoxCollider { Size = Volume, Centre = new Vector3(0, Volume.Y / 2, 0), IsTrigger = true },

            // Keeps taps from the building behind it.
            new BoxCollider { Size = Volume, Centre = new Vector3(0, Volume.Y / 2, 0) },
        };
        body.Layer = TapLayer;
        var (trail, dust, smog) = (Clouds.WheelDust(), CreateDust?.Invoke(), Clouds.Exhaust());
        var view = new VehicleUpgradedViewPacked
        {
            VehicleType = Fleet.Vehicle,
            CapacityUpgrades = Fleet.Sizes,
            CapacityMultiplier = Fleet.LoadSkill,
            SpeedUpgradeType = Fleet.Speed,
            StaffSpeedSkill = Fleet.SpeedSkill,
            AccelerationDurationType = Fleet.Acceleration,
            Models = Models,
            SpeedUpSound = SpeedUpSound,
            Cargo = cargo,
            Trail = trail,
            Dust = dust,
            SmogParticles = smog,
        };
        var wheels = new SceneObject("Wheels") { trail }.At(RearWheels);

        if (dust != null)
        {
            wheels.Add(dust);
        }

        var vehicle = new SceneObject { view, body, view.Carriage };
        view.Carriage.Add(cargo.Goods.At(CargoPlace));
        view.Carriage.Add(wheels);
        view.Carriage.Add(new SceneObject("Exhaust") { smog }.At(Exhaust));

        if (Fleet.Vehicle == VehicleType.Dumper)
        {
            vehicle.Add(new TippingBed(view));
        }

        vehicle.Tag = VehicleView.VehicleTag;
        return vehicle;
    }
}
