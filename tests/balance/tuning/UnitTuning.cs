using Shaftwell.Production;
using static Balance.Tuning.Growth;
using static Shaftwell.Production.GrowMethod;

namespace Balance.Tuning;

/// <summary>What every upgrade costs and gives. The order is that of the tier window.</summary>
public sealed class UnitTuning
{
    // What one level adds, in percent of the start.
    private const double SizeStep = 40;
    private const double LargeStep = 500;
    private const double StrongSpeedStep = 9;
    private const double TripSpeedStep = 20;

    // What one level multiplies.
    private const double AheadStep = 3;
    private const double DiggingStep = 5;
    private const double TripSeconds = 0.86;
    private const double AsideSeconds = 0.75;
    private const double StrongYield = 0.92;
    private const double GoldYield = 0.9;
    private const double Coins = 1.095;

    /// <summary>A newer vehicle is a bigger one.</summary>
    private static readonly double[] SizeStarts = [1, 1.4, 1.9, 2.5, 3.2];

    private static readonly double[] SizePrices = [1, 1.5, 2.2, 3.2, 4.5];

    private readonly OrderedDictionary<string, UnknownVersion> units = [];
    private double linePrice;

    private UnitTuning()
    {
        AddGoldLine();
        AddDiamondLine();

        foreach (var line in LineTuning.All.Except([LineTuning.Gold, LineTuning.Diamond]))
        {
            AddGemLine(line);
        }
    }

    /// <summary>The document "dev_config".</summary>
    public static IReadOnlyDictionary<string, UnknownVersion> Units => new UnitTuning().units;

    /// <summary>The document "exchange_rate_config".</summary>
    public static ExchangeConfig Exchange => new()
    {
        ExchangeRates =
        [
            .. LineTuning.All.Select(tuning => new ExchangeRate { Type = tuning.Line.Product, Rate = tuning.Worth }),
        ],
    };

    private void AddGoldLine()
    {
        linePrice = LineTuning.Gold.Price;

        // The line grows in waves, and the first lesson is the first of them: digging is its narrowest link, then melting, then the dumpers.
        // Those have many levels, each of which is felt, until digging has its turn again. So all that keeps ahead trebles with a level.
        // If it grew less, it would often be in the way; if it grew more, the price would name ore that nobody can fetch.
        Add("gold_excavator_mining_speed", FarAhead, 100, Exponent, 90, AheadStep);
        Add("excavator_loading_speed", Trip, 100, Exponent, 4, TripSeconds);
        Add("gold_mine_capacity", Ahead, 100, Exponent, 160, AheadStep);
        Add("gold_dumper_speed", Drive, 250, PercentPlus, Line.Gold.OreVehicles.FirstSpeed, TripSpeedStep);
        Add("gold_dumper_acceleration", Postponed, 8000, PercentPlus, 1.5, 60);
        Add("gold_mine_gem", NewTier, 2500, Plus, 0.5, 1);
        Add("gold_refinery_production_speed", FarAhead, 100, Exponent, 130, AheadStep);
        Add("gold_dumper_unloading_speed", Trip with { Tiers = [7, 2, 1, 1] }, 100, Exponent, 3, TripSeconds);
        Add("gold_dumper_auto_speedup", NewTier, 8000, Plus, 15, 20);
        Add("gold_refinery_capacity", Ahead, 100, Exponent, 240, AheadStep);
        Add("ore_to_gold_convertion", Strong, 120, Exponent, 4, GoldYield);
        Add("gold_quick_sales", Leftovers, 10e3, Exponent, 5000, AheadStep);

        Add("exchange_receive_coins", Steady, 600, Exponent, 20, Coins);
        Add("lorry_unloading_speed", Postponed, 8000, Exponent, 3, AsideSeconds);
        AddLorrySpeed();
        Add("lorry_loading_speed", Postponed, 8000, Exponent, 3, AsideSeconds);

        // A few coins more mean nothing to a beginner, and less to whoever begins a later rank: so it is sold from the second tier on.
        Add("bonus_coins_per_minute", Payout with { Tiers = [-1, 2, 2, 2] }, 200e3, Exponent, 20e3, 8);
        Add("double_coins_amount", Late, 1500, Plus, 2, 1.6);

        // Its trolleys are the narrowest link at first, so that several purchases bring coins at once.
        Add("underground_mining_speed", Ahead with { Tiers = [3, 1, 1, 1] }, 500, Exponent, 540, AheadStep);
        Add("underground_mine_capacity", Ahead with { Tiers = [3, 1, 1, 1] }, 500, Exponent, 800, AheadStep);
        Add("underground_loading_speed", Aside, 400, Exponent, 5, AsideSeconds);
        Add("underground_unloading_speed", Aside, 400, Exponent, 4, AsideSeconds);
        Add("trolley_capacity", Strong with { Tiers = [8, 1, 1, 1] }, 300, PercentPlus, 330, 25);
        Add("trolley_amount", Count with { Tiers = [3, 2, 2, 2] }, 400, Plus, 1, 1);

        // The first ranks buy evenly: small links that cost some seconds of income each, and now and then a vehicle as their feast. So each of
        // the first dumpers is only about twice as large as the one before, and the levels of all go on paying while he saves for the next.
        // The second lorry comes soon after the second dumper: one alone lets the player wait for his coins half the time. Whoever has a single one
        // is not to make do with enlarging it, so that costs more than another.
        AddVehicles(Line.Gold.OreVehicles, Count with { PriceStep = 7 }, 4600);
        AddVehicles(Line.Gold.Lorries, Count, 4000);
        AddLoads(
            Line.Gold.OreVehicles,
            Size,
            [(240, 45, 30), (900, 90, 30), (2500, 200, 30), (14400, 900, 30), (38400, 4500, 30)]);
        AddLoads(Line.Gold.Lorries, LargeSize, [(5000, 150, 200), (12e3, 1000, 100), (50e3, 5000, 15), (150e3, 12e3, 15), (500e3, 30e3, 15)]);
    }

    /// <summary>
    /// Written out, since the first tier has small levels for whoever has one lorry, and each later one a single great level. However slow they still
    /// are, lorries that are tapped drive by the last of them.
    /// </summary>
    private void AddLorrySpeed() => units.Add("lorry_movement_speed", new UnknownVersion
    {
        MethodCost = Raw,
        RawCost = [0, 0, 70, 154, 1500, 13e3, 110e3],
        MethodParameter = Raw,
        RawParameter = [0, Line.Gold.Lorries.FirstSpeed, 2.06, 2.12, 2.4, 2.8, 3.38],
        Tiers = [4, 1, 1, 1],
    });

    private void AddDiamondLine()
    {
        linePrice = LineTuning.Diamond.Price;

        // Lorries are dear, since the exchange sells haste for them, too.
        const double keepUp = 420;
        Add("diamond_excavator_mining_speed", Lasting, 60, PercentPlus, 90, keepUp);
        Add("bulldozer_movement_speed", Huge, 150, PercentPlus, 6, 45);
        Add("double_size_dump", Huge, 200, Plus, 0, 10);
        Add("g_excavator_loading_speed", Aside, 180, Exponent, 4, AsideSeconds);
        Add("diamond_mine_capacity", Lasting, 120, PercentPlus, 60, 110);
        Add("bulldozer_loading_unloading_speed", Aside, 180, Exponent, 1.5, AsideSeconds);
        Add("diamond_refinery_production_speed", Lasting, 60, PercentPlus, 30, keepUp);
        Add("diamond_dumper_unloading_speed", Aside, 180, Exponent, 3, AsideSeconds);
        Add("diamond_refinery_capacity", Aside, 90, Exponent, 150, AheadStep);
        Add("diamond_quick_sales", Payout with { Tiers = [2, 2, 2, 2] }, 60e3, Exponent, 500e3, 6);
        Add("double_diamond_amount", Huge, 250, Plus, 3, 3);
        Add("diamond_dumper_auto_speedup", NewTier, 2500, Plus, 4, 15);
        AddVehicles(Line.Diamond.OreVehicles, Count, 900);
        AddVehicles(Line.Diamond.Lorries, Count, 900);
        AddSizes(Line.Diamond.OreVehicles, HugeSize, SizeStep, 120, 30);
        AddSizes(Line.Diamond.Lorries, HugeSize, SizeStep, 20e3, 45);
    }

    // From the ruby line on all sell the same things in the same order, under different names. As on the gold line, the way of the ore
    // vehicles is the narrowest link nearly always, and what keeps ahead of it trebles now and then.
    private void AddGemLine(LineTuning tuning)
    {
        var line = tuning.Line;
        linePrice = tuning.Price;

        if (KeysOf(line.Mine) is
            [var digging, var loading, var mineStore, var acceleration, var gemChance, var driving])
        {
            Add(digging, Aside, 120, Exponent, 180, DiggingStep);
            Add(loading, Aside, 150, Exponent, 4, AsideSeconds);
            Add(mineStore, Aside, 90, Exponent, 250, AheadStep);
            Add(acceleration, Aside, 150, PercentPlus, 1.5, 45);
            Add(gemChance, Postponed, 3000, Plus, 0, 0.4);
            Add(driving, Lasting, 100, PercentPlus, line.OreVehicles.FirstSpeed, StrongSpeedStep);
        }

        if (KeysOf(line.Refinery) is [var refining, var unloading, var speedUp, var oreStore, var orePerGem, var sales])
        {
            Add(refining, Huge, 120, Exponent, 180, AheadStep);
            Add(unloading, Aside, 150, Exponent, 4, AsideSeconds);
            Add(speedUp, Aside, 250, Plus, 0, 15);
            Add(oreStore, Aside, 90, Exponent, 300, AheadStep);
            Add(orePerGem, Lasting, 120, Exponent, 4, StrongYield);
            Add(sales, Payout, 60e3, Plus, 0, tuning.Leftovers);
        }

        AddVehicles(line.OreVehicles, Count, 900);
        AddVehicles(line.Lorries, Count, 1000);
        AddSizes(line.OreVehicles, HugeSize, SizeStep, 130, 125);
        AddSizes(line.Lorries, HugeSize, LargeStep, 80, 45);
    }

    private static string[] KeysOf(Building building) => [.. building.Upgrades.Select(kind => kind.Key)];

    private static string KeyOf(UpgradeTypes type) => UnitKind.Find(type)!.Key;

    /// <param name="key">The unit.</param>
    /// <param name="growth">How its price grows, and its tiers.</param>
    /// <param name="price">What its first purchase costs on the gold line.</param>
    /// <param name="method">How its ability grows.</param>
    /// <param name="start">Its ability at level 1.</param>
    /// <param name="step">What a level adds or multiplies.</param>
    /// <param name="isGiven">Whether level 1 comes with the line. What a new game has is given anyway.</param>
    private void Add(
        string key, Growth growth, double price, GrowMethod method, double start, double step, bool isGiven = false)
    {
        // What is given is bought for the first time at level 2.
        isGiven |= UnitKind.Find(key)!.InitialLevel == 1;
        var first = price * linePrice / (isGiven ? growth.PriceStep : 1);

        units.Add(key, new UnknownVersion
        {
            StartCost = Rounding.Nice(first, 4),
            StepCost = growth.PriceStep,
            MethodCost = Exponent,
            StartParameter = start,
            StepParameter = step,
            MethodParameter = method,
            Tiers = [.. growth.Tiers],
        });
    }

    private void AddVehicles(Fleet fleet, Growth growth, double price) =>
        Add(KeyOf(fleet.Amount), growth, price, Plus, start: 1, step: 1, isGiven: true);

    private void AddSizes(Fleet fleet, Growth growth, double step, double price, double start) => AddLoads(
        fleet,
        growth,
        [.. SizePrices.Zip(SizeStarts, (dearer, larger) => (price * dearer, Rounding.Nice(start * larger, 3), step))]);

    private void AddLoads(Fleet fleet, Growth growth, (double Price, double Start, double Step)[] vehicles)
    {
        foreach (var (size, (price, start, step)) in fleet.Sizes.Zip(vehicles))
        {
            Add(KeyOf(size), growth, price, PercentPlus, start, step);
        }
    }
}
