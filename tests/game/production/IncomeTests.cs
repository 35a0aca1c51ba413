using Player;
using Shaftwell.Production;
using Shaftwell.Site;
using Shaftwell.Ui;
using Shaftwell.Vehicles;
using static GameTests.Production.TestUnits;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Production;

public sealed class IncomeTests
{
    /// <summary>A gold line without mini mine: a trip of a dumper takes 20 seconds, one of a lorry 30.</summary>
    private static UnitModel[] GoldLine(double mine, double refinery, int lorries) =>
    [
        Unit(ExchangeRateGold, 50),
        Unit(GoldMineExcavatorBw, mine),
        Unit(GoldMineExcavator, 6),
        Unit(GoldRefineryDumpersUnloadSpeed, 4),
        Unit(GoldRefineryDumpersMovingSpeed, Line.Gold.OreVehicles.FirstSpeed),
        Unit(GoldRefineryGoldBar, refinery),
        Unit(GoldMineLargeMine, 1000),
        Unit(GoldRefineryFactoryExpantion, 1000),
        Unit(GoldMineGoldOre, 4),
        Unit(GoldMine_Exchange_LoadingOptimization, 6),
        Unit(GoldMine_Exchange_UnloadingManagement, 4),
        Unit(ExchangeLorriesMoveSpeed, Line.Gold.Lorries.FirstSpeed),
        At(2, Unit(GoldRefineryDumperAmount, 0, 1, 2)),
        Unit(Gold_Dumper_1_Size, 200),
        Unit(Gold_Dumper_2_Size, 300),
        At(lorries, Unit(ExchangeLorriesAmount, 0, 1, 2, 3, 4, 5, 6, 7)),
        Unit(Gold_Lorry_1_Size, 40),
        Unit(Gold_Lorry_2_Size, 60),
        Unit(Gold_Lorry_3_Size, 80),
        Unit(Gold_Lorry_4_Size, 80),
        Unit(Gold_Lorry_5_Size, 90),
    ];

    private static UnitModel At(int level, UnitModel unit)
    {
        unit.SetInitialLevel(level);
        return unit;
    }

    [Theory]
    [InlineData(2000, 2000, 7, 2 * 3 * 250 / 4, UpgradeGroups.GoldMineWarehouse)] // two dumpers come three times a minute each, four ore are a bar
    [InlineData(100, 2000, 7, 100 / 4, UpgradeGroups.GoldMine)]
    [InlineData(2000, 120, 7, 120 / 4, UpgradeGroups.GoldRefinery)]
    [InlineData(2000, 2000, 1, 2 * 40, UpgradeGroups.GoldMineWarehouse)] // a single lorry comes twice a minute
    [InlineData(2000, 2000, 0, 0, UpgradeGroups.GoldMine)] // nobody sells anything: he begins at the mine
    public void NarrowestLinkOfTheGoldLineDecides(double mine, double refinery, int lorries, double bars, UpgradeGroups narrowest)
    {
        using var run = new GameRun();
        var income = run.Get<SoftCurrencyIncomeModel>();
        var units = run.Add(GoldLine(mine, refinery, lorries));
        units.Update.Raise("fill");

        Assert.Equal(bars * 50, income.IncomePerMinute, 6);
        Assert.Equal(income.IncomePerMinute, income.GetProdLineIncome(BuildingsGroups.GoldGroup));
        Assert.Equal(income.IncomePerMinute, income.GetProdLineIncome(BuildingsGroups.ExchangeGroup));
        Assert.Equal(0, income.GetProdLineIncome(BuildingsGroups.RubyGroup));
        Assert.Equal(narrowest, income.FindBottleneck(Line.Gold).Group);
        Assert.Equal(income.IncomePerMinute, Line.Gold.Chain.Min(income.MostOf), 6);
    }

    [Fact]
    public void TapLiftsTheShownIncomeUntilTheLastTapIsOver()
    {
        using var run = new GameRun();
        var income = run.Get<SoftCurrencyIncomeModel>();
        run.Add(GoldLine(1000, 1000, 7)).Update.Raise("fill");
        var earned = income.IncomePerMinute;
        run.Get<Prospects>().Changed.Add(static () => Assert.Fail("No price is worth more for that."));

        income.DoTemporaryIncomeBoost();
        run.Play(0.5);
        income.DoTemporaryIncomeBoost();
        run.Play(0.8);
        Assert.Equal((earned, earned / 60), (income.IncomePerMinute, income.IncomePerSecond));
        Assert.Equal(earned * 1.1f, income.IncomePerMinuteWithShortBoost);
        run.Play(0.2);
        Assert.Equal(earned, income.IncomePerMinuteWithShortBoost);
    }

    [Fact]
    public void EachUpgradeLiftsTheIncomeByWhatItPromises()
    {
        using var run = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 5e12 });
        run.Play(8);
        var income = run.Get<SoftCurrencyIncomeModel>();
        var promises = new List<double>();
        var paid = 0.0;

        foreach (var unit in run.Get<EnvironmentModel>().GetRegister(UnitModelVariations.Upgradable).Values)
        {
            var (before, promised) = (income.TotalPerMinute, income.GainOf(unit));
            unit.Buy(spendMoney: true);
            run.Play(0.1);
            Assert.Equal(before + promised, income.TotalPerMinute, 6);
            promises.Add(promised);
        }

        Assert.Contains(0, promises);
        Assert.Contains(promises, static promised => promised > 1);
        run.Host.Scene.All<Deposit>().Single().Paid.Add(coins => paid += coins);
        run.Play(60);
        Assert.True(paid > 0);
        Assert.Equal(run.Get<EnvironmentModel>().GetAbility(BonusCoinsPerTime), paid, 6);
    }

    /// <summary>What it earns comes in several steps then, and would else seem to be bought. Leftovers may bring more than all lorries.</summary>
    [Fact]
    public void FeastsAreMeasuredByTheWholeIncomeAsSoonAsTheGameBegins()
    {
        using var run = GameRun.OfRichPlayer();
        run.Play(8);
        var income = run.Get<SoftCurrencyIncomeModel>();
        Assert.Equal(Feast.Small, income.Feasts.OfGain(0.07 * income.TotalPerMinute));
        run.Unit(Line.Emerald.Refinery.Leftovers).Level++;
        run.Play(31);
        Assert.True(income.ExtraPerMinute > income.IncomePerMinute);
        Assert.Equal(Feast.Small, income.Feasts.OfGain(0.07 * income.TotalPerMinute));
    }

    [Fact]
    public void EachPurchaseOfTheFirstLessonLiftsTheIncome()
    {
        using var run = new GameRun(hasSite: true, hasLesson: true);
        run.Play(8);

        foreach (var type in (UpgradeTypes[])[GoldMineExcavatorBw, GoldRefineryGoldBar, Gold_Dumper_1_Size])
        {
            var unit = run.Unit(type);
            Assert.InRange(run.Get<SoftCurrencyIncomeModel>().GainOf(unit), 25, 250);
            unit.Buy(spendMoney: true);
            run.Play(0.1);
        }
    }

    /// <summary>Rewards are paid in minutes of that figure: whoever helps on the road has to help there as well.</summary>
    [Fact]
    public void IncomeCountsEveryManagerOfVehicles()
    {
        using var run = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 5000 });
        run.Play(8);
        var (income, managers) = (run.Get<SoftCurrencyIncomeModel>(), run.Get<IStaffCollectionModel>());
        var vehicles = run.Host.Scene.All<RouteFollowerValuesBalancer>().DistinctBy(static vehicle => vehicle.VehicleMineType).ToList();
        Assert.Equal(2 * Line.All.Count, vehicles.Count);
        var helpers = new List<int>();

        foreach (var manager in managers.StaffList)
        {
            var before = vehicles.ConvertAll(Read);
            manager.Level = 10;
            managers.SetStaffAssign(manager, true);
            run.Play(0.1);

            foreach (var (was, now) in before.Zip(vehicles.ConvertAll(Read)).Where(static pair => pair.Second.Real > pair.First.Real))
            {
                Assert.True(now.Counted > was.Counted, $"Manager {manager.Id} helps only on the road.");
                helpers.Add(manager.Id);
            }
        }

        Assert.Equal([1, 12, 13, 14, 16, 22, 23, 32, 36, 37, 43, 44, 45], helpers.Distinct().Order());

        (double Real, double Counted) Read(RouteFollowerValuesBalancer vehicle)
        {
            var truck = vehicle.SceneObject.Get<TruckBase>()!;
            ProductionLineModel[] lines =
                [income.GoldProductionLine, income.DiamondProductionLine, income.RubyProductionLine, income.EmeraldProductionLine];
            var line = Array.Find(lines, line => line.Line == vehicle.VehicleMineType.Line)!;
            var transport = vehicle.VehicleMineType == line.Line.Lorries ? line.ProductTransport : line.OreTransport;
            return (truck.Capacity * truck.Pace.MoveSpeed, transport.OneVehiclePerMinute);
        }
    }

    /// <summary>Vehicles that drive faster are back sooner, and many of them wait for each other, on the real road as in the figure.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, 6)]
    [InlineData(5, 1)]
    [InlineData(5, 6)]
    public void DumpersComeAsOftenAsTheIncomeCounts(int dumpers, int speedLevel)
    {
        using var run = new GameRun(hasSite: true);
        run.Play(8);
        var loads = 0;

        // They never wait for ore, nor for room.
        Array.ForEach(
            [GoldMineExcavatorBw, GoldMineLargeMine, GoldRefineryGoldBar, GoldRefineryFactoryExpantion],
            type => run.Unit(type).Level = run.Unit(type).MaxLevel);
        run.Unit(GoldRefineryDumperAmount).Level = dumpers;
        run.Unit(GoldRefineryDumpersMovingSpeed).Level = speedLevel;
        run.Play(60);
        run.Get<TransportFullSignal>().Add((_, mine) => loads += mine == UpgradeGroups.GoldMine ? 1 : 0);
        run.Play(300);

        var road = run.Get<SoftCurrencyIncomeModel>().GoldProductionLine.OreTransport;
        Assert.Equal(road.MostPerMinute / road.AverageCapacity, loads / 5.0, 0.1 * dumpers + 0.3);
    }

    /// <summary>Heaps come unevenly, and what is too much for the store is lost: no price may promise that.</summary>
    [Fact]
    public void DiamondMineGivesAsMuchAsTheIncomeCounts()
    {
        // Giant heaps are luck.
        const int minutes = 20;
        using var run = new GameRun(hasSite: true, bought: OwnedMines.All);
        run.Play(8);
        var (income, mine) = (run.Get<SoftCurrencyIncomeModel>(), run.Host.Scene.All<DiamondMineStats>().Single());

        // A new mine has room for all of it.
        Assert.Equal(mine.OrePerMinute, income.DiamondProductionLine.MineOrePerMinute);

        foreach (var unit in run.Get<EnvironmentModel>().SelectUnitModelsByGroup(UpgradeGroups.DiamondMine))
        {
            unit.Level = unit.MaxLevel / 2;
        }

        run.Play(60);
        var ore = 0.0;

        for (var i = 0; i < 60 * minutes; i++)
        {
            run.Play(1);
            ore += mine.RequestResources(mine.Ore, ResourceTypes.RawResource);
        }

        Assert.InRange(ore / minutes / income.DiamondProductionLine.MineOrePerMinute, 0.93, 1.07);
    }

    /// <summary>Prices promise what the leftovers of a refinery bring, and only chance decides after which of its batches they are sold.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.7)]
    public void RefineriesMakeAsManyBatchesAsTheIncomeCounts(double progress)
    {
        const int minutes = 5;
        using var run = new GameRun(hasSite: true, bought: OwnedMines.All, player: new() { Level = 12 });
        run.Play(8);

        foreach (var unit in run.Get<EnvironmentModel>().GetRegister(UnitModelVariations.Upgradable).Values)
        {
            unit.Level = Math.Max(unit.Level, (int)(progress * unit.MaxLevel));
        }

        run.Play(120);
        var batches = new Dictionary<Line, int>();

        foreach (var refinery in run.Host.Scene.All<RefineryStats>())
        {
            batches[refinery.Line] = 0;
            var made = refinery is FactoryStats gold ? gold.GoldBarsAddedAction : ((GemRefinery)refinery).GemsAdded;
            made.Add(() => batches[refinery.Line]++);
        }

        run.Play(minutes * 60);

        foreach (var line in SiteIncome.Of(run.Get<EnvironmentModel>()).Lines)
        {
            var coins = batches[line.Line] * Building.LeftoversChance / 100 * run.Unit(line.Line.Refinery.Leftovers).Ability / minutes;

            // Vehicles that come close together bring the ore of a single batch.
            Assert.InRange(line.LeftoversPerMin, 0.6 * coins, 1.6 * coins);
        }
    }

    /// <summary>The road through all buildings takes a minute, and nobody wants to wait so long for what he has paid for.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void PurchasesPayWithinHalfAMinute(int rank)
    {
        using var run = new GameRun(hasSite: true, player: new() { Level = rank, Soft = 20000 });
        run.Play(20);
        var (player, income, advice) = (run.Player, run.Get<SoftCurrencyIncomeModel>(), run.Get<Advice>());

        while (advice.Best is { Unit: { } unit } && unit.Buy(spendMoney: true))
        {
            run.Play(0.3);
        }

        var coins = player.Coins;
        run.Play(30);
        Assert.InRange(player.Coins - coins, 0.5 * income.IncomePerMinute / 2, double.PositiveInfinity);
    }
}
