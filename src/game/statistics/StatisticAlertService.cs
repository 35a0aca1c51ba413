using Shaftwell.Production;
using Shaftwell.Vehicles;
using Wicker.Services;

namespace Shaftwell.Statistics;

/// <summary>
/// Finds what holds up a production line: buildings that stay full, and loading places that every vehicle leaves full.
/// An alert stays until the player buys an upgrade that helps, or leaves the site behind.
/// </summary>
public sealed class StatisticAlertService(
    PrestigeSwitchedSignal prestigeSwitchedSignal,
    BuildingFullSignal buildingFullSignal,
    TransportFullSignal transportFullSignal,
    CoroutineProvider coroutineProvider,
    ProductionStatisticModel productionStatisticModel)
    : IStatisticAlertServiceTools
{
    private static readonly UpgradeGroups[] AllGroups = Enum.GetValues<UpgradeGroups>();

    private readonly Dictionary<UpgradeGroups, FormulaOne> buildings = [];

    /// <summary>By the group that loaded the vehicles, not by the warehouse that owns them.</summary>
    private readonly Dictionary<UpgradeGroups, FormulaThree> loadingPlaces = [];

    public Event<UpgradeGroups> Alert { get; } = new();

    public Event<UpgradeGroups> AlertDisappear { get; } = new();

    /// <summary>All that hold up their lines now.</summary>
    private IEnumerable<UpgradeGroups> Alerts =>
    [
        .. buildings.Where(static building => building.Value.IsAlert).Select(static building => building.Key),
        .. loadingPlaces.Where(static place => place.Value.IsAlert).Select(place => GetTransportLinkedWarehouse(place.Key)),
    ];

    [PostConstruct]
    public void PostConstruct()
    {
        buildingFullSignal.Add(UpdateBuildingFillStatus);
        transportFullSignal.Add(UpdateTransportFillStatus);
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(UpdateBuildingProgress);
        prestigeSwitchedSignal.Add(() => Array.ForEach(AllGroups, Answer));
    }

    /// <summary>Whether a building needs an upgrade, or a warehouse more or bigger vehicles.</summary>
    public bool CheckFillAlert(UpgradeGroups group) => Alerts.Contains(group);

    /// <summary>Whether anything of a production line needs an upgrade.</summary>
    public bool CheckFillAlert(BuildingsGroups line) =>
        Alerts.Any(group => productionStatisticModel.GetBuildingGroup(group) == line);

    /// <summary>Whether anything on the site needs an upgrade.</summary>
    public bool CheckFillAlert() => Alerts.Any();

    /// <summary>The warehouse whose vehicles load at a building; a building that has none stands for itself.</summary>
    public UpgradeGroups GetTransportLinkedWarehouse(UpgradeGroups group) =>
        Building.Of(group) is { Line: { } line } building && line.Chain.Contains(building)
            ? line.Warehouse.Group
            : group;

    public void UpdateBuildingFillStatus(bool full, UpgradeGroups group)
    {
        // What has nothing left to buy cannot be helped.
        if (productionStatisticModel.IsMaxedUpgrade(group))
        {
            return;
        }

        if (!buildings.TryGetValue(group, out var building))
        {
            buildings[group] = building = new FormulaOne();
        }

        if (!full)
        {
            building.Partial();
            return;
        }

        var hasJustFilled = building.Entire();

        if (building.IsAlert)
        {
            Alert.Raise(group);
        }
        else if (hasJustFilled)
        {
            coroutineProvider.StartCoroutine(WaitForAlertByFormulaOne(building, group));
        }
    }

    public void UpdateTransportFillStatus(bool full, UpgradeGroups group)
    {
        var warehouse = GetTransportLinkedWarehouse(group);

        if (!productionStatisticModel.IsWarehouse(warehouse) || productionStatisticModel.IsMaxedUpgrade(warehouse))
        {
            return;
        }

        if (!loadingPlaces.TryGetValue(group, out var place))
        {
            loadingPlaces[group] = place = new FormulaThree();
        }

        if (!full)
        {
            place.Partial();
            return;
        }

        place.Entire();

        if (place.IsAlert)
        {
            Alert.Raise(warehouse);
        }
    }

    /// <summary>A unit was bought: whatever it may help counts as answered.</summary>
    public void UpdateBuildingProgress(UnitModel model) => Answer(model.Group);

    private void Answer(UpgradeGroups group)
    {
        var building = buildings.GetValueOrDefault(group);
        var places = loadingPlaces.Where(place => GetTransportLinkedWarehouse(place.Key) == group).ToList();
        building?.Reset();
        places.ForEach(static place => place.Value.Reset());

        if (building != null || places.Count > 0)
        {
            AlertDisappear.Raise(group);
        }
    }

    // Some buildings report rarely: without a look at the right time their alert would come late.
    private IEnumerator<Wait> WaitForAlertByFormulaOne(FormulaOne building, UpgradeGroups group)
    {
        yield return Wait.Seconds(FormulaOne.TimeStillEntire);
        yield return Wait.NextFrame;

        if (building.IsAlert)
        {
            Alert.Raise(group);
        }
    }
}
