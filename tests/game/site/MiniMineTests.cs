using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Site;
using Shaftwell.Vehicles;

namespace GameTests.Site;

public sealed class MiniMineTests
{
    [Fact]
    public void TrolleysBringAsMuchAsTheMineIsSaidTo()
    {
        using var run = new GameRun(hasSite: true, bought: [UpgradeGroups.MiniMine]);
        run.Start();
        var units = run.Get<EnvironmentModel>();
        var line = run.Host.Scene.All<MiniMineLine>().Single();
        units.GetUnitModel(UpgradeTypes.MiniMineTrolleyAmount)!.Level = 4;
        run.Play(60);
        Assert.Equal(4, line.Railway.Spawner.Vehicles.Count);
        var brought = 0.0;
        line.Railway.UnloadPoint.SupplyStartedAction.Add(() => brought += line.Railway.UnloadPoint.Vehicle!.LoadAmount);
        const int minutes = 20;

        for (var i = 0; i < minutes * 60; i++)
        {
            run.Play(1);
            run.Host.Scene.First<FactoryStats>()!.Restart();
        }

        var said = new MiniMineLineModel(units);
        Assert.Equal(said.OrePerMinute, brought / minutes, 0.3 * said.OrePerMinute);
        Assert.Empty(run.Errors);
    }

    /// <summary>The mission asks for any vehicle, and may itself lead the player to a trolley.</summary>
    [Fact]
    public void TrolleyCountsAmongTheVehiclesThatThePlayerHurries()
    {
        using var run = new GameRun(hasSite: true, bought: [UpgradeGroups.MiniMine]);
        run.Start();
        run.Player.Level = 3;
        run.Get<IPrestigeService>().RecreateMissionsForLevel();
        var mission = run.Get<IPrestigeService>().Missions.First(static mission => mission.IsForHands);
        run.PlayUntil(() => FindTrolley()?.CanHurry == true);
        var before = mission.Amount;
        FindTrolley()!.OnTap();
        Assert.Equal(before + 1, mission.Amount);

        VehicleView? FindTrolley() => run.Host.Scene.First<MiniMineLine>()!.Railway.Spawner.Vehicles.FirstOrDefault();
    }
}
