namespace Shaftwell.Production;

/// <summary>Knows what each warehouse sells, and tells the tier window.</summary>
public sealed class WarehouseUpgradesManager : View
{
    private WarehouseUpgrades? shown;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>The tier window lists these slots.</summary>
    public Event<IReadOnlyDictionary<VehicleType, List<WarehouseUpgradeSlot>>> OnFullRefresh { get; } = new();

    /// <summary>Made when somebody first asks: by then the game has started.</summary>
    private Dictionary<UpgradeGroups, WarehouseUpgrades> UpgradesByGroups => field ??= Line.All
        .Select(line => new WarehouseUpgrades(line.Warehouse.Group, EnvironmentModel))
        .ToDictionary(static upgrades => upgrades.UpgradeGroup);

    /// <summary>Chooses the warehouse that the tier window shows.</summary>
    public void OnUpgradeColliderNotifierClick(UpgradeGroups upgradeGroup)
    {
        shown = UpgradesByGroups[upgradeGroup];
        RefreshUi();
    }

    public void RefreshUi()
    {
        if (shown != null)
        {
            OnFullRefresh.Raise(shown.ByVehicleType);
        }
    }
}
