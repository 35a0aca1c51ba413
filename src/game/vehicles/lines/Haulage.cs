using System.Numerics;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Vehicles;

/// <summary>All that tells one fleet from the others: its road, its goods and the units that it follows.</summary>
public sealed class Haulage
{
    public static readonly Haulage GoldOre = new()
    {
        Fleet = Fleet.GoldDumpers,
        Route = Routes.GoldDumper,
        SpeedUnit = GoldRefineryDumpersMovingSpeed,
        AccelerationUnit = DumperAccelerationDuration,
        LoadTimeUnit = GoldMineExcavator,
        UnloadTimeUnit = GoldRefineryDumpersUnloadSpeed,
        LoadType = ResourceTypes.RawResource,
        UnloadType = ResourceTypes.RawResource,
        ModelCount = Dumper.Levels,
        CreateModel = static level => new Dumper(Palette.Gold, level),
        CreateCargo = static () => new VehicleCargo(Cargo.Ore(Palette.Gold)) { Grows = true },
        CargoPlace = Dumper.CargoPlace,
        SpeedUpSound = Sounds.DumperSpeedUp,
    };

    public static readonly Haulage GoldBars = new()
    {
        Fleet = Fleet.GoldLorries,
        Route = Routes.GoldLorry,
        SpeedUnit = ExchangeLorriesMoveSpeed,
        AccelerationUnit = GoldLorryAccelerationDuration,
        LoadTimeUnit = GoldMine_Exchange_UnloadingManagement,
        UnloadTimeUnit = GoldMine_Exchange_LoadingOptimization,
        LoadType = ResourceTypes.RefinedResource,
        UnloadType = ResourceTypes.Gold,
        ModelCount = Lorry.Levels,
        CreateModel = static level => new Lorry(Palette.Gold, level),
        CreateCargo = static () => new VehicleCargo(Cargo.BarPieces(Palette.Gold)) { ShowsPieces = true },
        CargoPlace = Lorry.CargoPlace,
        SpeedUpSound = Sounds.LorrySpeedUp,
    };

    /// <summary>The vehicles that the player buys.</summary>
    public required Fleet Fleet { get; init; }

    /// <summary>The road that they drive.</summary>
    public required Route Route { get; init; }

    public required UpgradeTypes SpeedUnit { get; init; }

    /// <summary>How long they hurry after a tap.</summary>
    public required UpgradeTypes AccelerationUnit { get; init; }

    public required UpgradeTypes LoadTimeUnit { get; init; }

    public required UpgradeTypes UnloadTimeUnit { get; init; }

    /// <summary>What the first building calls the goods.</summary>
    public required ResourceTypes LoadType { get; init; }

    /// <summary>What the second building calls them.</summary>
    public required ResourceTypes UnloadType { get; init; }

    /// <summary>How many visual levels there are.</summary>
    public required int ModelCount { get; init; }

    public required Func<int, SceneObject> CreateModel { get; init; }

    public required Func<VehicleCargo> CreateCargo { get; init; }

    /// <summary>Where the goods lie on every model.</summary>
    public required Vector3 CargoPlace { get; init; }

    /// <summary>How they answer a tap.</summary>
    public required SoundProfile SpeedUpSound { get; init; }
}
