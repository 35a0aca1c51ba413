using System.Numerics;
using Engine.Scene;
using Shaftwell.Scene.Waypoints;
using Shaftwell.Vehicles;

namespace GameTests.Vehicles;

public sealed class TruckTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly List<RouteFollower> trucks = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void TruckWaitsBehindAnotherAndFollowsItRound()
    {
        var route = Square(load: -1);
        var (behind, ahead) = (Add(), Add());
        behind.PutOn(route);
        ahead.PutOn(route, 1);
        ahead.IsPaused = true;
        game.Play(6, 0.02);
        Assert.Equal(14, behind.SceneObject.WorldPosition.Z, 0.15);

        ahead.IsPaused = false;

        for (var i = 0; i < 300; i++)
        {
            game.Play(0.1, 0.02);
            var gap = Vector3.Distance(behind.SceneObject.WorldPosition, ahead.SceneObject.WorldPosition);
            Assert.True(gap > 5.5f, $"{gap} after {i} steps");
        }

        Assert.NotEqual(14, behind.SceneObject.WorldPosition.Z, 0.15);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 2)]
    public void LoadedTruckNeverGoesBackBeforeTheLoadPoint(bool isLoaded, int wayPoint)
    {
        var route = Square(load: 2);
        var truck = Add();
        truck.AdjustToNewRoute(route, isLoaded);
        Assert.Equal(route.WayPoints[wayPoint].WorldPosition, truck.SceneObject.WorldPosition);
    }

    private Route Square(int load)
    {
        var route = new Route("Square") { LoadingTriggerClosestWaypointIndex = load };
        route.AddWayPoint(Vector3.Zero);
        route.AddWayPoint(new Vector3(0, 0, 20));
        route.AddWayPoint(new Vector3(20, 0, 20));
        route.AddWayPoint(new Vector3(40, 0, 0));
        game.Host.Scene.Add(route);
        return route;
    }

    private TruckFollower Add()
    {
        var truck = new TruckFollower { MoveSpeed = 5, TrafficJamController = new TrafficJamController(trucks, 6) };
        trucks.Add(truck);
        game.Host.Scene.Add(new SceneObject { truck });
        return truck;
    }
}
