using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Upgrades;

namespace GameTests.Upgrades;

/// <summary>What the prices of a building say they are good for.</summary>
public sealed class ReasonTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(12, UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine, UpgradeGroups.EmeraldMine)]
    public void EachPriceGivesAReason(int rank, params UpgradeGroups[] mines)
    {
        using var game = new GameRun(hasSite: true, player: $$"""{"Level":{{rank}},"Soft":5000}""", bought: mines);
        game.Play(9);

        foreach (var building in game.Get<Assortment>().Owned)
        {
            game.Get<ShowBuildingSignal>().Dispatch(building.Group);
            game.Play(0.5);
            var offers = game.Host.Scene.All().OfType<UpgradeRow>().Where(static row => row.Offer != null).ToList();
            Assert.NotEmpty(offers);
            Assert.All(offers, row => Assert.False(string.IsNullOrEmpty(row.Button.Reason?.Text), $"{building.Name}: {row.Title}"));
        }

        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Whoever buys what a price names as its condition, as often as it does so, gets coins for that price, unless the condition is
    /// sold out before.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void WhatComesFirstIsReallyInTheWay(int rank)
    {
        using var game = new GameRun(player: $$"""{"Level":{{rank}},"Soft":5000}""");
        game.Play(9);
        var (prospects, shop) = (game.Get<Prospects>(), game.Get<Assortment>());
        var paying = 0;

        foreach (var unit in shop.Offers.ToList())
        {
            UnitModel? latest = null;

            while (prospects.FindWhatComesBefore(unit) is { } first)
            {
                (latest, first.Level) = (first, first.Level + 1);
                game.Play(0.02, 0.02);
            }

            if (latest != null)
            {
                Assert.True(prospects.GainOf(unit) > 0 || !shop.Offers.Contains(latest), unit.Key);
                paying += prospects.GainOf(unit) > 0 ? 1 : 0;
            }
        }

        Assert.InRange(paying, 2, int.MaxValue);
    }

    /// <summary>The last purchase that a mission asks for promises the prize, also when the player has it only to claim.</summary>
    [Fact]
    public void PriceThatEndsAMissionNamesItsPrize()
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":1,"Soft":50000}""");
        game.Play(9);
        var mission = game.Get<PrestigeService>().Missions.First(static mission => mission.Kind.Name == "LevelItemsMission");
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMineWarehouse);
        game.Play(0.5);
        var row = game.Host.Scene.All().OfType<UpgradeRow>().First(static row => row.State == RowState.New);
        Assert.Equal(mission.Target - 1, mission.Amount);
        Assert.Matches(@"Mission <sprite=\d+>\d", row.Button.Reason!.Text);
        game.Tap(row.Button);
        Assert.True(mission.IsComplete);
    }
}
