using System.Text.RegularExpressions;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Upgrades;

namespace GameTests.Upgrades;

/// <summary>What the prices of a building say they are good for.</summary>
public sealed class ReasonTests
{
    /// <summary>A vehicle that brings no coins yet says so.</summary>
    [Fact]
    public void EachVehicleSaysWhatItBringsOrNeeds()
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":3,"Soft":5000}""");
        game.Play(9);
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMineWarehouse);
        game.Play(0.5);
        Assert.All(
            game.Host.Scene.All().OfType<UpgradeRow>().Where(static row => row.Offer.Unit != null),
            static row => Assert.Matches(@"\+\d|Needs \w", row.Button.Reason?.Text));
    }

    /// <summary>Whoever buys what a price needs finds this one worth its coins, and is sent to nothing else.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5, UpgradeGroups.DiamondMine, UpgradeGroups.MiniMine)]
    public void WhatAPriceNeedsIsReallyInTheWay(int rank, params UpgradeGroups[] mines)
    {
        using var game = new GameRun(player: $$"""{"Level":{{rank}},"Soft":5000}""", bought: mines);
        game.Play(9);
        var (prospects, shop, needs) = (game.Get<Prospects>(), game.Get<Assortment>(), 0);

        for (var purchase = 0; purchase < 60; purchase++)
        {
            var unit = shop.Offers.FirstOrDefault(offer => !IsWorthIt(offer) && prospects.FindMissing(offer) != null);

            var next = unit == null ? shop.Offers.MaxBy(prospects.GainOf)! : prospects.FindMissing(unit)!;
            next.Level++;
            game.Play(0.02, 0.02);
            Assert.True(unit == null || IsWorthIt(unit), $"{next.Key} for {unit?.Key}");
            needs += unit == null ? 0 : 1;
        }

        Assert.InRange(needs, 3, int.MaxValue);

        bool IsWorthIt(UnitModel unit) => prospects.IsFair(prospects.GainOf(unit), unit.UpgradeCost);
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
