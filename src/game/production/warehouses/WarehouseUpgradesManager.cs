using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Tells the tier window what a warehouse sells, and the signs over the warehouses when to light.</summary>
public sealed class WarehouseUpgradesManager : StartedView
{
    private readonly Dictionary<UpgradeGroups, WarehouseUpgrades> upgradesByGroups = [];
    private WarehouseUpgrades? shown;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The tier window lists these slots.</summary>
    public Event<IReadOnlyDictionary<VehicleType, List<WarehouseUpgradeSlot>>> OnFullRefresh { get; } = new();

    /// <summary>Says of a warehouse whether anything there can be bought.</summary>
    public Event<UpgradeGroups, bool> OnAvailability { get; } = new();

    /// <summary>Chooses the warehouse that the tier window shows.</summary>
    public void OnUpgradeColliderNotifierClick(UpgradeGroups upgradeGroup)
    {
        shown = upgradesByGroups[upgradeGroup];
        RefreshUi();
    }

    public void RefreshUi()
    {
        if (shown != null)
        {
            OnFullRefresh.Raise(shown.ByVehicleType);
        }
    }

    /// <summary>Says it of each.</summary>
    public void RefreshUpgradeAvailableIndicators()
    {
        foreach (var (warehouse, upgrades) in upgradesByGroups)
        {
            OnAvailability.Raise(warehouse, upgrades.CanBuy);
        }
    }

    protected override void InitHandler()
    {
        foreach (var line in Line.All)
        {
            var warehouse = line.Warehouse.Group;
            upgradesByGroups[warehouse] = new WarehouseUpgrades(warehouse, EnvironmentModel);
        }

        RefreshUpgradeAvailableIndicators();
    }
}
