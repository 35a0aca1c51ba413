using System.Globalization;
using Shaftwell.Core;
using Shaftwell.Production;
using static Shaftwell.Production.UpgradeTypes;

namespace Shaftwell.Attic;

/// <summary>
/// A rough estimate of what the gold line earns, as if all its vehicles were like the first. It is for whoever balances
/// the line: where <see cref="SoftCurrencyIncomeModel"/> only tells the result, this one tells each link of the chain.
/// </summary>
public sealed class TotalIncomeCalculator : StartedView
{
    // Seconds on the road, there and back.
    private const double TimeDistanceDumpersAb = 5;
    private const double TimeDistanceDumpersBa = 5;
    private const double TimeDistanceLorryAb = 10;
    private const double TimeDistanceLorryBa = 10;

    private const double LorryLoadAndUnload = 5 + 5;

    /// <summary>What would lift the income of the lorries.</summary>
    public enum Target
    {
        TIME_UNLOADING_SPEED = 0,
        AMOUNT_LORRIES = 1,
    }

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;

    /// <summary>There is a new estimate.</summary>
    public Event<double> IncomePerMinuteChanged { get; } = new();

    public double CoinsPerMinute { get; private set; }

    public double CoinsPerSecond => CoinsPerMinute / 60;

    public double Formula1MaxUnloadingDumpersPerMinute => 60 / (DumperLoadAndUnload * 0.5);

    public double DumperTripDurationSeconds => DumperLoadAndUnload + TimeDistanceDumpersAb + TimeDistanceDumpersBa;

    public double FactoryGoldOrePerMin => Get(Gold_Dumper_1_Size) * 60 / DumperTripDurationSeconds
        * Math.Min(Formula1MaxUnloadingDumpersPerMinute, EnvironmentModel.GetLevel(GoldRefineryDumperAmount));

    public double GoldBarProdPerMin => Math.Min(Get(GoldRefineryGoldBar), FactoryGoldOrePerMin) / Get(GoldMineGoldOre);

    public double AllLorriesCapacity => Lorries * Get(Gold_Lorry_1_Size);

    public double LorryTripDurationSeconds => LorryLoadAndUnload + TimeDistanceLorryAb + TimeDistanceLorryBa;

    public double FullLorryTripEachXMinutes => 60 / LorryTripDurationSeconds;

    public double MaxUnloadingLorriesPerMinute => 60 / (LorryLoadAndUnload * 0.5);

    public double MaxDeliveryGoldBar => MaxUnloadingLorriesPerMinute * Get(Gold_Lorry_1_Size);

    public Target WhatNeedUpgrade =>
        Lorries < MaxUnloadingLorriesPerMinute ? Target.AMOUNT_LORRIES : Target.TIME_UNLOADING_SPEED;

    public double DeliveredGoldPerMin => Math.Min(AllLorriesCapacity * FullLorryTripEachXMinutes, GoldBarProdPerMin);

    private double DumperLoadAndUnload => Get(GoldMineExcavator) + Get(GoldRefineryDumpersUnloadSpeed);

    private int Lorries => EnvironmentModel.GetLevel(ExchangeLorriesAmount);

    /// <summary>Writes every link into the log, where it stands out.</summary>
    public void PrintDebugValues()
    {
        Refresh();
        Print("Formula1", Formula1MaxUnloadingDumpersPerMinute);
        Print("Formula2", DumperTripDurationSeconds);
        Print("Formula3", 60 / DumperTripDurationSeconds);
        Print("Formula4_FactoryGoldOrePerMin", FactoryGoldOrePerMin);
        Print("Formula5GoldBarProdPerMin", GoldBarProdPerMin);
        Print("Formula6AllLorriesCapacity", AllLorriesCapacity);
        Print("Formula7LorryTripDurationSeconds", LorryTripDurationSeconds);
        Print("Formula8FullLorryTripEachXMinutes", FullLorryTripEachXMinutes);
        Print("Formula9MaxUnloadingLorriesPerMinute", MaxUnloadingLorriesPerMinute);
        Print("Formula10MaxDeliveryGoldBar", MaxDeliveryGoldBar);
        Print("Formula11WhatNeedUpgrade", WhatNeedUpgrade);
        Print("Formula12", DeliveredGoldPerMin);
        Print("CoinsPerMinute", CoinsPerMinute);
    }

    protected override void InitHandler()
    {
        Follow(EnvironmentModel.Update, _ => Refresh());
        Refresh();
    }

    private static void Print(string name, IFormattable value) =>
        Journal.Error($"{name}=={value.ToString(null, CultureInfo.InvariantCulture)}");

    private double Get(UpgradeTypes unit) => EnvironmentModel.GetAbility(unit);

    // Further lorries than the exchange can unload bring nothing. Its price is for ten bars.
    private void Refresh()
    {
        CoinsPerMinute = Math.Min(Lorries, MaxUnloadingLorriesPerMinute) * Get(Gold_Lorry_1_Size)
            * Get(ExchangeCoinsTrading) / 10;
        IncomePerMinuteChanged.Raise(CoinsPerMinute);
    }
}
