using System.Text.Json.Serialization;
using Contexts.Injection;
using Engine;
using Engine.Events;
using Engine.Log;
using Engine.Scene;
using Shaftwell.Core;
using Wicker.Tools;

namespace Shaftwell.Production;

/// <summary>
/// The gold refinery. Dumpers bring ore to it, its belt and foundry make gold bars of the ore, and lorries fetch those.
/// </summary>
public sealed class FactoryStats : SaveableStats, IOreStore, IBaseStats, IUpdate
{
    private const UpgradeGroups WarehouseGroup = UpgradeGroups.GoldMineWarehouse;
    private const int FramesPerReport = 10;

    private SaveData saveData = new();
    private UnitModel? speedUnit;
    private UnitModel? capacityUnit;

    /// <summary>The gold mine, which knows how much ore a bar takes.</summary>
    public required MineStats MineStats { get; init; }

    public required Foundry Foundry { get; init; }

    public Conveyor Conveyor => Foundry.Conveyor;

    [Inject]
    public BuildingResourceSignal BuildingResourceSignal { get; set; } = null!;

    [Inject]
    public BuildingFullSignal BuildingFullSignal { get; set; } = null!;

    [Inject]
    public IStatisticAlertServiceTools AlertService { get; set; } = null!;

    /// <summary>The stock of ore changed.</summary>
    public Event RawResourceChangedEvent { get; } = new();

    /// <summary>New gold bars are there.</summary>
    public Event GoldBarsAddedAction { get; } = new();

    /// <summary>The ore that waits for the belt.</summary>
    public double Ore
    {
        get => saveData.Ore;
        private set
        {
            saveData.Ore = value;
            RawResourceChangedEvent.Raise();
            BuildingResourceSignal.Dispatch(value, UpgradeGroups.GoldRefinery);
        }
    }

    /// <summary>The gold bars that wait for lorries. There is room for any number.</summary>
    public double GoldBars
    {
        get => saveData.GoldBars;
        private set
        {
            saveData.GoldBars = value;
            BuildingResourceSignal.Dispatch(value, WarehouseGroup);
        }
    }

    public double OreCapacity => capacityUnit?.Ability ?? 0;

    public double OreUsagePerMinute => (float)(speedUnit?.Ability ?? 0);

    public double OreUsagePerSecond => OreUsagePerMinute / 60;

    public bool ReachedCapacity => IsFull(Ore, OreCapacity);

    /// <summary>Whether too few vehicles fetch the gold bars.</summary>
    public bool LacksVehicles { get; private set; }

    public string CapacityText => $"{Format(Ore)}/{Format(OreCapacity)}";

    public string GoldBarsText => Format(GoldBars);

    public string SpeedText => StringHelper.Fill("{0:0.##} ore.us./sec", OreUsagePerSecond);

    public override bool CanStartLoading => GoldBars >= 1;

    /// <summary>Brings ore; a delivery for which there is no room is refused as a whole.</summary>
    public void AddResource(double amount)
    {
        var sum = Ore + amount;

        if (sum > OreCapacity)
        {
            Journal.Error($"FactoryStats::AddResource()::Ore + amount > OreCapacity{sum}, {OreCapacity}");
            return;
        }

        Ore = sum;
        ReportFullness();
    }

    /// <summary>Takes ore for the belt, at most what is there.</summary>
    public double RequestOre(double amount)
    {
        var taken = Math.Clamp(amount, 0, Ore);
        Ore = Rest(Ore, taken);
        return taken;
    }

    /// <summary>Takes gold bars for a lorry, at most what is there.</summary>
    public double RequestGoldBars(double amount)
    {
        var taken = Math.Clamp(amount, 0, GoldBars);
        GoldBars = Rest(GoldBars, taken);
        return taken;
    }

    public void AddGoldBars(double amount)
    {
        GoldBars = Math.Max(GoldBars + amount, 0);
        GoldBarsAddedAction.Raise();
    }

    public override double RequestResources(double amount, ResourceTypes resourceType) =>
        resourceType == ResourceTypes.RefinedResource ? RequestGoldBars(amount) : Refuse(resourceType);

    public override double GetAmountWhichCanBeLoaded(ResourceTypes resourceType) =>
        resourceType == ResourceTypes.RawResource ? OreCapacity - Ore : Refuse(resourceType);

    public override void AddResource(double amount, ResourceTypes resourceType)
    {
        if (resourceType == ResourceTypes.RawResource)
        {
            AddResource(amount);
        }
        else
        {
            Refuse(resourceType);
        }
    }

    public override UpgradeGroups GetLoadingUpgradeGroup() => WarehouseGroup;

    public void Update()
    {
        if (capacityUnit != null && Host.Current.Clock.Frame % FramesPerReport == 0)
        {
            ReportFullness();
        }
    }

    public void Restart()
    {
        Foundry.Restart();
        Conveyor.Restart();
        GoldBars = 0;
        Ore = 0;
        ReportFullness();
    }

    protected override void Wake()
    {
        base.Wake();
        Conveyor.FactoryStats = this;
    }

    protected override void InitHandler()
    {
        speedUnit = EnvironmentModel.GetUnitModel(Line.Gold.Refinery.Speed);
        capacityUnit = EnvironmentModel.GetUnitModel(Line.Gold.Refinery.Capacity);
        Foundry.OnGoldDelivered.Add(TurnOreIntoGold);
        Follow(AlertService.Alert, group => LacksVehicles |= group == WarehouseGroup);
        Follow(AlertService.AlertDisappear, group => LacksVehicles &= group != WarehouseGroup);
        LacksVehicles = AlertService.CheckFillAlert(WarehouseGroup);
        ReportFullness();
    }

    protected override void OnLoadSavings() => HaveSavings = SaveLoadManager.Load(ref saveData, SaveFilePrefix);

    protected override void OnSave() => SaveLoadManager.Save(saveData, SaveFilePrefix);

    private void TurnOreIntoGold() =>
        AddGoldBars(Conveyor.RequestAllAccumulatedResource() / MineStats.OreNeededForOneGoldBar);

    private void ReportFullness() => BuildingFullSignal.Dispatch(ReachedCapacity, UpgradeGroups.GoldRefinery);

    public sealed class SaveData
    {
        [JsonRequired]
        [JsonPropertyName("ore")]
        public double Ore { get; set => field = Math.Max(value, 0); }

        [JsonRequired]
        [JsonPropertyName("goldBars")]
        public double GoldBars { get; set => field = Math.Max(value, 0); }
    }
}
