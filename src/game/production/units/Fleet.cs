using Shaftwell.Vehicles;
using static Shaftwell.Production.UpgradeGroups;
using static Shaftwell.Production.UpgradeTypes;
using static Shaftwell.Vehicles.VehicleType;

namespace Shaftwell.Production;

/// <summary>
/// The vehicles of one kind that a warehouse owns. Their number is the level of one unit; the load of each vehicle is
/// the ability of a unit of its own.
/// </summary>
public sealed class Fleet
{
    /// <summary>How many vehicles have a size of their own to upgrade; any further ones carry nothing.</summary>
    public const int SizedVehicles = 5;

    public static readonly Fleet GoldDumpers =
        new(GoldMineWarehouse, Dumper, GoldRefineryDumperAmount, Gold_Dumper_1_Size, GoldWarehouseDumperCapacity);

    public static readonly Fleet GoldLorries =
        new(GoldMineWarehouse, Lorry, ExchangeLorriesAmount, Gold_Lorry_1_Size, GoldWarehouseLorryCapacity);

    public static readonly Fleet DiamondDumpers =
        new(DiamondWarehouse, Dumper, Diamond_DumpersAmount, Diamond_Dumper_1_Size, DiamondWarehouseDumperCapacity);

    public static readonly Fleet DiamondLorries =
        new(DiamondWarehouse, Lorry, Diamond_LorriesAmount, Diamond_Lorry_1_Size, DiamondWarehouseLorryCapacity);

    public static readonly Fleet RubyDrones =
        new(RubyWarehouse, Drone, ruby_drones_amount, ruby_drone_size_1);

    public static readonly Fleet RubyLorries =
        new(RubyWarehouse, Lorry, ruby_lorry_amount, ruby_lorry_size_1);

    public static readonly Fleet EmeraldTankers =
        new(EmeraldWarehouse, Tanker, emerald_tanker_amount, emerald_tanker_size_1);

    public static readonly Fleet EmeraldLorries =
        new(EmeraldWarehouse, Lorry, emerald_lorry_amount, emerald_lorry_size_1);

    /// <summary>Warehouse by warehouse, the vehicles that carry ore before the lorries.</summary>
    public static readonly IReadOnlyList<Fleet> All =
    [
        GoldDumpers, GoldLorries,
        DiamondDumpers, DiamondLorries,
        RubyDrones, RubyLorries,
        EmeraldTankers, EmeraldLorries,
    ];

    private Fleet(
        UpgradeGroups warehouse,
        VehicleType vehicle,
        UpgradeTypes amount,
        UpgradeTypes firstSize,
        UpgradeTypes? sizeSkill = null)
    {
        Warehouse = warehouse;
        Vehicle = vehicle;
        Amount = amount;
        Sizes = [.. Enumerable.Range(0, SizedVehicles).Select(i => firstSize + i)];
        SizeSkill = sizeSkill;
    }

    public UpgradeGroups Warehouse { get; }

    public VehicleType Vehicle { get; }

    /// <summary>The unit whose level is the number of vehicles.</summary>
    public UpgradeTypes Amount { get; }

    /// <summary>The units whose abilities are the loads of the first vehicle, the second, and so on.</summary>
    public IReadOnlyList<UpgradeTypes> Sizes { get; }

    /// <summary>The manager skill that enlarges every vehicle of the fleet, where the size units follow one.</summary>
    public UpgradeTypes? SizeSkill { get; }

    public static IEnumerable<Fleet> Of(UpgradeGroups warehouse) => All.Where(fleet => fleet.Warehouse == warehouse);

    /// <summary>The fleet that a size unit belongs to.</summary>
    public static Fleet? WithSize(UpgradeTypes size) => All.FirstOrDefault(fleet => fleet.Sizes.Contains(size));
}
