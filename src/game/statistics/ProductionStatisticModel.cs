using Shaftwell.Production;
using Wicker.Models;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Statistics;

/// <summary>Answers every question about the buildings that the statistics and the alerts ask.</summary>
public sealed class ProductionStatisticModel(
    TiersModel tiersModel,
    EnvironmentModel environmentModel,
    SoftCurrencyIncomeModel softCurrencyIncomeModel,
    GameFlowModel gameFlowModel,
    Assortment assortment)
    : Model
{
    /// <summary>The last known income of each line; the whole site is <see cref="BuildingsGroups.None"/>.</summary>
    private readonly Dictionary<BuildingsGroups, double> incomes = [];

    /// <summary>Some unit changed.</summary>
    public Event UpdateBuildingAbility { get; } = new();

    /// <summary>A line earns another amount, or, for <see cref="BuildingsGroups.None"/>, the whole site.</summary>
    public Event<BuildingsGroups> ChangedProdLineIncome { get; } = new();

    [PostConstruct]
    public void PostConstruct()
    {
        environmentModel.Update.Add(_ => UpdateBuildingAbility.Raise());
        softCurrencyIncomeModel.UpdateIncome.Add(UpdateProdLineIncome);
        softCurrencyIncomeModel.Update.Add(UpdateGeneralIncome);

        foreach (var line in Line.All.Select(line => line.Group).Append(BuildingsGroups.None))
        {
            SetCurrentIncome(line, softCurrencyIncomeModel.GetProdLineIncome(line));
        }
    }

    /// <summary>Coins per minute of a line, or of the whole site for everything else.</summary>
    public double GetCurrentIncome(BuildingsGroups line) =>
        incomes.TryGetValue(line, out var income) ? income : incomes[BuildingsGroups.None];

    /// <summary>Coins per minute that come in beside those of the lines, such as interest. The player finds them all at the exchange.</summary>
    public double IncomeOfExchange => softCurrencyIncomeModel.ExtraPerMinute;

    /// <summary>Whether no line earns more. While only the gold line is open there is no best one.</summary>
    public bool TopProdLineIncome(BuildingsGroups line) =>
        Line.All.Any(other => other.Mine.IsBoughtOnce && IsUnlocked(other.Mine.Group))
        && Line.All.All(other => GetCurrentIncome(line) >= incomes[other.Group]);

    public FactoryStatisticData UpdateFactoryStats(UpgradeGroups building) => Describe(Building.Of(building)) with
    {
        Tier = GetTier(building),
        TierProgress = GetTierProgress(building),
    };

    /// <summary>A warehouse has half a tier for each vehicle; the others have bought theirs.</summary>
    public int GetTier(UpgradeGroups group) =>
        IsWarehouse(group)
            ? environmentModel.GetWarehouseTier(group)
            : tiersModel.GetTierLevel(group);

    /// <summary>How much of the current tier is bought, from 0 to 1.</summary>
    public float GetTierProgress(UpgradeGroups group) =>
        IsWarehouse(group)
            ? (float)GetWarehouseUpgradeProgress(group) / GetWarehouseUpgradeTotal(group)
            : environmentModel.GetTierProgress(group, GetTier(group));

    /// <summary>Whether the building has nothing left to buy for now.</summary>
    public bool IsMaxedUpgrade(UpgradeGroups group) =>
        IsWarehouse(group)
            ? GetWarehouseUpgradeProgress(group) >= GetWarehouseUpgradeTotal(group)
            : !environmentModel.HasMoreInTier(group, GetTier(group)) && !assortment.AllowsNextTier(Building.Of(group));

    public bool IsWarehouse(UpgradeGroups group) => Building.Of(group).IsWarehouse;

    /// <summary>The levels of all vehicle sizes of a warehouse together.</summary>
    public int GetWarehouseUpgradeProgress(UpgradeGroups warehouse) => SizesOf(warehouse).Sum(GetLevel);

    public int GetWarehouseUpgradeTotal(UpgradeGroups warehouse) => SizesOf(warehouse).Sum(GetMaxLevel);

    /// <summary>The line of a building. The exchange, which belongs to none, counts as one.</summary>
    public BuildingsGroups GetBuildingGroup(UpgradeGroups group) =>
        group == UpgradeGroups.Exchange
            ? BuildingsGroups.ExchangeGroup
            : Building.Of(group).Line?.Group ?? BuildingsGroups.None;

    /// <summary>Whether a mine that has to be bought is open.</summary>
    public bool IsUnlocked(UpgradeGroups group) =>
        gameFlowModel.GetBuilding(group) is { State: ItemState.AVAILABLE };

    public bool IsUnlockedGroup(BuildingsGroups line) => Line.Of(line) is { Mine: var mine } && gameFlowModel.IsOwned(mine);

    /// <summary>The rank at which a mine can be bought, 0 for what is open from the start.</summary>
    public int UnlockPrestigeLevel(UpgradeGroups group) =>
        gameFlowModel.GetBuilding(group)?.TutorialLevelCondition ?? 0;

    public int GetTotalVehicleAmount() =>
        Line.All.Sum(line => environmentModel.CountVehicles(line.Warehouse.Group)) + CountTrolleys();

    public double GetAbility(UpgradeTypes type) =>
        environmentModel.TryGetUnitModel(type, out var unit) ? unit.Ability : 0;

    public int GetLevel(UpgradeTypes type) => environmentModel.TryGetUnitModel(type, out var unit) ? unit.Level : 0;

    public int GetMaxLevel(UpgradeTypes type) =>
        environmentModel.TryGetUnitModel(type, out var unit) ? unit.MaxLevel : 0;

    private static IEnumerable<UpgradeTypes> SizesOf(UpgradeGroups warehouse) =>
        Building.Of(warehouse).Fleets.SelectMany(fleet => fleet.Sizes);

    private void UpdateGeneralIncome(string change) => UpdateProdLineIncome(BuildingsGroups.None);

    private void UpdateProdLineIncome(BuildingsGroups line)
    {
        var income = softCurrencyIncomeModel.GetProdLineIncome(line);

        if (income != incomes[line])
        {
            SetCurrentIncome(line, income);
            ChangedProdLineIncome.Raise(line);
        }
    }

    private void SetCurrentIncome(BuildingsGroups line, double value) => incomes[line] = value;

    private BuildingModel? FindOffer(UpgradeGroups mine) =>
        gameFlowModel.GetBuilding(mine) is { Bought: false } offer && offer.ValidLevel() ? offer : null;

    private int CountTrolleys() => (int)GetAbility(MiniMineTrolleyAmount);

    private FactoryStatisticData Describe(Building building)
    {
        if (building.Line == null)
        {
            return new FactoryStatisticData();
        }

        var data = new FactoryStatisticData
        {
            FactoryType = building.Group,
            IsUnlocked = gameFlowModel.IsOwned(building),
            UnlockPrestigeLevel = building.BoughtWith is { } mine ? UnlockPrestigeLevel(mine.Group) : 0,
            MineForSale = building.BoughtWith is { } offered ? FindOffer(offered.Group) : null,
        };

        return building.IsWarehouse
            ? data with
            {
                VehicleAmount = environmentModel.CountVehicles(building.Group),
                DumpersCapacity = GetAvgVehicleCapacity(building.Line.OreVehicles),
                LorriesCapacity = GetAvgVehicleCapacity(building.Line.Lorries),
            }
            : data with
            {
                ProductionSpeed = GetAbility(building.Speed),
                Capacity = GetAbility(building.Capacity),
                LoadingTime = GetAbility(building.Loading),
                UnloadingTime = GetAbility(building.Unloading),
                VehicleAmount = building == building.Line.MiniMine ? CountTrolleys() : 0,
            };
    }

    private double GetAvgVehicleCapacity(Fleet fleet)
    {
        var vehicles = GetLevel(fleet.Amount);
        return vehicles == 0 ? 0 : environmentModel.GetTotalVehicleCapacity(fleet, vehicles) / vehicles;
    }
}
