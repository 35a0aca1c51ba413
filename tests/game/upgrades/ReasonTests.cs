using System.Text.RegularExpressions;
using Engine.Canvas;
using Player;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace GameTests.Upgrades;

/// <summary>What the prices of a building say they are good for.</summary>
public sealed class ReasonTests
{
    /// <summary>What a level does stands below its bar, and on the price only why one would buy it.</summary>
    [Fact]
    public void EachKindOfWordHasItsPlace()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 5000 });
        Assert.Equal(
            [("+240/min", "+180"), ("Digging first", "−0.56 s"), ("Digging first", "+320"), ("Digging first", "+20%")],
            OpenMine(game).Select(static row => (row.Button.Reason?.Text, row.Note)));
    }

    /// <summary>By the name under which the player finds it from where he reads that.</summary>
    [Fact]
    public void PriceThatBringsNothingYetNamesWhereTheArrowLeads()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 50000 });
        var (digging, advice) = (OpenMine(game)[0], game.Get<Advice>());
        advice.Best!.Unit!.Buy(spendMoney: false);
        game.Play(0.1);
        Assert.Equal(Line.Gold.Refinery, advice.Best!.Building);
        Assert.Equal("Refinery first", digging.Button.Reason?.Text);
        Assert.Equal("Melting first", Read(Line.Gold.Refinery.Capacity));
        Assert.Equal("Gold refinery first", Read(Line.Gold.Lorries.Speed));

        string Read(UpgradeTypes unit) => game.Get<Reasons>().FindBetter(game.Unit(unit)).Text;
    }

    /// <summary>Gems and turbo come at once, whatever holds up the line, and so does the next tier with the last upgrade of this one.</summary>
    [Fact]
    public void PriceWithoutCoinsNamesWhatElseItBrings()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 3, Soft = 100 });
        game.Play(9);
        var units = game.Get<EnvironmentModel>().GetUnitModelsByTier(UpgradeGroups.Exchange, 1, includeNextTier: false);
        units.ForEach(static unit => unit.Level = unit.AmountInTiers(1));
        var last = game.Unit(Line.Gold.Lorries.Speed);
        last.Level--;
        game.Play(0.1);
        Assert.Equal("Tier 2", Read(last));
        Assert.Equal(5, game.Get<Reasons>().FindForUnit(new Purchase(last, 5))?.Gain);
        Assert.Equal("Finds gems", Read(game.Unit(Line.Gold.Mine.GemChance)));
        Assert.Equal("Faster trips", Read(game.Unit(Line.Gold.Warehouse.Fleets[0].Acceleration)));

        string? Read(UnitModel unit) => game.Get<Reasons>().FindForUnit(new Purchase(unit))?.Text;
    }

    /// <summary>It belongs to the gold line, whose other buildings have a window of their own.</summary>
    [Fact]
    public void MiniMineNamesWhatHoldsItUpAsSoonAsItIsBought()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 4, Soft = 5000 });
        game.Play(9);
        game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.MiniMine)!.Bought = true;
        game.Play(9);
        game.OpenBuilding(UpgradeGroups.MiniMine).Play(0.5);
        Assert.Equal("Gold mine first", game.Host.Scene.All<UpgradeRow>().First(static row => row.Offer != null).Button.Reason?.Text);
    }

    /// <summary>The name of that building is too long for a price.</summary>
    [Fact]
    public void PriceNamesAnotherLineByItsGoods()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 6, Soft = 1e9 });
        game.Play(9);
        game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!.Bought = true;
        game.Play(9);

        foreach (var other in new[] { UpgradeGroups.DiamondMine, UpgradeGroups.DiamondRefinery })
        {
            game.Get<EnvironmentModel>().GetUnitModelsByTier(other, 1, includeNextTier: false)
                .ForEach(static unit => unit.Level = unit.AmountInTiers(1));
        }

        game.Play(0.1);
        Assert.Equal(Line.Diamond.Warehouse, game.Get<Advice>().Best?.Building);
        Assert.Equal("Diamonds first", game.Get<Reasons>().FindBetter(game.Unit(Line.Gold.Mine.Capacity)).Text);
    }

    /// <summary>Also if they make no difference: without them he would take it for a level that brings none.</summary>
    [Fact]
    public void PriceTellsAllCoinsThatItBrings()
    {
        using var game = new GameRun(hasSite: true);
        var (unit, income) = (OpenMine(game)[^1].Offer!, game.Get<SoftCurrencyIncomeModel>().IncomePerMinute);
        Assert.Null(game.Get<Reasons>().FindForUnit(new Purchase(unit)));
        Assert.NotNull(game.Get<Reasons>().FindForUnit(new Purchase(unit, income / 1000)));
        Assert.NotNull(game.Get<Reasons>().FindForUnit(new Purchase(unit, income / 10)));
    }

    /// <summary>What is loaded faster lets the vehicles bring more ore, and nobody takes that for coins.</summary>
    [Fact]
    public void AdvisedPriceWithoutCoinsNamesTheOreThatItBrings()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 5000 });
        var rows = OpenMine(game);
        var row = rows[1];
        Assert.Equal("Digging first", row.Button.Reason?.Text);
        game.Get<Advice>().Errand = row.Offer;
        Assert.Matches(@"^\+\d+/min$", row.Button.Reason?.Text);
        Assert.Equal(Line.Gold.Look.Ore, row.Button.Reason?.Picture);

        // He was sent there, and no other price calls him away.
        Assert.Equal("No gain yet", rows[2].Button.Reason?.Text);
    }

    /// <summary>Once all missions are done, only the next rank is left. Whoever stays sees what pays, and nothing leads him there.</summary>
    [Fact]
    public void WhatPaysShinesUntilTheNextRankButNoArrowCalls()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 5000 });
        var rows = OpenMine(game);
        Assert.Contains(rows, static row => row.IsAdvised);
        game.Get<PrestigeService>().Missions.Finish();
        game.Play(0.1);
        Assert.DoesNotContain(rows, static row => row.IsAdvised);
        Assert.Contains(rows, static row => row.Button.Shines);
        Assert.DoesNotContain("Worth it", rows.SelectMany(static row => row.Texts()));
    }

    /// <summary>The last missions may be done without a purchase, and change what the next tier of the building is good for.</summary>
    [Fact]
    public void TierSaysAtOnceWhatItDoesForTheNextRank()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 1e6 });
        game.Play(9);
        game.Get<EnvironmentModel>().GetUnitModelsByTier(UpgradeGroups.GoldMine, 1, includeNextTier: false)
            .ForEach(static unit => unit.Level = unit.AmountInTiers(1));
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(0.5);
        var missions = game.Get<PrestigeService>().Missions.ToLookup(static mission => mission.Kind.Name == "ValidateTiersMission");
        Assert.DoesNotContain("Rank up!", ReadPrice());
        Complete(missions[false]);
        Assert.Contains("Rank up!", ReadPrice());
        Complete(missions[true]);
        Assert.DoesNotContain("Rank up!", ReadPrice());

        void Complete(IEnumerable<Mission> some)
        {
            some.Finish();
            game.Play(0.1);
        }

        IEnumerable<string> ReadPrice() => game.Host.Scene.All<NextTierButton>().Single().Texts();
    }

    /// <summary>Each has a price of its own.</summary>
    [Fact]
    public void WhatATierLacksIsNotReadOnTheNextOne()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 10 });
        game.Play(9);

        foreach (var building in Line.Gold.Chain)
        {
            game.Get<EnvironmentModel>().GetUnitModelsByTier(building.Group, 1, includeNextTier: false)
                .ForEach(static unit => unit.Level = unit.AmountInTiers(1));
        }

        game.OpenBuilding(UpgradeGroups.GoldMine).Play(0.5);
        game.Tap(game.Host.Scene.All<NextTierButton>().Single());
        Assert.True(IsLackRead());
        var tabs = game.Host.Scene.All<WindowFrame>().Single().Tabs;
        game.Tap(tabs.Children.OfType<Element>().ElementAt(Line.Gold.Chain.ToList().IndexOf(Line.Gold.Refinery)));
        Assert.Equal(UpgradeGroups.GoldRefinery, game.Get<TiersModel>().CurrentUpgradeGroup);
        Assert.False(IsLackRead());

        bool IsLackRead() =>
            game.Host.Scene.All<NextTierButton>().Single().Texts().Any(static text => text.Contains("more, ~"));
    }

    /// <summary>Whoever saves for it knows that he gets his coins back, also before any arrow leads there.</summary>
    [Fact]
    public void PriceThatEndsAMissionNamesItsPrize()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 1, Soft = 50000 });
        game.Play(9);
        var mission = game.Get<PrestigeService>().Missions.First(static mission => mission.Kind.Name == "LevelItemsMission");
        game.Unit(Line.Gold.Lorries.Amount).Buy(spendMoney: false);
        game.OpenBuilding(UpgradeGroups.GoldMineWarehouse).Play(0.5);
        var row = game.Host.Scene.All<UpgradeRow>().First(static row => row.State == RowState.New);
        Assert.Equal(mission.Target - 1, mission.Amount);
        game.Player.Coins = 0;
        game.Play(0.1);
        Assert.False(row.IsAdvised);
        Assert.Contains(row.Texts(), IsPrize);
        game.Player.Coins = 50000;
        game.Tap(row.Button);
        Assert.True(mission.IsComplete);

        static bool IsPrize(string text) => Regex.IsMatch(text, @"^Mission <sprite=\d+>\d");
    }

    private static List<UpgradeRow> OpenMine(GameRun game)
    {
        game.Play(9);
        game.OpenBuilding(UpgradeGroups.GoldMine).Play(0.5);
        return [.. game.Host.Scene.All<UpgradeRow>().Where(static row => row.Offer != null)];
    }
}
