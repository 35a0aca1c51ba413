using System.Text.RegularExpressions;
using Player;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Upgrades;

namespace GameTests.Upgrades;

/// <summary>What the prices of a building say they are good for.</summary>
public sealed class ReasonTests
{
    /// <summary>Each brings coins, or else makes something better.</summary>
    [Theory]
    [InlineData(UpgradeGroups.GoldMineWarehouse, "+13", "+300", null, null)]
    [InlineData(UpgradeGroups.GoldMine, "+240/min", "−0.56 s", "+320 ore", "+20%")]
    public void PriceSaysWhatItIsGoodFor(UpgradeGroups building, params string?[] reasons)
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":1,"Soft":5000}""");
        game.Play(9);
        game.Get<ShowBuildingSignal>().Dispatch(building);
        game.Play(0.5);
        Assert.Equal(reasons, game.Host.Scene.All<UpgradeRow>()
            .Where(static row => row.Offer != null)
            .Select(static row => row.Button.Reason?.Text.Split('>')[^1].Trim()));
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
    public void TierSaysAtOnceWhatItDoesForTheNextRank()
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":2,"Soft":1e6}""");
        game.Play(9);
        game.Get<EnvironmentModel>().GetUnitModelsByTier(UpgradeGroups.GoldMine, 1, includeNextTier: false)
            .ForEach(static unit => unit.Level = unit.AmountInTiers(1));
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMine);
        game.Play(0.5);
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

    /// <summary>The last purchase that a mission asks for promises the prize, also when the player has it only to claim.</summary>
    [Fact]
    public void PriceThatEndsAMissionNamesItsPrize()
    {
        using var game = new GameRun(hasSite: true, player: """{"Level":1,"Soft":50000}""");
        game.Play(9);
        var mission = game.Get<PrestigeService>().Missions.First(static mission => mission.Kind.Name == "LevelItemsMission");
        game.Unit(Line.Gold.Lorries.Amount).Buy(spendMoney: false);
        game.Get<ShowBuildingSignal>().Dispatch(UpgradeGroups.GoldMineWarehouse);
        game.Play(0.5);
        var row = game.Host.Scene.All<UpgradeRow>().First(static row => row.State == RowState.New);
        Assert.Equal(mission.Target - 1, mission.Amount);
        Assert.Contains(row.Texts(), static text => Regex.IsMatch(text, @"^Mission <sprite=\d+>\d"));
        game.Tap(row.Button);
        Assert.True(mission.IsComplete);
    }
}
