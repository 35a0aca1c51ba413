/*
 * Plays one deed of the player for each kind of mission and compares the amount that the mission
 * has counted with the amount in a table. The table is keyed by kind and condition, and its keys
 * also name the test cases. A case sets up a rank with that one mission, does the deed on a
 * running game, lets time pass and reads the result. The order matters: the mission has to exist
 * before the deed, or there is nothing that could count it. Two further tests check that a claimed
 * mission goes quiet and that no kind is left out of the table.
 */
using Player;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Vehicles;
using Wicker.Models;

namespace GameTests.Progression;

/// <summary>Does for each kind of mission what a player does: one that doesn't count ends somebody's game.</summary>
public sealed class MissionKindTests : IDisposable
{
    /// <summary>By kind and what the mission is about: what the player does, and how much that is.</summary>
    private static readonly Dictionary<(string Kind, string About), (Action<GameRun> Play, double Amount)> Deeds = new()
    {
        [("quest_manager_1", "")] = (game => Hire(game, level: 1), 1),
        [("quest_manager_2", "")] = (_ => StaffHeadOffice.UpgradeStaffEvent.Raise(), 1),
        [("quest_manager_3", "")] = (game =>
        {
            // The seven cards go into the total by hand and the expected amount is 7 as well, so
            // the hire after it adds nothing of its own to the count.
            game.Get<IStaffMissionModel>().TotalCardsStaffAmount += 7;
            Hire(game, level: 1);
        }, 7),
        [("quest_manager_4", "")] = (game =>
        {
            // Begin gives the mission a context amount of 2, and of these two calls with levels 1
            // and 2 the expected count is 1, not 2.
            Hire(game, level: 1);
            Hire(game, level: 2);
        }, 1),
        [("quest_buildings_1", "")] = (BuyExcavator, 1),
        [("quest_buildings_1", "GoldMine")] = (BuyExcavator, 1),
        [("quest_buildings_1", "GoldMineExcavatorBw")] = (BuyExcavator, 1),
        [("quest_buildings_1", "GoldRefinery")] = (BuyExcavator, 0),
        [("quest_buildings_2", "")] = (BuyTier, 1),
        [("quest_buildings_2", "GoldMine")] = (BuyTier, 1),
        [("quest_buildings_2", "Exchange")] = (BuyTier, 0),
        [("quest_buildings_2", "GoldMineWarehouse")] = (BuyFourVehicles, 2),
        [("quest_vehicles_1", "")] = (game => Buy(game, UpgradeTypes.GoldRefineryDumperAmount), 3),
        [("quest_vehicles_2", "")] = (game => game.Host.Scene.First<IVehicleView>()!.SpeedUp(), 1),
        [("quest_vehicles_3", "Dumper")] = (game => Buy(game, UpgradeTypes.GoldRefineryDumperAmount), 135),
        [("quest_coins_1", "")] = (game => game.Get<IRewardService>().AddCoins(300.5, refreshUi: false), 300),
        [("quest_coins_2", "")] = (game => game.Get<IRewardService>().TryWithdrawCoins(300), 300),
        [("quest_coins_3", "")] = (BuyExcavator, -1),
        [("quest_time_1", "")] = (game => Report(game, MissionTriggerKey.DailyBonus), 1),
        [("quest_time_2", "")] = (game => Report(game, MissionTriggerKey.WelcomeBonus), 1),
        [("quest_time_3", "")] = (game => Report(game, MissionTriggerKey.OpenChest), 1),
        [("quest_bonus_1", "FastForward")] = (game => Report(game, MissionTriggerKey.FastForward), 1),
    };

    /// <summary>
    /// xUnit makes a new object of this class for each case, so no deed leaves its traces in the
    /// game of another.
    /// </summary>
    private readonly GameRun game = new(hasSite: true);

    /// <summary>
    /// The game runs for a while first, so that the deeds find a site with its vehicles and
    /// buildings at work.
    /// </summary>
    public MissionKindTests() => game.Play(8);

    /// <summary>
    /// Hands out the two strings of a key and not the deed itself, which the test looks up again.
    /// MemberData needs it static.
    /// </summary>
    public static TheoryData<string, string> Kinds => [.. Deeds.Keys.Select(key => (key.Kind, key.About))];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Runs once for each key of the table. An expected 0 is a case too: an excavator for the gold
    /// mine must not count for a mission about the refinery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void WhatThePlayerDoesCountsForItsMission(string kind, string about)
    {
        var mission = Begin(kind, about);
        var (play, amount) = Deeds[(kind, about)];
        play(game);
        // The amount is read only after the game has moved on, so news that travels with the
        // game's updates has arrived.
        game.Play(1);
        // A negative amount in the table stands for a figure that is known only at run time: for
        // "quest_coins_3" the mission must show the income per minute that the model holds after
        // the purchase.
        Assert.Equal(amount < 0 ? game.Get<SoftCurrencyIncomeModel>().IncomePerMinute : amount, mission.Amount);
        Assert.Empty(game.Errors);
    }

    /// <summary>Each news of it is saved, and weighed by whatever gives advice.</summary>
    [Fact]
    public void NothingIsHeardOfAMissionThatIsClaimed()
    {
        var mission = Begin("quest_time_3", "");
        var news = 0;
        mission.UpdateEvent.Add(() => news++);
        Report(game, MissionTriggerKey.OpenChest);
        Assert.Equal(1, news);
        mission.Finish();
        mission.TryClaim(showSfx: false);
        // Finishing and claiming may bring news themselves. Counting from zero again leaves just
        // what the second report causes.
        news = 0;
        Report(game, MissionTriggerKey.OpenChest);
        Assert.Equal(0, news);
    }

    /// <summary>
    /// Assert.Equal compares the order too, so the table has to name the kinds in the order of
    /// MissionKind.All. Distinct keeps the first of each: the four entries of "quest_buildings_1"
    /// become one.
    /// </summary>
    [Fact]
    public void EveryKindOfMissionIsTried() =>
        Assert.Equal(MissionKind.All.Select(kind => kind.Type), Deeds.Keys.Select(key => key.Kind).Distinct());

    private static void Report(GameRun game, MissionTriggerKey key) =>
        game.Get<ITriggerService>().Track(TriggerType.Trigger, $"{key}");

    private static void BuyExcavator(GameRun game) => Buy(game, UpgradeTypes.GoldMineExcavatorBw);

    /// <summary>
    /// Sets the coins high enough first and asserts that the purchase went through, so that a
    /// refusal fails here and not as a wrong count later on.
    /// </summary>
    private static void Buy(GameRun game, UpgradeTypes type)
    {
        game.Player.Coins = 1e9;
        Assert.True(game.Unit(type).Buy(spendMoney: true));
    }

    private static void BuyTier(GameRun game)
    {
        game.Player.Coins = 1e9;
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
    }

    /// <summary>A warehouse grows with every second one, whichever window sells them.</summary>
    private static void BuyFourVehicles(GameRun game)
    {
        // Two rounds of two purchases make four vehicles. With one step for every second vehicle
        // that is 4 / 2 = 2, the amount in the table.
        for (var pair = 0; pair < 2; pair++)
        {
            Buy(game, UpgradeTypes.GoldRefineryDumperAmount);
            Buy(game, UpgradeTypes.ExchangeLorriesAmount);
        }
    }

    private static void Hire(GameRun game, int level)
    {
        // The event carries no person and no level, so the level must be set before it is raised.
        // First throws if nobody is left to hire.
        game.Get<IStaffCollectionModel>().StaffList.First(person => !person.IsUnlocked).Level = level;
        StaffHeadOffice.HireEvent.Raise();
    }

    /// <summary>Lets a rank have a single mission, which asks for more than anybody does here.</summary>
    private Mission Begin(string kind, string about)
    {
        // The target of 1e9 keeps the deeds from finishing the mission. An empty condition string
        // becomes an empty list, which means a mission about nothing in particular.
        var data = new MissionData
        {
            Id = 1,
            Type = kind,
            Target = 1e9,
            Context = new MissionContext { Conditions = about.Length > 0 ? [about] : [], Amount = 2 },
        };
        // Both models must be configured before the missions are recreated: the first holds the
        // mission with Id 1, the second maps rank 1 to the list of Ids [1]. Assert.Single then
        // fails unless exactly this mission results.
        game.Get<MissionsCollectionModel>().Configure(new MissionsCollectionModel.MissionCollectionData(1, [data]));
        game.Get<MissionsConfigModel>()
            .Configure(new MissionsConfigModel.MissionConfigData(1, new Dictionary<int, List<int>> { [1] = [1] }));
        game.Get<IPrestigeService>().RecreateMissionsForLevel();
        return Assert.Single(game.Get<IPrestigeService>().Missions);
    }
}
