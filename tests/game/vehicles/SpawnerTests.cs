using Shaftwell.Production;
using Shaftwell.Vehicles;

namespace GameTests.Vehicles;

public sealed class SpawnerTests : IDisposable
{
    private readonly Site site = new(dumpers: 0);
    private readonly UnitModel amount;

    public SpawnerTests() => amount = site.Unit(UpgradeTypes.GoldRefineryDumperAmount);

    public void Dispose() => site.Dispose();

    [Fact]
    public void BoughtVehiclesComeOneAfterAnotherAndSurplusOnesGoAtOnce()
    {
        var spawner = Open();
        site.Run(1);
        amount.Level = 3;
        site.Run(1.4);
        Assert.Empty(spawner.Vehicles);
        site.Run(0.2);
        Assert.Single(spawner.Vehicles);
        site.Run(14);
        Assert.Equal([0, 1, 2], spawner.Vehicles.Select(vehicle => vehicle.VehicleIndex));

        var first = spawner.Vehicles[0];
        amount.Level = 1;
        Assert.Same(first, Assert.Single(spawner.Vehicles));
    }

    [Fact]
    public void VehiclesOfASavedGameAlreadyDriveWhenItBegins()
    {
        amount.Level = 5;
        var spawner = Open();
        site.Run(0.02);
        Assert.Equal(5, spawner.Vehicles.Count);
        Assert.Equal(5, spawner.Vehicles.Select(vehicle => vehicle.Position).Distinct().Count());
    }

    [Fact]
    public void VehicleWaitsUnseenUntilTheFirstTutorialIsOver()
    {
        site.Tutorial = new Site.Tutorials();
        amount.Level = 2;
        var spawner = Open();
        site.Run(9);
        var held = Assert.Single(spawner.Vehicles);
        Assert.False(held.SceneObject.Active);

        site.Tutorial.IsMainDone = true;
        site.Tutorial.SetTutorialAsDone("main_tutorial");
        site.Run(9);
        Assert.Equal(2, spawner.Vehicles.Count);
        Assert.All(spawner.Vehicles, vehicle => Assert.True(vehicle.SceneObject.Active));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void NewRankReplacesTheVehiclesFromTheSecondOn(int rank, bool keepsThem)
    {
        site.Get<IMiningPlayerModel>().Level = rank;
        amount.Level = 1;
        var spawner = Open();
        site.Run(0.1);
        var before = spawner.Vehicles[0];
        spawner.Restart();
        site.Run(0.1);
        Assert.Equal(keepsThem ? 1 : 0, spawner.Vehicles.Count);
        site.Run(0.3);
        Assert.Equal(keepsThem, Assert.Single(spawner.Vehicles) == before);
    }

    private VehicleLevelService Open() => site.Open(Haulage.GoldOre, new Store(), new Store()).Spawner;
}
