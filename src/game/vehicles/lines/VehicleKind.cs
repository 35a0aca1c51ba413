using Engine.Picture;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Vehicles;

/// <summary>What one sees and hears of the vehicles of a type, whatever line they drive for.</summary>
internal sealed class VehicleKind
{
    private static readonly Vector3 RearWheels = new(0, 0.3f, -2.4f);

    private static readonly Dictionary<VehicleType, VehicleKind> Kinds = new()
    {
        [VehicleType.Dumper] = new()
        {
            CreateCargo = static palette => new VehicleCargo(Cargo.Ore(palette)) { Hold = Dumper.Hold },
            SpeedUpSound = Sounds.DumperSpeedUp,
            CreateDust = Clouds.RoadDust,
            CreateSpill = Clouds.Ore,
            CreateAttendant = static point => new Tipping(point),
        },
        [VehicleType.Lorry] = new()
        {
            CreateCargo = static palette => new VehicleCargo(Cargo.BarPieces(palette), CargoVisual.Multiple) { Hold = Lorry.Hold },
            SpeedUpSound = Sounds.LorrySpeedUp,
            CreateSpill = Clouds.Bars,
        },
        [VehicleType.Drone] = new()
        {
            Middle = new Vector3(0, -0.6f, 0),
            Width = 5.4f,
            BarHeight = 4,
            CreateCargo = static palette => new VehicleCargo(Cargo.Basket(palette)) { Hold = Drone.Hold },
            SpeedUpSound = Sounds.DroneSpeedUp,
            CreateTrail = Clouds.Slipstream,
            TrailPlace = new Vector3(0, 0, -2),
            HasExhaust = false,
            CreateAttendant = static point => new DeckLanding(point),
        },
        [VehicleType.Tanker] = new()
        {
            CreateCargo = static palette => new VehicleCargo(Cargo.Liquid(palette), CargoVisual.Liquid) { Hold = Tanker.Hold },
            SpeedUpSound = Sounds.TankerSpeedUp,
            CreateDust = Clouds.RoadDust,
        },
    };

    /// <summary>The middle of what one can hit of it.</summary>
    public Vector3 Middle { get; private init; } = new(0, 1.5f, 0);

    /// <summary>With all that the player can add to it: in a bend, the next one would touch that.</summary>
    public float Width { get; private init; } = 3.4f;

    /// <summary>How high over its way the bar hovers that shows a transfer.</summary>
    public float BarHeight { get; private init; } = 7;

    public required Func<Palette, VehicleCargo> CreateCargo { get; init; }

    /// <summary>How it answers a tap.</summary>
    public required SoundProfile SpeedUpSound { get; init; }

    /// <summary>What is seen behind it while it hurries.</summary>
    public Func<Particles> CreateTrail { get; private init; } = Clouds.WheelDust;

    public Vector3 TrailPlace { get; private init; } = RearWheels;

    /// <summary>What rises from its road, if that is not paved.</summary>
    public Func<Palette, Particles>? CreateDust { get; private init; }

    public bool HasExhaust { get; private init; } = true;

    /// <summary>The goods that are seen on their way over the vehicle's side while it is unloaded.</summary>
    public Func<Palette, Particles>? CreateSpill { get; private init; }

    /// <summary>Moves it, or a part of it, while it is held at a point.</summary>
    public Func<SupplyTriggerBase, Component>? CreateAttendant { get; private init; }

    public static VehicleKind Of(VehicleType vehicle) => Kinds[vehicle];
}
