/*
 * Builds in its constructor the slots that one warehouse offers, a list for each fleet of the
 * building, under the fleet's vehicle type. The slots refer to units of the EnvironmentModel, so
 * those must exist there beforehand.
 */
namespace Shaftwell.Production;

/// <summary>Everything that one warehouse sells.</summary>
public sealed class WarehouseUpgrades
{
    private readonly OrderedDictionary<VehicleType, List<WarehouseUpgradeSlot>> slotsByVehicle = [];

    public WarehouseUpgrades(UpgradeGroups upgradeGroup, EnvironmentModel units)
    {
        UpgradeGroup = upgradeGroup;

        foreach (var fleet in Building.Of(upgradeGroup).Fleets)
        {
            InitializeSlotsByCars(fleet, units);
        }
    }

    public UpgradeGroups UpgradeGroup { get; }

    /// <summary>The slots of each fleet, those that carry ore before the lorries; the first vehicle first.</summary>
    public IReadOnlyDictionary<VehicleType, List<WarehouseUpgradeSlot>> ByVehicleType => slotsByVehicle;

    /// <summary>
    /// Stops at a missing unit by name, before a slot tries to subscribe to its updates.
    /// </summary>
    private static UnitModel UnitOf(UpgradeTypes type, EnvironmentModel units) =>
        units.GetUnitModel(type) ?? throw new InvalidOperationException($"No unit for a warehouse to sell: {type}.");

    /// <summary>
    /// A fleet's slots share the Amount unit, but each has its own size unit. At Amount level 1,
    /// slot 0 is bought and slot 1 is next.
    /// </summary>
    private void InitializeSlotsByCars(Fleet fleet, EnvironmentModel units) => slotsByVehicle[fleet.Vehicle] =
    [
        .. fleet.Sizes.Select((size, i) => new WarehouseUpgradeSlot(
            i,
            fleet.Warehouse.Group,
            fleet.Vehicle,
            UnitOf(fleet.Amount, units),
            UnitOf(size, units))),
    ];
}
