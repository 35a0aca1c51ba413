using System.Text.RegularExpressions;
using Player;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Upgrades;

namespace GameTests.Upgrades;

/// <summary>What the prices of a building say they are good for.</summary>
public sealed class ReasonTests
{
    /// <summary>What brings neither coins nor a mission forward says so.</summary>
    [Theory]
    [InlineData(UpgradeGroups.GoldMineWarehouse, 0, "+0/min", "+0/min", "Mission 2/4", "Mission 2/4")]
    [InlineData(UpgradeGroups.GoldMine, 0, "+240/min", "+0/min", "+0/min", "+0/min")]
    [InlineData(UpgradeGroups.GoldMine, 25, "+240/min", "Mission 25/32", "Mission 25/32", "Mission 25/32")]
    public void PriceSaysWhatItIsGoodFor(UpgradeGroups building, int boughtElsewhere, params string[] reasons)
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

        IEnumerable<string> ReadPrice() =>
            Finger.LabelsBelow(game.Host.Scene.All<NextTierButton>().Single()).Select(static label => label.Text);
    }

    /// <summary>Whoever reads on a price that it pays only with another one finds the same there, or coins.</summary>
    [Fact]
    public void TwoThatPayOnlyTogetherNameEachOther()
    {
        using var game = new GameRun(player: """{"Level":3,"Soft":5000}""");
        game.Play(9);
        var (advice, prospects, reasons) = (game.Get<Advice>(), game.Get<Prospects>(), game.Get<Reasons>());
        var pairs = 0;

        for (var round = 0; round < 100; round++)
        {
            var said = prospects.Steps.ToDictionary(static step => step.Tip.Unit!, step => reasons.FindForUnit(step.Tip));

            foreach (var (unit, reason) in said.Where(static price => price.Value?.Other != null))
            {
                pairs++;
                Assert.True(reason!.Together >= 1);
                Assert.True(said[reason.Other!] is { } back && (back.Other == unit || back.Text.EndsWith("/min", StringComparison.Ordinal)));
            }

            (advice.Best?.Unit ?? prospects.Steps[0].Tip.Unit!).Level++;
            game.Play(0.02, 0.02);
        }

        Assert.InRange(pairs, 2, int.MaxValue);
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
