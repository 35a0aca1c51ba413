using System.Numerics;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Scene.Waypoints;

namespace GameTests.Scene;

public sealed class WaypointTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void FollowerDrivesToEachWaypointInTurnAndBackToTheFirst()
    {
        var route = new Route("Triangle");
        var root = new SceneObject("Moves");
        route.Add(root);
        route.AddWayPoint(Vector3.Zero);
        route.AddWayPoint(new Vector3(0, 0, 4));
        route.AddWayPoint(new Vector3(3, 0, 0), root);
        var follower = new Walker();
        game.Host.Scene.Add(route);
        game.Host.Scene.Add(new SceneObject { follower });
        List<string> log = [];
        follower.ReachedWayPointIndexAction.Add(index => log.Add($"{index}"));
        follower.ReachedPathEndAction.Add(() => log.Add("end"));
        follower.PutOn(route);

        root.Position = new Vector3(0, 0, 4);
        game.Play(1, 0.02);
        Assert.Equal(2, follower.SceneObject.WorldPosition.Z, 0.05);
        game.Play(4.5, 0.02);
        Assert.Equal(["1", "2", "end"], log);
        game.Play(1, 0.02);
        Assert.Equal(["1", "2", "end", "0"], log);
    }

    [Fact]
    public void TurnGoesTheShortWayRoundAndNeverTooFar()
    {
        var (west, east) = (Turn(350), Turn(20));
        Assert.Equal(30, Looking.Angle(west, east), 0.01);
        Assert.Equal(25, Looking.Angle(Looking.Towards(west, east, 5), east), 0.01);
        Assert.Equal(east, Looking.Towards(west, east, 40));
    }

    private static Quaternion Turn(float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees));

    private sealed class Walker : RouteFollower
    {
        protected override float Steer(Vector3 way, float seconds) => 2 * seconds;
    }
}
