using System.Text.RegularExpressions;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Upgrades;

namespace GameTests.Upgrades;

/// <summary>What the prices of a building say they are good for.</summary>
public sealed class ReasonTests
{
    /// <summary>Whoever buys what a price names as its condition gets coins for that, or at least for both.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(12, UpgradeGroups.MiniMine, UpgradeGroups.DiamondMine, UpgradeGroups.RubyMine, UpgradeGroups.EmeraldMine)]
    public void WhatIsMissingBringsCoins(int rank, params UpgradeGroups[] mines)
    {
        using var game = new GameRun(player: $$"""{"Level":{{rank}},"Soft":5000}""", bought: mines);
        game.Play(9);
        var (prospects, shop, conditions) = (game.Get<Prospects>(), game.Get<Assortment>(), 0);

        for (var purchase = 0; purchase < 60; purchase++)
        {
            foreach (var unit in shop.Offers)
            {
                if (prospects.FindMissing(unit) is { } missing)
                {
                    Assert.True(game.Get<SoftCurrencyIncomeModel>().GainOf(unit, missing) >= 1, $"{missing.Key} for {unit.Key}");
                    conditions++;
                }
            }

            shop.Offers.ElementAt(purchase * 7 % shop.Offers.Count()).Level++;
            game.Play(0.02, 0.02);
        }

        Assert.InRange(conditions, 60, int.MaxValue);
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
        var row = game.Host.Scene.All().OfType<UpgradeRow>().First(static row => row.State == RowState.New);
        Assert.Equal(mission.Target - 1, mission.Amount);
        Assert.Contains(Finger.LabelsBelow(row), static label => Regex.IsMatch(label.Text, @"^Mission <sprite=\d+>\d"));
        game.Tap(row.Button);
        Assert.True(mission.IsComplete);
    }
}
