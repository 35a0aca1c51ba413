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
    [InlineData(UpgradeGroups.GoldMineWarehouse, 0, "Digging first", "Digging first", "Mission 2/4", "Mission 2/4")]
    [InlineData(UpgradeGroups.GoldMine, 0, "+240/min", "Digging first", null, "Digging first")]
    [InlineData(UpgradeGroups.GoldMine, 25, "+240/min", "Mission 25/32", "Mission 25/32", "Mission 25/32")]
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
    /// Whoever follows the words on a price finds one that speaks for itself, and sends him nowhere else. Where they say that there is enough,
    /// nothing else that is for sale lets more goods through.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5, UpgradeGroups.DiamondMine, UpgradeGroups.MiniMine)]
    public void NoPriceLeadsToOneThatDeniesIt(int rank, params UpgradeGroups[] mines)
    {
        using var game = new GameRun(player: $$"""{"Level":{{rank}},"Soft":5000}""", bought: mines);
        game.Play(9);
        var (prospects, income, reasons) = (game.Get<Prospects>(), game.Get<SoftCurrencyIncomeModel>(), game.Get<Reasons>());
        var (random, led) = (new Random(rank), 0);

        for (var round = 0; round < 150; round++)
        {
            var said = prospects.Steps.ToDictionary(static step => step.Tip.Unit!, step => reasons.FindForUnit(step.Tip));

            foreach (var (unit, reason) in said)
            {
                if (reason?.Other is { } other)
                {
                    led++;
                    Assert.True(said[other] is { Text: not "Enough for now" } back && (back.Other == null || back.Together >= 1),
                        $"{unit.Key} says \"{reason.Text}\", and {other.Key} says \"{said[other]?.Text}\".");
                }
                else if (reason?.Text == "Enough for now" && Building.Of(unit.Group).Line is { } line)
                {
                    Assert.DoesNotContain(prospects.Steps, step => step.Tip.Building.Line == line && step.Tip.Gain >= 1);
                }
            }

            // Players buy what helps most, and now and then something else.
            var next = random.Next(3) > 0 ? game.Get<Advice>().Best?.Unit : null;
            (next ?? prospects.Steps[random.Next(prospects.Steps.Count)].Tip.Unit!).Level++;
            game.Play(0.02, 0.02);
        }

        Assert.InRange(led, 100, int.MaxValue);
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
