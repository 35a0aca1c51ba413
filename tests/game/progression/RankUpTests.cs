/*
 * Checks what the step to the next rank resets, keeps, pays and writes to the disk. Develop brings
 * a game to a rich and finished rank 5; AssertDeveloped and AssertFresh then describe a site
 * wholly before the switch and wholly after it. Tests of saved games run one game, quit it so that
 * it saves, change its file with ChangeSavedMissions and start another on the same folder, and
 * that order matters. Others begin with a player made for the case and need no file.
 */
using Engine.Scene;
using Engine.Storage;
using EngineTests;
using Player;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Tutorial;
using Shaftwell.Vehicles;
using Wicker.Models;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Progression;

/// <summary>A player who has done everything at his rank.</summary>
public sealed class RankUpTests : RestartTests
{
    [Fact]
    public void SiteBeginsAnewWhileMinesAndGemsStay()
    {
        using var game = Start();
        var player = game.Player;
        Develop(game);
        AssertDeveloped(game);
        var gems = player.Hard;
        var switched = 0;
        var refinery = game.Host.Scene.First<FactoryStats>()!;
        // Ore has to lie on the conveyor at the moment of the switch, or the last checks would
        // have nothing in motion to catch.
        game.PlayUntil(() => refinery.Conveyor.AccumulatedResource > 0);
        game.Get<PrestigeSwitchedSignal>().Add(() => switched++);
        game.Get<SwitchPrestigeSignal>().Dispatch();
        // One signal, and one rank more than the 5 that Develop sets, with an empty bar.
        Assert.Equal((1, 6, 0f), (switched, player.Level, player.Progress));
        Assert.True(player.Hard >= gems && gems > 0);
        AssertFresh(game);

        // What the old rank has set in motion must not reach the new one.
        game.Play(2);
        Assert.Single(game.Host.Scene.First<VehicleService>()!.Vehicles);
        Assert.Equal((0, 0), (refinery.GoldBars, refinery.Conveyor.OreOnItsWay));
    }

    /// <summary>A player is told how many upgrades his first coins buy, however much he has bought before.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void FirstCoinsBuyAsManyUpgradesAsPromised(int rank)
    {
        // Rank 0 is where a game with the lesson begins; without it the player starts at rank 1,
        // as the check below confirms.
        using var game = rank == 0 ? new GameRun(hasSite: true, hasLesson: true) : new GameRun(hasSite: true);
        game.Play(8);
        var player = game.Player;
        Assert.Equal(rank, player.Level);

        if (rank > 0)
        {
            // Levels bought now make the old site dearer, so a promise reckoned from its present
            // prices would not match the purchases on the fresh site.
            player.Coins = 1e6;
            BuyTheCheapest(game);
        }

        // The promise is taken before the switch and the purchases are counted after it, for
        // comparing the two is the whole test.
        var promised = game.Get<RankStart>().CountUpgrades(rank + 1);
        game.BeginNextRank();
        Assert.Equal(rank + 1, player.Level);
        Assert.Equal(promised, BuyTheCheapest(game));
    }

    /// <summary>What a rank brings is felt before anything is bought: a lasting booster, and managers who help any site.</summary>
    [Theory]
    [InlineData(1, 1.04, "+20%", "+80%")]
    [InlineData(2, 1.14, "+80%", "+170%")]
    public void NextRankEarnsMoreAtOnce(int rank, double fromManagers, string before, string after)
    {
        using var game = new GameRun(player: new() { Level = rank, Soft = 5000 });
        game.Play(8);
        var (income, player) = (game.Get<SoftCurrencyIncomeModel>(), game.Player);
        var last = income.IncomePerMinute;
        var boost = game.Get<IRankBoosts>().Find(rank + 1)!;
        Assert.Equal((before, after), (boost.LastTotalText, boost.TotalText));
        game.BeginNextRank();
        game.Play(0.1);
        // The booster alone gives 1.5 in both cases: 1.8 / 1.2 from +20% to +80%, and 2.7 / 1.8
        // from +80% to +170%. What is left after dividing by it is the share of the managers, at
        // least 4% or 14% and at most 30%.
        Assert.InRange(income.IncomePerMinute / last / 1.5, fromManagers, 1.3);
    }

    [Fact]
    public void PartOfTheSiteThatFailsDoesNotBreakTheRankUpInTwo()
    {
        using var game = Start();
        // Its Restart throws in the middle of the rank-up, and level, site and chest must come out
        // as if it had not.
        game.Host.Scene.Add(new SceneObject { new BrokenPart() });
        game.BeginNextRank();
        Assert.Equal(2, game.Player.Level);
        AssertFresh(game);
        Assert.True(game.Get<IRewarding>().IsRewardingNow);
    }

    /// <summary>Pulls the plug at each step in which the new rank gets to the disk.</summary>
    [Fact]
    public void NextStartFindsAllOfTheOldRankOrAllOfTheNewOne()
    {
        using (var game = Start())
        {
            Develop(game);
            game.Host.Quit();
        }

        // The finished rank 5 is kept in memory, because each pass of the loop has to begin from
        // the same files.
        var files = Directory.GetFiles(Folder, "*", SearchOption.AllDirectories);
        var texts = Array.ConvertAll(files, File.ReadAllText);
        var ranks = new List<int>();
        DyingDisk disk;

        do
        {
            Directory.Delete(Folder, true);
            // Writing a file does not create its folder, so the save folder must be there before
            // the texts are put back.
            Directory.CreateDirectory(Path.Combine(Folder, SaveLoadManager.FolderName));
            Array.ForEach([.. files.Zip(texts)], file => File.WriteAllText(file.First, file.Second));
            disk = new DyingDisk();

            using (var game = Start(disk))
            {
                game.Get<SwitchPrestigeSignal>().Dispatch();
                // The disk gets 0 steps in the first pass, 1 in the second and so on. It is
                // limited only after the signal, so the start of the game and the dispatch don't
                // use up any steps.
                disk.StepsLeft = ranks.Count;
                game.Play(0.1);
            }

            // This start has a working disk and sees just what the dying one has kept.
            using var next = Start();
            ranks.Add(next.Player.Level);
            // The level tells which rank was found, and everything else must then belong to that
            // same rank; a mixture fails in either check.
            Action<GameRun> check = ranks[^1] == 5 ? AssertDeveloped : AssertFresh;
            check(next);
        }
        while (disk.IsDead);

        // Both outcomes have to occur, the old rank first. Otherwise the loop would not have cut
        // the writing on both sides of the moment that counts.
        Assert.Equal([5, 6], ranks.Distinct());
    }

    [Fact]
    public void NothingHappensBeforeTheBarIsFull()
    {
        using var game = Start();
        var player = game.Player;
        player.Coins = 777;
        // One mission of four is done and claimed, which fills the bar to 0.25, so the signal
        // below comes too early and must change nothing.
        game.Get<IPrestigeService>().Missions[0].Validate(double.MaxValue, append: false);
        game.Get<IPrestigeService>().TryClaimAll(showSfx: false);
        game.Get<SwitchPrestigeSignal>().Dispatch();
        Assert.Equal((1, 0.25f), (player.Level, player.Progress));
        Assert.True(player.Coins > 700);
        // A refused switch must leave saving allowed, or the player would lose what he does from
        // then on.
        Assert.True(game.Get<SaveService>().IsSaveAllowed);
    }

    /// <summary>Whoever has no record of that lesson has not had it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LastClaimCallsTheGuideWhateverItPays(bool paysCoins)
    {
        using var game = new GameRun(player: new() { Level = 2, Soft = 1 }, lessons: [ShaftwellTutorials.RankUpOldPlayers]);
        game.Play(8);
        var asked = new List<string>();
        game.Get<StartTutorialSignal>().Add((lesson, _) => asked.Add(lesson));

        // False sorts before true, so the missions for which the comparison holds are claimed
        // last. With paysCoins these are the ones without a lasting reward, otherwise those with
        // one, and the last claim is the one that has to call the guide.
        foreach (var mission in game.Get<PrestigeService>().Missions.OrderBy(mission => (mission.LastingReward == null) == paysCoins).ToList())
        {
            mission.Validate(double.MaxValue, append: false);
            mission.TryClaim(showSfx: true);
        }

        Assert.Contains(ShaftwellTutorials.RankUpOldPlayers, asked);
    }

    [Fact]
    public void BarFollowsTheClaimsWhenAnUpdateChangesTheMissions()
    {
        using (var game = Start())
        {
            game.Get<IPrestigeService>().FinishRank();
            game.Host.Quit();
        }

        // No mission has this number, so the claim behind it is lost: three claims of four remain,
        // and the bar has to show 0.75 instead of the saved 1.
        ChangeSavedMissions(missions => missions[1].Id = 9999);
        using var next = Start();
        Assert.Equal(0.75f, next.Player.Progress);
        next.Get<IPrestigeService>().FinishRank();
        Assert.Equal(1, next.Player.Progress);
    }

    [Fact]
    public void BarFollowsTheClaimsWhenTheirRecordIsDamaged()
    {
        using (var game = Start())
        {
            game.Get<IPrestigeService>().FinishRank();
            game.Host.Quit();
        }

        // With the copy gone, the next start has only the damaged record to go by.
        File.Delete(PathOf("saves.copy"));
        ChangeSavedMissions(missions => missions[^1] = null!);
        using var next = Start();
        // How many claims survive the damage is left open; the bar just has to agree with them, a
        // quarter for each.
        var claimed = next.Get<IPrestigeService>().Missions.Count(mission => mission.Claimed);
        Assert.Equal(claimed / 4f, next.Player.Progress);
        next.Get<IPrestigeService>().FinishRank();
        Assert.Equal(1, next.Player.Progress);
    }

    [Fact]
    public void RankBeyondTheLastOneBecomesTheLast()
    {
        // The level is far above the last rank, while the coins are an ordinary sum that must
        // survive the correction.
        Write(new PlayerSave { Level = 99, Soft = 777 });
        using var game = Start();
        Assert.Equal(PrestigeService.LastRank, game.Player.Level);
        Assert.True(game.Player.Coins >= 777);
        Assert.NotEmpty(game.Get<IPrestigeService>().Missions);
    }

    [Fact]
    public void PurchasesCountThatWereMadeBeforeThereWasAMissionForThem()
    {
        using (var game = Start())
        {
            game.Unit(GoldMineExcavatorBw).Level = 9;
            game.Host.Quit();
        }

        // An empty list makes the next start create the missions anew, so their amounts can only
        // come from the state of the site.
        ChangeSavedMissions(missions => missions.Clear());
        using var next = Start();
        var purchases = next.Get<IPrestigeService>().Missions.Single(mission => mission.Kind.Name == "PurchaseMission");
        // Level 9 less the level 1 that it starts with makes 8 purchases.
        Assert.Equal(8, purchases.Amount);
    }

    /// <summary>Those of a warehouse as well, which come with its vehicles.</summary>
    [Fact]
    public void TiersCountThatWereThereBeforeTheirMission()
    {
        Write(new PlayerSave { Level = 5, Soft = 1e9 });

        using (var game = Start())
        {
            game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
            game.Unit(GoldRefineryDumperAmount).Level = 3;
            game.Host.Quit();
        }

        ChangeSavedMissions(static missions => missions.Clear());
        using var next = Start();
        // One tier comes from the upgrade of the gold mine, the other from the three dumpers of
        // the refinery.
        Assert.Equal(2, next.Get<IPrestigeService>().Missions.Single(static mission => mission.Kind.Name == "ValidateTiersMission").Amount);
    }

    [Fact]
    public void MissionThatIsDoneStaysDoneWhenAnUpdateAsksForMore()
    {
        using (var game = Start())
        {
            game.Get<IPrestigeService>().Missions.ToList().ForEach(static mission => mission.Validate(1e9, append: false));
            game.Host.Quit();
        }

        // Half the amount against the same target looks to the next start like a target that has
        // doubled.
        ChangeSavedMissions(static missions => missions.ForEach(static mission => mission.Amount /= 2));
        using var next = Start();
        Assert.All(next.Get<IPrestigeService>().Missions, static mission => Assert.True(mission.HasReward));
    }

    /// <summary>
    /// Leaves a site that differs from a fresh one in each thing that AssertFresh looks at: levels,
    /// tiers, coins, land level, stocks and missions.
    /// </summary>
    private static void Develop(GameRun game)
    {
        var units = game.Get<EnvironmentModel>();
        game.Player.Level = 5;
        game.Player.Coins = 1e9;
        // The missions belong to the level, so they are made again after it was set and before
        // FinishRank claims them.
        game.Get<IPrestigeService>().RecreateMissionsForLevel();
        game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!.Bought = true;
        game.Get<GameFlowModel>().Update.Raise("upgrade");
        units.SelectUnitModelsByGroup(UpgradeGroups.GoldMine).ForEach(unit => unit.Level = unit.AmountInTiers(1));
        units.GetUnitModel(GoldRefineryDumperAmount)!.Level = 4;
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
        game.Host.Scene.First<LevelBinder>()!.NextLevel();
        // A minute of work puts ore into the mine and the refinery, so that there are stocks for a
        // switch to clear.
        game.Play(60);
        game.Get<IPrestigeService>().FinishRank();
    }

    /// <summary>
    /// Holds right after Develop and also after a restart, so coins get a range: the site may have
    /// earned some in between.
    /// </summary>
    private static void AssertDeveloped(GameRun game)
    {
        Assert.Equal(1, game.Player.Progress);
        Assert.InRange(game.Player.Coins, 1e8, 2e9);
        var digging = game.Unit(GoldMineExcavatorBw);
        Assert.Equal(digging.AmountInTiers(1), digging.Level);
        Assert.Equal(2, game.Get<TiersModel>().GetTierLevel(UpgradeGroups.GoldMine));
        Assert.Equal(1, game.Host.Scene.First<LevelBinder>()!.CurrentLevel);
        Assert.All(game.Get<IPrestigeService>().Missions, mission => Assert.True(mission.Claimed));
    }

    /// <summary>
    /// Allows for what a moment of play can do on a new site, hence the ranges for coins and for
    /// the ore in the mine.
    /// </summary>
    private static void AssertFresh(GameRun game)
    {
        var units = game.Get<EnvironmentModel>();
        var fleets = Line.Diamond.Warehouse.Fleets.Select(fleet => fleet.Amount).ToList();
        var ownsDiamonds = game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!.Bought;
        // Whoever owns the diamond mine has one vehicle in each fleet of its warehouse; all other
        // units are back at their initial level.
        Assert.All(units.GetRegister(UnitModelVariations.Upgradable).Values, unit =>
            Assert.Equal(ownsDiamonds && fleets.Contains(unit.Type) ? 1 : unit.InitialLevel, unit.Level));
        Assert.All(game.Get<TiersModel>().TierLevels.Values, tier => Assert.Equal(1, tier));
        Assert.InRange(game.Player.Coins, 5000, 1e5);
        Assert.Equal(0, game.Host.Scene.First<LevelBinder>()!.CurrentLevel);
        Assert.InRange(game.Host.Scene.First<MineStats>()!.Ore, 0, 100);
        Assert.Equal(0, game.Host.Scene.First<FactoryStats>()!.Ore);
        Assert.All(game.Get<IPrestigeService>().Missions, mission => Assert.False(mission.IsComplete));
        // The vehicles that come with an owned diamond mine are a gift and must not count as
        // purchases.
        Assert.Equal(0, game.Get<IPrestigeService>().Missions
            .Where(mission => mission.Kind.Name == "PurchaseMission").Sum(mission => mission.Amount));
    }

    /// <summary>
    /// Works on the file alone, so it belongs between the end of one game and the start of the
    /// next: a running game would not see the change and could write over it.
    /// </summary>
    private void ChangeSavedMissions(Action<List<MissionSave>> change)
    {
        var path = PathOf("prestige.data");
        var save = Json.Read<PrestigeMissionsSave>(File.ReadAllText(path))!;
        change(save.Missions!);
        File.WriteAllText(path, Json.Write(save));
    }

    /// <summary>
    /// Each game started here uses the same folder, so a second one goes on from what the first has
    /// saved.
    /// </summary>
    private GameRun Start(Disk? disk = null) => new GameRun(Folder, hasSite: true, disk: disk).Start();

    private sealed class BrokenPart : Component, IBaseStats
    {
        public void Restart() => throw new InvalidOperationException("It is broken.");
    }

    /// <summary>
    /// Asks for the offers anew after each purchase, since that changes prices. It ends when there
    /// is no offer or the cheapest can't be bought, and doesn't try dearer ones.
    /// </summary>
    private static int BuyTheCheapest(GameRun game)
    {
        var bought = 0;

        while (game.Get<Assortment>().Offers.MinBy(static unit => unit.UpgradeCost) is { } cheapest && cheapest.CanBuy())
        {
            cheapest.Buy(spendMoney: true);
            bought++;
        }

        return bought;
    }
}
