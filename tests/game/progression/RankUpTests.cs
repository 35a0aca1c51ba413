using Engine.Storage;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Vehicles;
using Wicker.Models;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Progression;

/// <summary>A player who has done everything at his rank.</summary>
public sealed class RankUpTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("rank").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void SiteBeginsAnewWhileMinesAndGemsStay()
    {
        using var game = Start();
        var (player, units) = (game.Get<IMiningPlayerModel>(), game.Get<EnvironmentModel>());
        player.Level = 5;
        game.Get<IPrestigeService>().RecreateMissionsForLevel();
        player.Coins = 1e9;
        units.GetUnitModel(GoldMineExcavatorBw)!.Level = 14;
        units.GetUnitModel(GoldRefineryDumperAmount)!.Level = 4;
        game.Get<TiersModel>().UpgradeTierLevel(UpgradeGroups.GoldMine);
        game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!.Bought = true;
        game.Host.Scene.First<LevelBinder>()!.NextLevel();
        game.Play(60);
        ClaimEverything(game);
        Assert.Equal(1, player.Progress);

        var gems = player.Hard;
        var switched = 0;
        game.Get<PrestigeSwitchedSignal>().Add(() => switched++);
        game.Get<SwitchPrestigeSignal>().Dispatch();
        Assert.Equal((1, 6, 0f), (switched, player.Level, player.Progress));
        Assert.True(player.Hard >= gems && gems > 0);
        AssertFresh(game);

        // What the old rank has set in motion must not reach the new one.
        game.Play(2);
        Assert.Single(game.Host.Scene.First<VehicleService>()!.Vehicles);
        Assert.Equal(0, game.Host.Scene.First<FactoryStats>()!.GoldBars);
    }

    [Fact]
    public void NextStartFindsTheNewRankOnceThePlayerHasSeenIt()
    {
        using (var game = Start())
        {
            game.Get<EnvironmentModel>().GetUnitModel(GoldMineExcavatorBw)!.Level = 14;
            game.Play(20);
            ClaimEverything(game);
            game.Get<SwitchPrestigeSignal>().Dispatch();
            game.Host.Step(0.02);
        }

        using var next = Start();
        Assert.Equal(2, next.Get<IMiningPlayerModel>().Level);
        AssertFresh(next);
    }

    [Fact]
    public void NothingHappensBeforeTheBarIsFull()
    {
        using var game = Start();
        var player = game.Get<IMiningPlayerModel>();
        player.Coins = 777;
        game.Get<IPrestigeService>().Missions[0].Validate(double.MaxValue, append: false);
        game.Get<IPrestigeService>().TryClaimAll(showSfx: false);
        game.Get<SwitchPrestigeSignal>().Dispatch();
        Assert.Equal((1, 0.25f), (player.Level, player.Progress));
        Assert.True(player.Coins > 700);
        Assert.True(game.Get<SaveService>().IsSaveAllowed);
    }

    /// <summary>Released games get other missions now and then, and players of the preview had none at all.</summary>
    [Fact]
    public void BarFollowsTheClaimsWhenAnUpdateChangesTheMissions()
    {
        using (var game = Start())
        {
            ClaimEverything(game);
            game.Host.Quit();
        }

        var path = Path.Combine(folder, "prestige.data");
        var save = Json.Read<PrestigeMissionsSave>(File.ReadAllText(path))!;
        save.Missions![1].Id = 9999;
        File.WriteAllText(path, Json.Write(save));

        using var next = Start();
        Assert.Equal(0.75f, next.Get<IMiningPlayerModel>().Progress);
        ClaimEverything(next);
        Assert.Equal(1, next.Get<IMiningPlayerModel>().Progress);
    }

    private static void ClaimEverything(GameRun game)
    {
        var missions = game.Get<IPrestigeService>();

        foreach (var mission in missions.Missions)
        {
            mission.Validate(mission.Target, append: false);
        }

        missions.TryClaimAll(showSfx: false);
    }

    private static void AssertFresh(GameRun game)
    {
        var units = game.Get<EnvironmentModel>();
        var fleets = Line.Diamond.Warehouse.Fleets.Select(fleet => fleet.Amount).ToList();
        var ownsDiamonds = game.Get<GameFlowModel>().GetBuilding(UpgradeGroups.DiamondMine)!.Bought;
        Assert.All(units.GetRegister(UnitModelVariations.Upgradable).Values, unit =>
            Assert.Equal(ownsDiamonds && fleets.Contains(unit.Type) ? 1 : unit.InitialLevel, unit.Level));
        Assert.All(game.Get<TiersModel>().TierLevels.Values, tier => Assert.Equal(1, tier));
        Assert.InRange(game.Get<IMiningPlayerModel>().Coins, 5000, 1e5);
        Assert.Equal(0, game.Host.Scene.First<LevelBinder>()!.CurrentLevel);
        Assert.InRange(game.Host.Scene.First<MineStats>()!.Ore, 0, 100);
        Assert.Equal(0, game.Host.Scene.First<FactoryStats>()!.Ore);
        Assert.All(game.Get<IPrestigeService>().Missions, mission => Assert.False(mission.IsComplete));
    }

    private GameRun Start()
    {
        var game = new GameRun(folder, hasSite: true);
        game.Play(6);
        return game;
    }
}
