using Contexts.Injection;
using Engine.Events;
using Shaftwell.Progression;
using Wicker.Models;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Production;

/// <summary>Answers every question about the buildings that the statistics and the alerts ask.</summary>
public sealed class ProductionStatisticModel : Model
{
    private const double SmallestChange = 1e-16;

    private static readonly BuildingsGroups[] Lines =
    [
        BuildingsGroups.GoldGroup,
        BuildingsGroups.DiamondGroup,
        BuildingsGroups.RubyGroup,
        BuildingsGroups.EmeraldGroup,
    ];

    private static readonly Dictionary<UpgradeGroups, BuildingUnits> Buildings = new()
    {
        [UpgradeGroups.GoldMine] = new(GoldMineExcavatorBw, GoldMineLargeMine) { Loading = GoldMineExcavator },
        [UpgradeGroups.GoldRefinery] = new(GoldRefineryGoldBar, GoldRefineryFactoryExpantion)
        {
            Unloading = GoldRefineryDumpersUnloadSpeed,
        },
        [UpgradeGroups.MiniMine] = new(MiniMineNewMiners, MiniMineLargeMine),
        [UpgradeGroups.DiamondMine] = new(Diamond_Mine_OreProductionPerMinute, Diamond_Mine_Capacity)
        {
            Loading = Diamond_Mine_ExcavatorLoadDurationSec,
        },
        [UpgradeGroups.DiamondRefinery] = new(Diamond_Refinery_DiamondsProductionSpeed, Diamond_FactoryOreCapacity)
        {
            Unloading = Diamond_Dumpers_UnloadSpeed,
        },
        [UpgradeGroups.RubyMine] = new(ruby_mining_speed, ruby_mine_capacity) { Loading = ruby_drones_loading_speed },
        [UpgradeGroups.RubyRefinery] = new(ruby_refinery_speed, ruby_refinery_capacity)
        {
            Unloading = ruby_drones_unloading_speed,
        },
        [UpgradeGroups.EmeraldMine] = new(emerald_excavator_mining_speed, emerald_mine_capacity)
        {
            Loading = emerald_tanker_loading_speed,
        },
        [UpgradeGroups.EmeraldRefinery] = new(emerald_refinery_production_speed, emerald_refinery_capacity)
        {
            Unloading = emerald_tanker_unloading,
        },
    };

    /// <summary>The last known income of each line; the whole site is <see cref="BuildingsGroups.None"/>.</summary>
    private readonly Dictionary<BuildingsGroups, double> incomes = [];

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel SoftCurrencyIncomeModel { get; set; } = null!;

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public TierHardlockModel TierHardlockModel { get; set; } = null!;

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    /// <summary>Some unit changed.</summary>
    public Event UpdateBuildingAbility { get; } = new();

    /// <summary>A line earns another amount, or, for <see cref="BuildingsGroups.None"/>, the whole site.</summary>
    public Event<BuildingsGroups> ChangedProdLineIncome { get; } = new();

    [PostConstruct]
    public void PostConstruct()
    {
        EnvironmentModel.Update.Add(_ => UpdateBuildingAbility.Raise());
        SoftCurrencyIncomeModel.UpdateIncome.Add(UpdateProdLineIncome);
        SoftCurrencyIncomeModel.Update.Add(UpdateGeneralIncome);

        foreach (var line in Lines.Append(BuildingsGroups.None))
        {
            incomes[line] = SoftCurrencyIncomeModel.GetProdLineIncome(line);
        }
    }

    /// <summary>Coins per minute of a line, or of the whole site for everything else.</summary>
    public double GetCurrentIncome(BuildingsGroups line) =>
        incomes.TryGetValue(line, out var income) ? income : incomes[BuildingsGroups.None];

    /// <summary>Whether no line earns more. While only the gold line is open there is no best one.</summary>
    public bool TopProdLineIncome(BuildingsGroups line) =>
        Lines.Any(other => other != BuildingsGroups.GoldGroup && IsUnlockedGroup(other))
        && Lines.All(other => GetCurrentIncome(line) >= incomes[other]);

    public FactoryStatisticData UpdateFactoryStats(UpgradeGroups building) => Describe(building) with
    {
        Tier = GetTier(building),
        TierProgress = GetTierProgress(building),
    };

    /// <summary>A warehouse has half a tier for each vehicle; the others have bought theirs.</summary>
    public int GetTier(UpgradeGroups group) =>
        IsWarehouse(group)
            ? Fleet.Of(group).Sum(fleet => GetLevel(fleet.Amount)) / 2
            : TiersModel.GetTierLevel(group);

    /// <summary>How much of the current tier is bought, from 0 to 1.</summary>
    public float GetTierProgress(UpgradeGroups group)
    {
        if (IsWarehouse(group))
        {
            return (float)GetWarehouseUpgradeProgress(group) / GetWarehouseUpgradeTotal(group);
        }

        var tier = TiersModel.GetTierLevel(group);
        return tier < 1
            ? 0
            : EnvironmentModel.GetUnitModelsByTier(group, tier, false)
                .Select(unit => unit.Progress(tier))
                .DefaultIfEmpty()
                .Average();
    }

    /// <summary>Whether the building has nothing left to buy for now.</summary>
    public bool IsMaxedUpgrade(UpgradeGroups group)
    {
        if (IsWarehouse(group))
        {
            return GetWarehouseUpgradeProgress(group) >= GetWarehouseUpgradeTotal(group);
        }

        var tier = GetTier(group);

        // Buildings ask this all the time, so it must not leave garbage behind.
        foreach (var unit in EnvironmentModel.Units)
        {
            if (unit.Group == group
                && (unit.State.Tier == tier || unit.IsTierFinished(tier - 1))
                && !unit.IsTierFinished(tier))
            {
                return false;
            }
        }

        return TiersModel.IsMaxTier(group)
            || !TierHardlockModel.TryGetNextTier(group, tier - 1)
            || PlayerModel.Level < TierHardlockModel.GetNextTierRank(group, tier);
    }

    public bool IsWarehouse(UpgradeGroups group) =>
        group is UpgradeGroups.GoldMineWarehouse or UpgradeGroups.DiamondWarehouse
            or UpgradeGroups.RubyWarehouse or UpgradeGroups.EmeraldWarehouse;

    /// <summary>The levels of all vehicle sizes of a warehouse together.</summary>
    public int GetWarehouseUpgradeProgress(UpgradeGroups warehouse) => SizesOf(warehouse).Sum(GetLevel);

    public int GetWarehouseUpgradeTotal(UpgradeGroups warehouse) => SizesOf(warehouse).Sum(GetMaxLevel);

    public BuildingsGroups GetBuildingGroup(UpgradeGroups group) => group switch
    {
        UpgradeGroups.GoldRefinery or UpgradeGroups.GoldMine or UpgradeGroups.MiniMine
            or UpgradeGroups.GoldMineWarehouse => BuildingsGroups.GoldGroup,
        UpgradeGroups.Exchange => BuildingsGroups.ExchangeGroup,
        UpgradeGroups.DiamondMine or UpgradeGroups.DiamondRefinery or UpgradeGroups.DiamondWarehouse =>
            BuildingsGroups.DiamondGroup,
        UpgradeGroups.RubyMine or UpgradeGroups.RubyRefinery or UpgradeGroups.RubyWarehouse =>
            BuildingsGroups.RubyGroup,
        UpgradeGroups.EmeraldMine or UpgradeGroups.EmeraldRefinery or UpgradeGroups.EmeraldWarehouse =>
            BuildingsGroups.EmeraldGroup,
        _ => BuildingsGroups.None,
    };

    /// <summary>The mine that has to be bought for a building to be there; most of the gold line needs none.</summary>
    public UpgradeGroups? MineOf(UpgradeGroups building) => GetBuildingGroup(building) switch
    {
        BuildingsGroups.DiamondGroup => UpgradeGroups.DiamondMine,
        BuildingsGroups.RubyGroup => UpgradeGroups.RubyMine,
        BuildingsGroups.EmeraldGroup => UpgradeGroups.EmeraldMine,
        _ => building == UpgradeGroups.MiniMine ? building : null,
    };

    /// <summary>Whether a mine that has to be bought is open.</summary>
    public bool IsUnlocked(UpgradeGroups group) =>
        GameFlowModel.GetBuilding(group) is { State: ItemState.AVAILABLE };

    public bool IsUnlockedGroup(BuildingsGroups line) => line switch
    {
        BuildingsGroups.GoldGroup => true,
        BuildingsGroups.DiamondGroup => IsUnlocked(UpgradeGroups.DiamondMine),
        BuildingsGroups.RubyGroup => IsUnlocked(UpgradeGroups.RubyMine),
        BuildingsGroups.EmeraldGroup => IsUnlocked(UpgradeGroups.EmeraldMine),
        _ => false,
    };

    /// <summary>The rank at which a mine can be bought, 0 for what is open from the start.</summary>
    public int UnlockPrestigeLevel(UpgradeGroups group) =>
        GameFlowModel.GetBuilding(group)?.TutorialLevelCondition ?? 0;

    public int GetTotalVehicleAmount() => Fleet.All.Sum(fleet => GetLevel(fleet.Amount)) + CountTrolleys();

    public double GetAbility(UpgradeTypes type) =>
        EnvironmentModel.TryGetUnitModel(type, out var unit) ? unit.Ability : 0;

    public int GetLevel(UpgradeTypes type) => EnvironmentModel.TryGetUnitModel(type, out var unit) ? unit.Level : 0;

    public int GetMaxLevel(UpgradeTypes type) =>
        EnvironmentModel.TryGetUnitModel(type, out var unit) ? unit.MaxLevel : 0;

    private static IEnumerable<UpgradeTypes> SizesOf(UpgradeGroups warehouse) =>
        Fleet.Of(warehouse).SelectMany(fleet => fleet.Sizes);

    private void UpdateGeneralIncome(string change)
    {
        if (SoftCurrencyIncomeModel.IncomePerMinute != incomes[BuildingsGroups.None])
        {
            TakeIncome(BuildingsGroups.None);
        }
    }

    private void UpdateProdLineIncome(BuildingsGroups line)
    {
        if (Math.Abs(SoftCurrencyIncomeModel.GetProdLineIncome(line) - incomes[line]) > SmallestChange)
        {
            TakeIncome(line);
        }
    }

    private void TakeIncome(BuildingsGroups line)
    {
        incomes[line] = SoftCurrencyIncomeModel.GetProdLineIncome(line);
        ChangedProdLineIncome.Raise(line);
    }

    private int CountTrolleys() => (int)GetAbility(MiniMineTrolleyAmount);

    private FactoryStatisticData Describe(UpgradeGroups building)
    {
        var mine = MineOf(building);
        var data = new FactoryStatisticData
        {
            FactoryType = building,
            IsUnlocked = mine == null || IsUnlocked(mine.Value),
            UnlockPrestigeLevel = mine == null ? 0 : UnlockPrestigeLevel(mine.Value),
        };

        if (IsWarehouse(building))
        {
            return DescribeVehicles(building, data);
        }

        if (!Buildings.TryGetValue(building, out var units))
        {
            return new FactoryStatisticData();
        }

        return data with
        {
            ProductionSpeed = GetAbility(units.Speed),
            Capacity = GetAbility(units.Capacity),
            LoadingTime = units.Loading is { } loading ? GetAbility(loading) : 0,
            UnloadingTime = units.Unloading is { } unloading ? GetAbility(unloading) : 0,
            VehicleAmount = building == UpgradeGroups.MiniMine ? CountTrolleys() : 0,
        };
    }

    private FactoryStatisticData DescribeVehicles(UpgradeGroups warehouse, FactoryStatisticData data)
    {
        Fleet[] fleets = [.. Fleet.Of(warehouse)];

        return data with
        {
            VehicleAmount = fleets.Sum(fleet => GetLevel(fleet.Amount)),
            DumpersCapacity = GetAverageCapacity(fleets[0]),
            LorriesCapacity = GetAverageCapacity(fleets[1]),
        };
    }

    private double GetAverageCapacity(Fleet fleet)
    {
        var vehicles = GetLevel(fleet.Amount);
        return vehicles == 0 ? 0 : EnvironmentModel.GetTotalCapacity(fleet, vehicles) / vehicles;
    }

    /// <summary>The units whose abilities the statistics show of a mine or a refinery.</summary>
    private sealed record BuildingUnits(UpgradeTypes Speed, UpgradeTypes Capacity)
    {
        public UpgradeTypes? Loading { get; init; }

        public UpgradeTypes? Unloading { get; init; }
    }
}
