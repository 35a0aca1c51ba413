namespace Shaftwell.Production;

/// <summary>Everything that one warehouse sells.</summary>
public sealed class WarehouseUpgrades
{
    public WarehouseUpgrades(UpgradeGroups upgradeGroup, EnvironmentModel units)
    {
        UpgradeGroup = upgradeGroup;
        ByVehicleType = new OrderedDictionary<VehicleType, List<WarehouseUpgradeSlot>>(
            Building.Of(upgradeGroup).Fleets.Select(fleet => KeyValuePair.Create(fleet.Vehicle, SlotsOf(fleet, units))));
    }

    public UpgradeGroups UpgradeGroup { get; }

    /// <summary>The slots of each kind of vehicle, the first vehicle first.</summary>
    public IReadOnlyDictionary<VehicleType, List<WarehouseUpgradeSlot>> ByVehicleType { get; }

    /// <summary>Whether the player could buy anything here just now.</summary>
    public bool CanBuy => ByVehicleType.Values.Any(slots => slots.Exists(slot => slot.CanBuy));

    private static List<WarehouseUpgradeSlot> SlotsOf(Fleet fleet, EnvironmentModel units) =>
    [
        .. fleet.Sizes.Select((size, i) => new WarehouseUpgradeSlot(
            i,
            fleet.Warehouse.Group,
            fleet.Vehicle,
            UnitOf(fleet.Amount, units),
            UnitOf(size, units))),
    ];

    private static UnitModel UnitOf(UpgradeTypes type, EnvironmentModel units) =>
        units.GetUnitModel(type) ?? throw new InvalidOperationException($"No unit for a warehouse to sell: {type}.");
}
