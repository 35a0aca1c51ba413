using System.Text.Json.Serialization;

namespace Shaftwell.Production;

/// <summary>The gold refinery: its belt and foundry make gold bars of the ore.</summary>
public sealed class FactoryStats() : RefineryStats(Line.Gold)
{
    private SaveData saveData = new();

    /// <summary>The gold mine, which knows how much ore a bar takes.</summary>
    public required MineStats MineStats { get; init; }

    public required Foundry Foundry { get; init; }

    public Conveyor Conveyor => Foundry.Conveyor;

    [Inject] public BuildingResourceSignal BuildingResourceSignal { get; set; } = null!;

    /// <summary>The stock of ore changed.</summary>
    public Event RawResourceChangedEvent { get; } = new();

    /// <summary>New gold bars are there.</summary>
    public Event GoldBarsAddedAction { get; } = new();

    public override double Ore
    {
        get => saveData.Ore;
        set
        {
            saveData.Ore = value;
            RawResourceChangedEvent.Raise();
            BuildingResourceSignal.Dispatch(value, UpgradeGroups.GoldRefinery);
        }
    }

    public override double RefinedResources
    {
        get => GoldBars;
        protected set
        {
            saveData.GoldBars = value;
            BuildingResourceSignal.Dispatch(value, UpgradeGroups.GoldMineWarehouse);
        }
    }

    public double GoldBars => saveData.GoldBars;

    public double OreUsagePerMinute => (float)Speed;

    public double OreUsagePerSecond => OreUsagePerMinute / 60;

    public override bool CanStartLoading => GoldBars >= 1;

    public void AddGoldBars(double amount)
    {
        RefinedResources = Math.Max(GoldBars + amount, 0);

        if (amount > 0)
        {
            GoldBarsAddedAction.Raise();
        }
    }

    public override void Restart()
    {
        Foundry.Restart();
        Conveyor.Restart();
        base.Restart();
    }

    protected override void Wake()
    {
        base.Wake();
        Conveyor.FactoryStats = this;
    }

    protected override void InitHandler()
    {
        base.InitHandler();
        Foundry.OnGoldDelivered.Add(TurnOreIntoGold);
    }

    protected override string DescribeExcess(double sum) => $"::Ore + amount > OreCapacity{sum}, {OreCapacity}";

    protected override void OnLoadSavings() => Load(ref saveData);

    /// <summary>What is on the belt when the game ends is kept as the gold that it would have become.</summary>
    protected override void OnSave() => Save(new SaveData { Ore = Ore, GoldBars = GoldBars + Smelt(Conveyor.OreOnItsWay) });

    private void TurnOreIntoGold() => AddGoldBars(Smelt(Conveyor.RequestAllAccumulatedResource()));

    /// <summary>How many bars some ore makes. Before the game has started nobody knows, and there is none.</summary>
    private double Smelt(double ore) => ore > 0 ? ore / MineStats.OreNeededForOneGoldBar : 0;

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
