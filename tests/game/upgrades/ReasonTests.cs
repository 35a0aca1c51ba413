using System.Text.RegularExpressions;
using Player;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Upgrades;

namespace GameTests.Upgrades;

/// <summary>What the prices of a building say they are good for.</summary>
public sealed class ReasonTests
{
    /// <summary>Also what brings no coins says something true, unless the row tells it already.</summary>
    [Theory]
    [InlineData(UpgradeGroups.GoldMineWarehouse, 0, "Digging first", "Enough for now", "Digging first", "Mission 2/4")]
    [InlineData(UpgradeGroups.GoldMine, 0, "+240/min", "Digging first", null, "Digging first")]
    [InlineData(UpgradeGroups.GoldMine, 25, "+240/min", "Digging first", "Mission 25/32", "Digging first")]
    public void EachPriceHasAReason(UpgradeGroups building, int boughtElsewhere, params string?[] reasons)
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":1,"Soft":5000}""");
        game.Play(9);
        game.Get<PrestigeService>().Missions.First(static mission => mission.IsForBuying).Validate(boughtElsewhere, append: false);
        game.Get<ShowBuildingSignal>().Dispatch(building);
        game.Play(0.5);
        Assert.Equal(reasons, game.Host.Scene.All<UpgradeRow>()
            .Where(static row => row.Offer != null)
            .Select(static row => row.Button.Reason?.Text));
    }

    /// <summary>Once all missions are done, only the next rank is left, and it takes whatever he buys.</summary>
    [Fact]
    public void PricesThatComeTooLateCallNobodyAndSayWhatTheyBringUntilThen()
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":1,"Soft":5000}""");
        game.Play(9);
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMine);
        game.Play(0.5);
        var prices = game.Host.Scene.All<UpgradeRow>()
            .Where(static row => row.Offer != null).Select(static row => row.Button).ToList();
        Assert.Contains(prices, static price => price.Shines);

        game.Get<PrestigeService>().Missions.Finish();
        game.Play(0.1);
        Assert.All(prices, static price => Assert.False(price.Shines));
        Assert.Contains(prices, static price => price.Reason?.Text.EndsWith("/min", StringComparison.Ordinal) == true);
    }

    /// <summary>The last missions may be done without a purchase, and change what the next tier of the building is good for.</summary>
    [Fact]
    public void TierSaysWhatItWaitsForAndAtOnceWhatItDoesForTheNextRank()
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":2,"Soft":1e6}""");
        game.Play(9);
        game.Get<EnvironmentModel>().GetUnitModelsByTier(UpgradeGroups.GoldMine, 1, includeNextTier: false)
            .ForEach(static unit => unit.Level = unit.AmountInTiers(1));
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMine);
        game.Play(0.5);
        var missions = game.Get<PrestigeService>().Missions.ToLookup(static mission => mission.Kind.Name == "ValidateTiersMission");
        Assert.Contains("Refinery first", ReadPrice());
        Complete(missions[false]);
        Assert.Contains("Rank up!", ReadPrice());
        Complete(missions[true]);
        Assert.DoesNotContain("Rank up!", ReadPrice());

        void Complete(IEnumerable<Mission> some)
        {
            some.Finish();
            game.Play(0.1);
        }

        IEnumerable<string> ReadPrice() =>
            Finger.LabelsBelow(game.Host.Scene.All<NextTierButton>().Single()).Select(static label => label.Text);
    }

    /// <summary>
    /// Whoever buys what a price needs, and then what it needs next, comes to where this one brings coins itself. If it needs nothing, no other
    /// purchase would make it worth its coins.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5, UpgradeGroups.DiamondMine, UpgradeGroups.MiniMine)]
    public void WhatAPriceNeedsIsReallyInTheWay(int rank, params UpgradeGroups[] mines)
    {
        using var game = new GameRun(player: $$"""{"Level":{{rank}},"Soft":5000}""", bought: mines);
        game.Play(9);
        var (prospects, obstacles, shop, needs) = (game.Get<Prospects>(), game.Get<Obstacles>(), game.Get<Assortment>(), 0);

        for (var round = 0; round < 20; round++)
        {
            Dictionary<UnitModel, int> levels = shop.Offers.ToDictionary(static unit => unit, static unit => unit.Level);

            foreach (var unit in levels.Keys.Where(IsInVain).ToList())
            {
                var way = new List<string>();
                Assert.True(obstacles.FindFor(unit) != null || !prospects.Steps.Exists(other => PaysWith(other, unit)), $"{unit.Key} needs something.");

                while (IsInVain(unit) && obstacles.FindFor(unit) is { } next)
                {
                    way.Add(next.Key);
                    Buy(next);
                }

                Assert.True(way.Count == 0 || !IsInVain(unit), $"{unit.Key} after {string.Join(", ", way)}");
                needs += way.Count > 0 ? 1 : 0;

                foreach (var (other, level) in levels)
                {
                    other.Level = level;
                }

                game.Play(0.02, 0.02);
            }

            Buy(shop.Offers.MaxBy(unit => prospects.GainOf(unit) / unit.UpgradeCost)!);
        }

        Assert.InRange(needs, 20, int.MaxValue);

        bool IsInVain(UnitModel unit) => prospects.GainOf(unit) == 0;

        bool PaysWith(Choice other, UnitModel unit) => other.Tip.Unit != unit && prospects.IsFair(
            prospects.Income.GainOf(unit, other.Tip.Unit!) - other.Tip.Gain, unit.UpgradeCost + other.Price);

        void Buy(UnitModel unit)
        {
            unit.Level++;
            game.Play(0.02, 0.02);
        }
    }

    /// <summary>The last purchase that a mission asks for promises the prize, also when the player has it only to claim.</summary>
    [Fact]
    public void PriceThatEndsAMissionNamesItsPrize()
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":1,"Soft":50000}""");
        game.Play(9);
        var mission = game.Get<PrestigeService>().Missions.First(static mission => mission.Kind.Name == "LevelItemsMission");
        game.Get<EnvironmentModel>().GetUnitModel(Line.Gold.Lorries.Amount)!.Buy(spendMoney: false);
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMineWarehouse);
        game.Play(0.5);
        var row = game.Host.Scene.All<UpgradeRow>().First(static row => row.State == RowState.New);
        Assert.Equal(mission.Target - 1, mission.Amount);
        Assert.Contains(Finger.LabelsBelow(row), static label => Regex.IsMatch(label.Text, @"^Mission <sprite=\d+>\d"));
        game.Tap(row.Button);
        Assert.True(mission.IsComplete);
    }
}
