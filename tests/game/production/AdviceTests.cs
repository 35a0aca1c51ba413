using Player;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Upgrades;

namespace GameTests.Production;

public sealed class AdviceTests
{
    /// <summary>Whoever buys what bears the arrow comes about as far as somebody who compares all prices of the site.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5, UpgradeGroups.DiamondMine, UpgradeGroups.MiniMine)]
    public void ArrowIsAsGoodAsComparingAllRows(int rank, params UpgradeGroups[] mines)
    {
        var advised = Play(rank, mines, FollowArrow);
        var compared = Play(rank, mines, static (_, gains) =>
            gains.Keys.MaxBy(unit => gains[unit] / unit.UpgradeCost));
        Assert.True(advised >= 0.9 * compared, $"The arrow leads to {advised}, comparing to {compared}.");
    }

    /// <summary>
    /// The player checks the arrow with his eyes: nothing brings him more for less.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ArrowKeepsItsPromiseAndIsTheBestBuy(int rank)
    {
        var (kept, promised) = (0, 0.0);
        var before = 0.0;
        Play(rank, [], (game, gains) =>
        {
            var income = game.Get<SoftCurrencyIncomeModel>();
            var now = income.TotalPerMinute;

            if (promised > 0)
            {
                Assert.Equal(promised, now - before, 0.5);
                kept++;
            }

            var tip = game.Get<Advice>().Best;
            (before, promised) = (now, tip?.Unit?.CanBuy() == true ? tip.Gain : 0);
            Assert.False(promised > 0 && promised < 0.001 * now, $"It promises {promised} to somebody who earns {now}.");

            if (promised > 0 && tip is { NextTier: null, Later: 0, Unit: { } unit })
            {
                Assert.DoesNotContain(gains, entry => entry.Value > promised + 0.5 && entry.Key.UpgradeCost < unit.UpgradeCost);
            }

            return promised > 0 ? tip!.Unit : FollowArrow(game, gains);
        });
        Assert.InRange(kept, 20, int.MaxValue);
    }

    /// <summary>Nobody likes to buy one thing, and then another one in the next window, again and again. A rank begins with many coins.</summary>
    [Fact]
    public void ArrowStaysInABuildingForSeveralPurchases()
    {
        var places = new List<Building>();
        Play(rank: 3, [], (game, gains) =>
        {
            game.Player.Coins = places.Count == 0 ? 21000 : game.Player.Coins;
            var next = places.Count < 20 ? FollowArrow(game, gains) : null;

            if (next?.CanBuy() == true)
            {
                places.Add(Building.Of(next.Group));
            }

            return next;
        }, minutes: 1);
        Assert.Equal(20, places.Count);
        var visits = places.Zip(places.Skip(1)).Count(static pair => pair.First != pair.Second) + 1;
        Assert.InRange(visits, 1, 9);
    }

    /// <summary>Whoever has saved a lot wants a few purchases that he feels, and no dozens of trifles.</summary>
    [Fact]
    public void ArrowLeadsTheRichToGreatThings()
    {
        var (purchases, begin) = (0, 0.0);
        var end = Play(rank: 6, [UpgradeGroups.DiamondMine, UpgradeGroups.MiniMine], (game, gains) =>
        {
            var (income, player) = (game.Get<SoftCurrencyIncomeModel>().TotalPerMinute, game.Player);

            if (begin == 0 && income > 1e6)
            {
                (begin, player.Coins) = (income, 20 * income);
            }

            return begin == 0 || purchases++ < 15 ? FollowArrow(game, gains) : null;
        }, minutes: 40);
        Assert.InRange(end / begin, 2, double.PositiveInfinity);
    }

    /// <summary>Whoever is told to save has nothing at hand that would clearly have paid for itself by then. Trifles are not worth his time.</summary>
    [Fact]
    public void NobodyWaitsWhileSomethingPaysForItself()
    {
        var waits = 0;
        Play(rank: 2, [], (game, gains) =>
        {
            var (coins, income) = (game.Player.Coins, game.Get<SoftCurrencyIncomeModel>().TotalPerMinute);
            var unit = game.Get<Advice>().Best?.Unit;

            if (unit?.UpgradeCost - coins is > 0 and var lack)
            {
                Assert.DoesNotContain(gains, entry =>
                    entry.Value * lack / income > 1.5 * entry.Key.UpgradeCost && entry.Key.UpgradeCost > 0.1 * income);
                waits++;
            }

            return unit;
        });
        Assert.InRange(waits, 1, int.MaxValue);
    }

    /// <summary>
    /// Whatever else a purchase brings is lost with the old site: once a single mission is left, the cheapest that it asks for is best.
    /// </summary>
    [Theory]
    [InlineData("ReachCoinsPerMinuteMission", 100, 100)]
    [InlineData("PurchaseMission", 1, 1)]
    [InlineData("PurchaseMission", 15, 1)]
    [InlineData("LevelItemsMission", 1, 1)]
    public void CheapestWayToTheNextRankIsBest(string last, double left, double step)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 50000 });
        game.Play(9);
        var missions = game.Get<PrestigeService>().Missions.OrderByDescending(mission => mission.Kind.Name == last).ToList();
        missions[0].Validate(missions[0].Target - left, append: false);
        missions.Skip(1).Finish();
        var tip = game.Get<Advice>().Best!;
        Assert.Equal(
            game.Get<Prospects>().Steps.Where(choice => missions[0].StepOf(choice.Purchase) >= step).Min(static choice => choice.Price),
            tip.Unit!.UpgradeCost);
        game.OpenBuilding(tip.Building.Group).Play(0.5);
        var row = Assert.Single(game.Host.Scene.All<UpgradeRow>(), row => row.Offer == tip.Unit);
        Assert.Equal(left == step, row.Button.Reason?.Text == "Rank up!");
    }

    /// <summary>
    /// A new dumper would bring the missing income alone, for three times as many coins. Whoever has nearly saved for it is led there: they
    /// would be lost with the rank. Its price says from the first what it is good for.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SeveralSmallPurchasesWinTheRankForLess(bool isRich)
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 0 });
        game.Play(9);
        var great = GrowUntilADumperIsNext(game);
        var income = game.Get<SoftCurrencyIncomeModel>();
        var missions = game.Get<PrestigeService>().Missions;
        var last = missions.Single(static mission => mission.IsForIncome);
        missions.Where(mission => mission != last).Finish();
        Assert.Equal("Rank up!", game.Get<Reasons>().FindForUnit(new Purchase(great, income.GainOf(great)))?.Text);

        if (isRich)
        {
            game.Player.Coins = great.UpgradeCost - (0.1 * income.TotalPerMinute);
            Assert.Equal(great, game.Get<Advice>().Best!.Unit);
            return;
        }

        var spent = 0.0;

        while (!last.IsComplete)
        {
            var next = game.Get<Advice>().Best!.Unit!;
            spent += next.UpgradeCost;
            next.Level++;
            game.Play(0.1);
        }

        Assert.InRange(spent, 1, great.UpgradeCost / 3);
    }

    /// <summary>He has come for it, and sees what else his coins would buy there.</summary>
    [Fact]
    public void WhoeverCanPayForSomethingGreatIsLedToNoTrifleBesideIt()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 0 });
        game.Play(9);
        var great = GrowUntilADumperIsNext(game);
        var trifles = Line.Gold.OreVehicles.Sizes.Skip(1).Select(size => game.Unit(size)).ToList();
        trifles.ForEach(static trifle => trifle.Level = 5);
        game.Play(0.1);
        Assert.Equal(great.Group, game.Get<Advice>().Best!.Building.Group);
        game.Player.Coins = great.UpgradeCost + trifles.Min(static trifle => trifle.UpgradeCost);
        Assert.Equal(great, game.Get<Advice>().Best!.Unit);
    }

    /// <summary>Otherwise he would lose trust: only what is greater may take the place of what he saves for.</summary>
    [Fact]
    public void WhoeverSavesKeepsHisGoal()
    {
        var goals = new List<double>();
        Play(rank: 2, [], (game, gains) =>
        {
            if (game.Get<SoftCurrencyIncomeModel>().TotalPerMinute < 5000)
            {
                return FollowArrow(game, gains);
            }

            var tip = game.Get<Advice>().Best!;

            if (goals.LastOrDefault() != tip.Gain + tip.Later)
            {
                goals.Add(tip.Gain + tip.Later);
            }

            return null;
        });
        Assert.InRange(goals.Count, 1, 6);
        Assert.Equal(goals.Order(), goals);
    }

    /// <summary>The second rank has something new to see before its great purchase, instead of a wait.</summary>
    [Fact]
    public void WhoeverSavesForAVehicleLetsHisMineGrowMeanwhile()
    {
        var dumpers = 0;
        Play(rank: 2, [], (game, gains) =>
        {
            if (dumpers == 0 && game.Get<TiersModel>().GetTierLevel(UpgradeGroups.GoldMine) == 2)
            {
                dumpers = game.Unit(Line.Gold.OreVehicles.Amount).Level;
            }

            return FollowArrow(game, gains);
        });
        Assert.Equal(3, dumpers);
    }

    /// <summary>A purchase pays at once, by a mission's prize as well, or leads to a tier: also when nearly everything is sold.</summary>
    [Fact]
    public void ArrowNeverAsksForCoinsInVain()
    {
        Play(rank: 1, [UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine], (game, _) =>
        {
            var tip = game.Get<Advice>().Best;
            Assert.True(
                tip is null or { Gain: > 0 } or { Later: > 0 } or { NextTier: not null }
                    || game.Get<IGoals>().PrizeOf(tip) >= tip.Unit!.UpgradeCost,
                tip?.Unit?.Key);
            return tip?.Unit;
        }, minutes: 25);
    }

    /// <summary>
    /// The exchange always sells a little more income. Whoever follows the arrow must not be left there, while the rest of his
    /// site stays as it is.
    /// </summary>
    [Fact]
    public void ArrowLeadsThroughAllBuildingsToTheirNextTiers()
    {
        var income = Play(rank: 3, [], FollowArrow, minutes: 40);
        Assert.InRange(income, 20e3, double.PositiveInfinity);
    }

    /// <summary>So he holds its price once, and is not sent to and fro between rows that only stand before a tier.</summary>
    [Fact]
    public void ArrowStaysInARowThatOnlyLeadsToATier()
    {
        var (last, stays) = (default(Purchase), 0);
        Play(rank: 8, [UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine], (game, gains) =>
        {
            var next = game.Get<Advice>().Best;

            if (last is { Unit: { } unit, NextTier: { } tier } && next?.NextTier == tier && next.Building == last.Building && unit.LevelsLeftIn(tier - 1) > 0)
            {
                Assert.Equal(unit.Key, next.Unit?.Key);
                stays++;
            }

            last = next;
            return FollowArrow(game, gains);
        }, minutes: 30);
        Assert.InRange(stays, 5, int.MaxValue);
    }

    /// <summary>
    /// Its vehicles hardly bring coins themselves by then. He once waited in the exchange for hours, with the price of the mine in his purse a hundred times
    /// over.
    /// </summary>
    [Fact]
    public void ArrowLeadsToWhatANewMineAsksFor()
    {
        var (minutes, reason) = (0.0, default(string));
        Play(rank: 11, [UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine], (game, gains) =>
        {
            var isOpen = game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.EmeraldMine)!.State == ItemState.UNLOCKED;
            minutes += isOpen ? 0 : 1 / 60d;
            reason ??= game.Get<Advice>().Best is { NextMine: not null, Unit: { } unit } tip ? game.Get<Reasons>().FindForUnit(tip)?.Text : null;
            return isOpen ? null : FollowArrow(game, gains);
        }, minutes: 60);
        Assert.Equal("Emerald mine", reason);
        Assert.InRange(minutes, 0, 30);
    }

    /// <summary>As the player reckons: a price is good if he soon has its coins back, however good another one is.</summary>
    [Theory]
    [InlineData(60, 600, true)]
    [InlineData(19, 2690, false)]
    [InlineData(2, 1, false)]
    public void PriceIsFairIfItSoonPaysForItselfAndIsNoticed(double gain, double price, bool isFair)
    {
        using var game = new GameRun(player: new() { Level = 3, Soft = 5000 });
        game.Play(9);
        Assert.InRange(game.Get<SoftCurrencyIncomeModel>().TotalPerMinute, 1000, 2000);
        Assert.Equal(isFair, game.Get<Prospects>().IsFair(gain, price));
    }

    [Fact]
    public void SignHopsOnlyWhereSomethingSensibleIsForSale()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 5e7 });
        game.Play(9);
        var assortment = game.Get<Assortment>();
        Assert.Equal([game.Get<Advice>().Best!.Building.Group], Advised());

        while (assortment.Offers.FirstOrDefault() is { } offer)
        {
            offer.Level++;
        }

        game.Play(0.4);
        Assert.Null(game.Get<Advice>().Best);
        Assert.Empty(Advised());

        // A window may still ask for what has just been sold.
        Assert.True(game.Get<Prospects>().IsFair(1e6, 1));

        // With the next rank all of that can grow.
        game.Player.Level = 2;
        game.Play(0.4);
        Assert.Null(game.Get<Advice>().Best!.Unit);
        Assert.Equal([game.Get<Advice>().Best!.Building.Group], Advised());

        IEnumerable<UpgradeGroups> Advised() => game.Host.Scene.All<ConeUpgrade3DButton>()
            .Where(static button => button.IsAdvised)
            .Select(static button => button.UpgradeGroup);
    }

    /// <summary>While only the next rank was left to reach, nothing was worth its price.</summary>
    [Fact]
    public void AdviceComesWithTheFirstMomentOfANewRank()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 3, Soft = 5000 });
        game.Play(9);
        var advice = game.Get<Advice>();
        game.Get<IPrestigeService>().FinishRank();
        Assert.Null(advice.Best);
        game.Get<SwitchPrestigeSignal>().Dispatch();
        game.Play(0.1);
        Assert.NotNull(advice.Best);
    }

    /// <summary>Nothing large calls for a tap that buys nothing.</summary>
    [Fact]
    public void ArrowGrowsWhenItsPriceCanBePaid()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 0 });
        game.Play(9);
        game.Player.Coins = 0;
        game.Play(1);
        var arrow = game.Host.Scene.All<ConeUpgrade3DButton>().Single(static button => button.IsAdvised);
        var small = arrow.SceneObject.Scale.X;
        game.Player.Coins = 1e6;
        game.Play(1);
        Assert.True(game.Host.Scene.All<ConeUpgrade3DButton>().Single(static button => button.IsAdvised).SceneObject.Scale.X > 1.5f * small);
    }

    /// <summary>Sells all that the first rank offers but some vehicles.</summary>
    /// <returns>What counts the dumpers.</returns>
    private static UnitModel GrowUntilADumperIsNext(GameRun game)
    {
        var units = game.Get<EnvironmentModel>();
        var (dumpers, lorries) = (Line.Gold.OreVehicles, Line.Gold.Lorries);

        foreach (var unit in new[] { UpgradeGroups.GoldMine, UpgradeGroups.GoldRefinery, UpgradeGroups.Exchange }.SelectMany(units.SelectUnitModelsByGroup))
        {
            unit.Level += unit.LevelsLeftIn(1);
        }

        (UpgradeTypes, int)[] vehicles =
        [
            (dumpers.Amount, 3), .. dumpers.Sizes.Take(3).Select(static size => (size, 8)),
            (lorries.Amount, 2), .. lorries.Sizes.Take(2).Select(static size => (size, 2)),
        ];

        foreach (var (type, level) in vehicles)
        {
            units.GetUnitModel(type)!.Level = level;
        }

        game.Play(0.1);
        return units.GetUnitModel(dumpers.Amount)!;
    }

    /// <summary>Buys a tier at once if it is next.</summary>
    private static UnitModel? FollowArrow(GameRun game, Dictionary<UnitModel, double> gains)
    {
        var (tip, tiers) = (game.Get<Advice>().Best, game.Get<TiersModel>());

        if (tip is { Unit: null, Building.Group: var building }
            && tiers.GetNextTierPrice(building) <= game.Player.Coins)
        {
            tiers.UpgradeTierLevel(building);
            game.Play(0.02, 0.02);
        }

        return tip?.Unit;
    }

    /// <summary>Spends what the site earns.</summary>
    /// <param name="rank">The player's rank.</param>
    /// <param name="mines">What he has beside the gold mine.</param>
    /// <param name="choose">Chooses what to buy at once, from all that lift the income and can be paid.</param>
    /// <param name="minutes">For how long he plays.</param>
    /// <returns>The income at the end.</returns>
    private static double Play(
        int rank,
        UpgradeGroups[] mines,
        Func<GameRun, Dictionary<UnitModel, double>, UnitModel?> choose,
        double minutes = 10)
    {
        using var game = new GameRun(player: new() { Level = rank, Soft = 5000 }, bought: mines);
        game.Play(9);
        var (income, player) = (game.Get<SoftCurrencyIncomeModel>(), game.Player);

        foreach (var fleet in Fleet.All.Where(fleet => mines.Contains(fleet.Line.Mine.Group)))
        {
            game.Unit(fleet.Amount).Level = 1;
        }

        game.Play(0.1);

        for (var second = 0; second < 60 * minutes; second++)
        {
            player.Coins += income.IncomePerSecond;

            while (choose(game, FindGains()) is { } unit && unit.CanBuy())
            {
                unit.Buy(spendMoney: true);
                game.Play(0.02, 0.02);
            }
        }

        return income.IncomePerMinute;

        Dictionary<UnitModel, double> FindGains() => game.Get<Assortment>().Offers
            .Where(static unit => unit.CanBuy())
            .ToDictionary(static unit => unit, unit => income.GainOf(unit))
            .Where(static entry => entry.Value >= 1)
            .ToDictionary();
    }
}
