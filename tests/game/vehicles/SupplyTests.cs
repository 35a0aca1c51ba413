using System.Numerics;
using Engine.Contacts;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace GameTests.Vehicles;

public sealed class SupplyTests : IDisposable
{
    private readonly Site site = new();
    private readonly Store mine = new();
    private readonly Store refinery = new() { Stock = 0 };
    private readonly HaulageLine line;
    private readonly List<(bool IsFull, UpgradeGroups Group)> loadings = [];

    public SupplyTests()
    {
        line = site.Open(Line.Gold.OreVehicles, mine, refinery);
        site.Get<TransportFullSignal>().Add((isFull, group) => loadings.Add((isFull, group)));
    }

    private VehicleView Dumper => line.Spawner.Vehicles[0];

    public void Dispose() => site.Dispose();

    [Fact]
    public void VehicleTakesWhatThereIsAndBringsWhatFits()
    {
        mine.Stock = 8;
        refinery.Room = 5;
        Drive();
        site.Run(14);
        Assert.Equal((0.0, 5.0, 3.0), (mine.Stock, refinery.Stock, Dumper.LoadAmount));
        Assert.Equal([(false, UpgradeGroups.GoldMine)], loadings);
    }

    /// <summary>As when better vehicles for a film are over.</summary>
    [Fact]
    public void VehicleWithMoreThanItHasRoomForIsFull()
    {
        var size = site.Unit(UpgradeTypes.Gold_Dumper_1_Size);
        size.Level++;
        refinery.Room = 0;
        Drive();

        while (loadings.Count == 0)
        {
            site.Run(0.1);
        }

        size.Level--;
        site.Run(0.1);
        Assert.True(Dumper.FreeCapacity < 0);
        site.Run(30);
        Assert.Equal([(true, UpgradeGroups.GoldMine)], loadings);
    }

    [Fact]
    public void EmptyVehiclesPassWhereThereIsNothingToDo()
    {
        mine.Stock = 0;
        Drive();
        var starts = 0;
        line.LoadPoint.SupplyStartedAction.Add(() => starts++);
        line.UnloadPoint.SupplyStartedAction.Add(() => starts++);
        site.Run(30);
        Assert.Equal((0, 0), (starts, mine.Visits + refinery.Visits));
    }

    [Fact]
    public void VehicleStaysForOreThatComesInHeaps()
    {
        line.LoadPoint.WaitsForGoods = true;
        mine.Stock = 0;
        Drive();
        site.Run(20);
        Assert.Same(Dumper, line.LoadPoint.Vehicle);
        Assert.False(Dumper.IsDriving);

        // Whoever buys faster loading just then is shown the loader: this one would go on standing there.
        Assert.Null(line.GetBelow<NextCustomer>()!.Call());
        mine.Stock = 8;
        site.Run(14);
        Assert.Equal((0.0, 8.0), (mine.Stock, refinery.Stock));
    }

    [Fact]
    public void LoaderPutsTheOreInWhenItsBucketIsEmpty()
    {
        var loader = new Loader(Palette.Gold);
        site.Add(loader, new SmallExcavator { SupplyTriggerBase = line.LoadPoint, Loader = loader });
        Drive();
        var start = 0d;
        line.LoadPoint.SupplyStartedAction.Add(() => start = site.Time);

        while (Dumper.LoadAmount == 0)
        {
            site.Run(0.02);
        }

        // Its bucket is empty 5.3 seconds into a clip of 8.2, which is fitted into the time of a loading.
        Assert.Equal(line.LoadPoint.SupplyDuration * 5.3 / 8.2, site.Time - start, 0.06);
        Assert.True(Dumper.IsFullyLoaded);
        Assert.False(loader.Rocks.Active);
        site.Run(3);
        Assert.True(Dumper.IsDriving);
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(0, false)]
    public void StretchOfRoadLetsVehiclesHurryByChance(float percent, bool hurries)
    {
        site.Run(0.1);
        Dumper.GoToTimePosition(4);
        site.Add(
            new CarAutoSpeedUpTrigger { Probability = percent },
            new BoxCollider { Centre = Dumper.Position, Size = new Vector3(2), IsTrigger = true });
        site.Run(0.1);
        Assert.Equal(hurries, Dumper.IsAccelerated);
    }

    /// <summary>Whoever buys haste sees it at once, and not a vehicle that stands and waits.</summary>
    [Theory]
    [InlineData(UpgradeTypes.GoldMineExcavator)]
    [InlineData(UpgradeTypes.GoldRefineryDumpersMovingSpeed)]
    public void VehicleIsServedInNoTimeWhenHasteIsBought(UpgradeTypes haste)
    {
        Drive();
        var isServed = false;
        line.LoadPoint.SupplyStartedAction.Add(() => isServed = true);

        while (!isServed)
        {
            site.Run(0.02);
        }

        var usual = line.LoadPoint.SupplyDuration;
        site.Unit(haste).Level++;
        Dumper.SceneObject.Get<RouteFollowerValuesBalancer>()!.ShowHaste(haste);
        site.Run(usual / 3);
        Assert.True(Dumper.IsDriving);
        Assert.InRange(line.LoadPoint.SupplyDuration, usual / 2, usual);
    }

    [Fact]
    public void VehicleThatDisappearsLeavesThePointFree()
    {
        Drive();
        site.Run(2);
        Dumper.SelfDestroy();
        site.Unit(UpgradeTypes.GoldRefineryDumperAmount).Level = 0;
        site.Run(0.1);
        Assert.Null(line.LoadPoint.Vehicle);
        site.Unit(UpgradeTypes.GoldRefineryDumperAmount).Level = 1;
        site.Run(30);
        Assert.True(refinery.Visits > 0);
    }

    /// <summary>As at the beginning of the first ranks, which keep their vehicles.</summary>
    [Fact]
    public void VehicleThatIsSentElsewhereDrivesOnAndNobodyPaysForIt()
    {
        Drive();
        site.Run(2);
        Assert.Same(Dumper, line.LoadPoint.Vehicle);
        line.SendFirst(0.5f, 0);
        site.Run(0.1);
        Assert.True(Dumper.IsDriving);
        site.Run(line.LoadPoint.SupplyDuration);
        Assert.Equal((null, 0.0), (line.LoadPoint.Vehicle, Dumper.LoadAmount));
    }

    /// <summary>A purchase has sent on the one before it, when the loader had not yet dug for that.</summary>
    [Fact]
    public void NextVehicleGetsABucketOfItsOwn()
    {
        var loader = new Loader(Palette.Gold);
        site.Add(loader, new SmallExcavator { SupplyTriggerBase = line.LoadPoint, Loader = loader });
        Drive();

        while (line.LoadPoint.Vehicle == null)
        {
            site.Run(0.02);
        }

        site.Run(line.LoadPoint.SupplyDuration / 10);
        line.LoadPoint.ServeAtOnce(line.LoadPoint.Vehicle);
        Assert.True(Dumper.IsLoadedFlag);

        // It stands for the next one, which comes right behind it.
        Dumper.Unload();
        Dumper.IsUploaded = false;
        Drive();
        site.Run(line.LoadPoint.SupplyDuration + 2);
        Assert.True(Dumper.IsLoadedFlag);
    }

    /// <summary>As when the player has bought something, and a drone is called to him.</summary>
    [Fact]
    public void DroneThatIsSentOnInTheMidstOfItsLandingFliesAsHighAsBefore()
    {
        site.Unit(Line.Ruby.OreVehicles.Amount).Level = 1;
        var road = site.Open(Line.Ruby.OreVehicles, new Store(), new Store());

        while (road.LoadPoint.Vehicle == null)
        {
            site.Run(0.1);
        }

        var drone = road.LoadPoint.Vehicle;
        site.Run(road.LoadPoint.SupplyDuration / 2);
        Assert.True(drone.Carriage.Position.Y < -1);
        road.LoadPoint.ServeAtOnce(drone);
        site.Run(0.1);
        Assert.Equal(0, drone.Carriage.Position.Y);
    }

    /// <summary>A purchase lets the next one come in a moment, but the last one may hardly have set off.</summary>
    [Fact]
    public void VehicleThatIsCalledStopsBehindTheOneBefore()
    {
        site.Unit(UpgradeTypes.GoldRefineryDumperAmount).Level = 2;
        site.Run(3);

        while (line.LoadPoint.Vehicle != Dumper || line.LoadPoint.SecondsLeft > 0.1)
        {
            site.Run(0.02);
        }

        site.Run(0.2);
        var next = line.Spawner.Vehicles[1];
        next.GoToTimePosition(SiteLine.RoadOf(Line.Gold.OreVehicles).Unload / HaulRoad.UnitsPerSpeed);
        var closest = float.MaxValue;
        line.GetBelow<NextCustomer>()!.Call();

        while (line.LoadPoint.Vehicle != next)
        {
            site.Run(0.02);
            closest = Math.Min(closest, Vector3.Distance(Dumper.Position, next.Position));
        }

        Assert.InRange(closest, 5.2f, 7);
    }

    /// <summary>Who buys faster unloading calls it to its other stop. It must not leave the mine for that before it has any ore.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    public void VehicleThatIsCalledWithoutALoadFetchesOneFirst(double seconds)
    {
        line.LoadPoint.WaitsForGoods = true;
        mine.Stock = 0;
        Drive();
        site.Run(seconds);
        Assert.Null(line.GetAllBelow<NextCustomer>()[1].Call());
        mine.Stock = 8;
        site.Run(14);
        Assert.Equal((0.0, 8.0), (mine.Stock, refinery.Stock));
    }

    /// <summary>Whoever has bought it sees what it brings, and no "+0" where there is no room.</summary>
    [Fact]
    public void BoughtVehicleIsNewUntilItHasBroughtSomething()
    {
        site.Run(0.1);
        site.Unit(UpgradeTypes.GoldRefineryDumperAmount).Level = 2;
        refinery.Room = 0;
        site.Run(60);
        var bought = line.Spawner.Vehicles[1];
        Assert.True(bought.IsNew);
        refinery.Room = 1e9;
        site.Run(60);
        Assert.False(bought.IsNew);
    }

    [Fact]
    public void BedIsTippedOnlyWhileItsOreIsTaken()
    {
        Drive();
        var bed = ((Dumper)Dumper.Model!).Bed;

        while (line.UnloadPoint.Vehicle == null)
        {
            Assert.Equal(0, bed.Roll);
            site.Run(0.1);
        }

        site.Run(line.UnloadPoint.SupplyDuration / 2);
        Assert.Equal(-34, bed.Roll, 0.1f);

        // As when a new rank sends it elsewhere in the midst of that.
        line.SendFirst(0.5f, 0);
        site.Run(0.1);
        Assert.Equal(0, bed.Roll, 0.1f);
    }

    /// <summary>Begins the game with one dumper that is about to reach the load point.</summary>
    private void Drive()
    {
        site.Run(0.1);
        Dumper.GoToTimePosition(SiteLine.RoadOf(Line.Gold.OreVehicles).Length / 3 - 1);
    }
}
