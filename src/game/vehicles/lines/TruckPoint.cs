using Shaftwell.Production;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Vehicles;

/// <summary>What happens where a vehicle stops at a building.</summary>
/// <param name="Action">Whether the vehicle takes or brings something.</param>
/// <param name="Goods">What the building calls it.</param>
/// <param name="DurationBalance">The unit of the seconds that it takes.</param>
public sealed record TruckPoint(SupplyAction Action, ResourceTypes Goods, UpgradeTypes DurationBalance)
{
    public static readonly TruckPoint LoadTrolleyTrigger =
        new(SupplyAction.Load, ResourceTypes.RawResource, MiniMineNewTools);

    public static readonly TruckPoint UnloadToFactoryTrigger =
        new(SupplyAction.Unload, ResourceTypes.RawResource, MiniMineTrolleyUnloadSpeed);

    /// <summary>Where a fleet fetches its goods.</summary>
    public static TruckPoint LoadTruckTriggerBase(Haulage haulage) =>
        new(SupplyAction.Load, haulage.LoadType, haulage.Fleet.LoadTime);

    /// <summary>Where it brings them.</summary>
    public static TruckPoint UnloadTruckTriggerBase(Haulage haulage) =>
        new(SupplyAction.Unload, haulage.UnloadType, haulage.Fleet.UnloadTime);
}
