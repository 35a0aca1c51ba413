using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Scene;
using Shaftwell.Attic;
using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Vehicles;
using Island = GameTests.Vehicles.Site;
using Store = GameTests.Vehicles.Store;

namespace GameTests.Attic;

/// <summary>The trucks that need no road, as the gallery shows them.</summary>
public sealed class TruckTests : IDisposable
{
    private readonly Island site = new();
    private readonly Store from = new();
    private readonly Store to = new() { Stock = 0 };

    public void Dispose() => site.Dispose();

    [Fact]
    public void TrucksGoRoundWithGoodsAndKeepBehindEachOther()
    {
        var spawner = Send(TruckKind.GoldShippingTruck, UpgradeTypes.ExchangeLorriesAmount, 4);
        var closest = float.MaxValue;

        for (var i = 0; i < 1800; i++)
        {
            site.Run(0.1);
            var places = spawner.AllSpawnedVehicles.Select(truck => truck.Truck.Position).ToList();
            closest = places.SelectMany((place, index) => places.Skip(index + 1), Vector3.Distance).Append(closest).Min();
        }

        Assert.Equal(4, spawner.AllSpawnedVehicles.Count);
        Assert.InRange(closest, spawner.AllowedClosestDistance - 0.3f, 100);
        Assert.All(spawner.AllSpawnedVehicles, truck => Assert.True(truck.Truck.Capacity > 0));
        Assert.InRange(to.Visits, 12, 40);
        Assert.Equal(1e9, from.Stock + to.Stock + spawner.AllSpawnedVehicles.Sum(truck => truck.Truck.LoadAmount), 1e-3);
    }

    [Fact]
    public void ExcavatorFillsOneTruckAfterAnotherOnceThereIsOre()
    {
        from.Stock = 0;
        var spawner = Send(TruckKind.MiningTruck, UpgradeTypes.Diamond_DumpersAmount, 2);
        site.Run(60);
        var (first, second) = (spawner.AllSpawnedVehicles[^1].Truck, spawner.AllSpawnedVehicles[0].Truck);
        Assert.Equal((false, false), (first.IsDriving, second.IsDriving));

        from.Stock = first.Capacity + 1;
        site.Run(8);
        Assert.Equal((true, true, 1), (first.IsFullyLoaded, first.IsDriving, from.Stock));
        site.Run(4);
        Assert.Equal((1, 0), (second.LoadAmount, from.Stock));
        site.Run(60);
        Assert.Equal(first.Capacity + 1, to.Stock);
    }

    [Fact]
    public void PressHurriesATruckUnlessItWaitsOrTheViewIsStretched()
    {
        var spawner = Send(TruckKind.GoldShippingTruck, UpgradeTypes.ExchangeLorriesAmount, 1);
        var rig = new CameraRig();
        site.Add(new TrucksClicker(), rig);
        site.Run(1);
        var truck = spawner.AllSpawnedVehicles[0].Truck;
        var speed = truck.Pace.Speed;
        truck.LoadUnloadPause(true);
        Press();
        Assert.False(truck.IsAccelerated);

        truck.LoadUnloadPause(false);
        Host.Current.Input.Scroll(2);
        site.Run(0.02);
        Press();
        Assert.False(truck.IsAccelerated);

        site.Run(1);
        Press();
        Assert.True(truck.Pace.Speed > speed);
        site.Run(truck.Pace.AccelerationDuration);
        Assert.Equal(speed, truck.Pace.Speed);

        void Press()
        {
            rig.Camera.LookAt(truck.Position);
            Host.Current.Input.TouchDown(0, Host.Current.Screen.Size / 2);
            site.Run(0.02);
            Host.Current.Input.TouchUp(0);
            site.Run(0.02);
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 2)]
    public void LoadedTruckNeverGoesBackBeforeTheLoadPoint(double load, int wayPoint)
    {
        var spawner = Send(TruckKind.GoldShippingTruck, UpgradeTypes.ExchangeLorriesAmount, 1);
        site.Run(1);
        var truck = spawner.AllSpawnedVehicles[0].Truck;
        truck.Load(load);
        var route = new TruckRoute("Square") { LoadingTriggerClosestWaypointIndex = 2 };
        route.AddWayPoint(truck.Position);
        route.AddWayPoint(truck.Position + new Vector3(0, 0, 20));
        route.AddWayPoint(truck.Position + new Vector3(20, 0, 20));
        route.AddWayPoint(truck.Position + new Vector3(40, 0, 0));
        site.Add(route);
        spawner.AdjustVehiclesToNewRoute(route);
        Assert.Equal(route.WayPoints[wayPoint].WorldPosition, truck.Position);
    }

    [Fact]
    public void TrucksOfAnOpenRouteLeaveAtItsEndAndOthersCome()
    {
        var route = new TruckRoute("Straight");
        route.AddWayPoint(Vector3.Zero);
        route.AddWayPoint(new Vector3(0, 0, 30));
        var seen = new List<string>();
        var spawner = new VehiclesSpawner
        {
            UpgradeTypeToIncreaseVehiclesCount = UpgradeTypes.GoldRefineryDumperAmount,
            InitialVehiclesCount = 1,
            AllowedClosestDistance = 5,
            DestroyVehicleWhenReachesPathEnd = true,
            RouteCurrent = route,
            Vehicle = new Template("Truck", () => new SceneObject
            {
                new TruckBase { AssetPack = new(new Template("Body", () => new SceneObject())) },
            }),
        };
        spawner.VehicleSpawned.Add(truck => seen.Add(truck.SceneObject.Name));
        site.Add(route, spawner);
        site.Run(6);
        Assert.Equal(["Truck_1", "Truck_2"], seen);
        site.Run(20);
        Assert.InRange(seen.Count, 5, 9);
        Assert.Equal(2, spawner.AllSpawnedVehicles.Count);

        spawner.IsSpawningEnabled = false;
        spawner.Restart();
        site.Run(1);
        Assert.Empty(Host.Current.Scene.All<TruckFollower>());
    }

    [Fact]
    public void FirstLessonNeverWaitsForATruck()
    {
        using var game = new GameRun(hasLesson: true);
        game.Start();
        var trucks = new CareerLogic(TruckKind.GoldShippingTruck, from, to);
        game.Host.Scene.Add(new SceneObject { from, to, trucks });
        game.Play(0.2, 0.02);
        var truck = trucks.Spawner.AllSpawnedVehicles[0].Truck;
        Assert.Equal((true, true), (truck.IsFullyLoaded, truck.IsDriving));

        // Nor does the player have to tap twice.
        truck.OnTap();
        game.Play(truck.Pace.AccelerationDuration + 0.5, 0.02);
        Assert.True(truck.IsAccelerated);
    }

    [Fact]
    public void VehiclesGoOnAlongThePathOfTheLayersThatAreDug()
    {
        using var game = new GameRun(hasSite: true);
        game.Start();
        var spawner = game.Host.Scene.All<VehicleLevelService>()
            .First(static service => service.VehiclesAmount == UpgradeTypes.GoldRefineryDumperAmount);
        var binder = game.Host.Scene.First<LevelBinder>()!;
        var next = new VehiclePath(SiteLine.RoadOf(Line.Gold.Lorries), startDistance: 4);
        game.Host.Scene.Add(new("Roads")
        {
            next,
            new VehicleRouteService
            {
                Vehicles = spawner, LevelBinder = binder, PathList = [spawner.CurrentSelectedPath, next],
            },
        });
        binder.NextLevel();
        binder.NextLevel();
        binder.NextLevel();
        Assert.NotSame(next, spawner.CurrentSelectedPath);

        var dumper = spawner.Vehicles[0];
        var before = dumper.Distance;
        binder.NextLevel();
        Assert.Same(next, spawner.CurrentSelectedPath);
        Assert.Equal(before, dumper.Distance, 0.1f);
        Assert.InRange(Vector3.Distance(next.Track.PositionAt(before), dumper.Position), 0, 0.2f);
    }

    private VehiclesSpawner Send(TruckKind kind, UpgradeTypes amount, int count)
    {
        site.Unit(amount).Level = count;
        var trucks = new CareerLogic(kind, from, to);

        if (kind.Load == null)
        {
            var (loader, pile) = (new Loader(Palette.Diamond), new RocksChunk());
            site.Add(loader, new RockPile() { pile });
            trucks.AddLoader(new DiamondExcavatorSmall { Loader = loader, RocksChunk = pile, DiamondMineStats = from });
        }

        site.Add(from, to, trucks);
        return trucks.Spawner;
    }
}
