using System.Text.RegularExpressions;
using Player;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Shop;
using Shaftwell.Ui;

namespace GameTests.Core;

/// <summary>What the log tells of how the game is played, for whoever reads it without knowing the game.</summary>
public sealed partial class SessionEventTests
{
    [Fact]
    public void EveningIsToldInTheWordsOfTheVocabulary()
    {
        using var game = new GameRun(hasSite: true, hasPresent: true);
        var climber = new Climber(game.Host, game.Root) { IsHelped = true };
        var player = new SimulatedPlayer(game.Host, game.Root);

        // Ranks 1 and 2, and a look into the chest that ends them.
        for (var end = 3600.0; game.Host.Clock.Time < end; game.Host.Step(1 / 20d))
        {
            player.Act();
            climber.Act();

            if (game.Player.Level == 3)
            {
                end = Math.Min(end, game.Host.Clock.Time + 20);
            }
        }

        BuyGems(game);

        // A rank further on there is also something to look up.
        game.Player.Level = 4;
        game.Play(1);
        game.Tap("Statistics");
        var events = Read(game);

        Assert.Equal([], events
            .Where(told => !told.Names.SequenceEqual(ShaftwellEventList.Events.GetValueOrDefault(told.Id) ?? ["unknown"]))
            .Select(told => told.ToString())
            .Distinct());
        string[] expected =
        [
            "idfv_collect", "player_snapshot", "upgrade_purchased", "gold_tiers_building", "prestige_mission_achieved",
            "prestige_ready", "prestige_achieved", "hc_earn", "shop_open", "in_app_purchase", "statpanel_enter",
        ];
        Assert.Equal([], expected.Except(events.Select(told => told.Id)));
        Assert.Contains("origin: store", events.Last(told => told.Id == "in_app_purchase").Text);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void PlayerIsDescribedEachTimeHeComesBack()
    {
        using var game = new GameRun();
        game.Get<RewardService>().AddHC(5, RewardCategory.IAP, "early", refreshUi: false);
        game.Play(8);
        var inventory = game.Get<IInventory>();
        inventory.FillByInitialItems();
        SessionEventManager.SetEventCounter("ad_rewarded_shown", 4);
        game.Player.Hard = 20;
        game.Host.PutAside();
        game.Host.TakeUp();
        game.Play(0.2);
        Assert.Single(Read(game), IsSnapshot);
        game.Play(0.2);
        game.Get<RewardService>().AddHC(5, RewardCategory.IAP, "late", refreshUi: false);

        var events = Read(game);
        var snapshot = events.Last(IsSnapshot).Text;
        Assert.StartsWith("rank: 1, balance_sc: 5000, balance_hc: 20, ", snapshot);
        Assert.EndsWith("is_spender: False, txn_count: 0, rv_count: 4, nb_ff: 1, nb_chests: 2", snapshot);
        Assert.Equal(
            ["is_spender: False, balance_hc: 25, amount_hc: 5, category_id: IAP, subcategory_id: late"],
            events.Where(told => told.Id == "hc_earn").Select(told => told.Text));

        static bool IsSnapshot(Told told) => told.Id == "player_snapshot";
    }

    /// <summary>The first level of a unit opens its mine, if it has one; further ones are upgrades.</summary>
    [Theory]
    [InlineData(UpgradeTypes.GoldMineExcavator, null, "upgrade: 1")]
    [InlineData(UpgradeTypes.MiniMineNewMiners, "unit: 1", "upgrade: 4")]
    public void UpgradesAreToldByTheNumbersOfTheirBuildings(UpgradeTypes type, string? first, string second)
    {
        using var game = new GameRun(hasSite: true);
        game.Play(9);
        var unit = game.Unit(type);
        var before = Read(game).Count;
        unit.Buy(spendMoney: false);
        Assert.Equal(first, Read(game).Skip(before).SingleOrDefault()?.Text);
        unit.Buy(spendMoney: false);
        Assert.Equal(second, Read(game)[^1].Text);
        game.Get<TiersAnalyticsService>().ProcessTierUnlocked(UpgradeGroups.DiamondWarehouse, 3);
        Assert.Equal(new Told("diamond_tiers_building", "tiers: diamond_warehouse_3"), Read(game)[^1]);
    }

    private static void BuyGems(GameRun game)
    {
        game.Host.Screen.Resize(1080, 2400);
        game.Close(WindowLayers.All);
        game.Play(2);
        game.Open<ShopView>(options: new ShopViewOptions { Path = "hc_counter" });
        game.Play(1.5);
        game.Tap("€0.99");
        game.Tap("Buy");
        game.Tap("Unpack");
        game.Close(WindowLayers.All);
        game.Play(2);
    }

    private static List<Told> Read(GameRun game) =>
    [
        .. game.Lines
            .Select(line => Line().Match(line.Text))
            .Where(match => match.Success)
            .Select(match => new Told(match.Groups[1].Value, match.Groups[2].Value)),
    ];

    [GeneratedRegex("^SessionManager.OnEvent, eventId: (.+?), params: (.*)$")]
    private static partial Regex Line();

    [GeneratedRegex(@"(?:^|, )(\w+): ")]
    private static partial Regex Name();

    private sealed record Told(string Id, string Text)
    {
        public IEnumerable<string> Names => Name().Matches(Text).Select(match => match.Groups[1].Value);
    }
}
