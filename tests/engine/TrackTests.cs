using System.Numerics;
using Engine.Motion;
using Engine.Scene;

namespace EngineTests;

public sealed class TrackTests : IDisposable
{
    private static readonly Vector3[] Square = [new(0, 0, 0), new(0, 0, 10), new(10, 0, 10), new(10, 0, 0)];

    private readonly TestHost test = new();
    private readonly SceneObject lorry = new("lorry");

    public TrackTests() => test.Host.Scene.Add(lorry);

    public void Dispose() => test.Dispose();

    [Fact]
    public void StraightTrackMeasuresItsSections()
    {
        var open = new Track(Square, isSmooth: false);
        var closed = new Track(Square, isSmooth: false, isClosed: true);
        Assert.Equal((30, 40), (open.Length, closed.Length));
        Assert.Equal(new Vector3(5, 0, 10), open.PositionAt(15));
        Assert.Equal(Square[^1], open.PositionAt(99));
        Assert.Equal(new Vector3(0, 0, 5), closed.PositionAt(45));
        Assert.Equal(Vector3.UnitX, open.DirectionAt(15));
        Assert.Equal(20, open.DistanceOf(2));
        Assert.Equal(13, open.DistanceNearest(new Vector3(3, 4, 12)));
    }

    [Fact]
    public void SmoothClosedTrackPassesItsPointsAtConstantSpeedWithoutCorners()
    {
        var track = new Track(Square, isClosed: true);

        for (var i = 0; i < Square.Length; i++)
        {
            Assert.True(Vector3.Distance(Square[i], track.PositionAt(track.DistanceOf(i))) < 0.001f);
        }

        for (var distance = 0f; distance < track.Length; distance += 0.5f)
        {
            var step = Vector3.Distance(track.PositionAt(distance), track.PositionAt(distance + 0.5f));
            Assert.InRange(step, 0.48f, 0.501f);
            Assert.True(Vector3.Dot(track.DirectionAt(distance), track.DirectionAt(distance + 0.5f)) > 0.95f);
        }
    }

    [Fact]
    public void FollowerKeepsItsSpeedPassesEveryPointAndGoesRound()
    {
        var points = new List<int>();
        var motion = lorry.Follow(new Track(Square, isSmooth: false, isClosed: true), 5).Repeat();
        motion.PointReached.Add(points.Add);
        motion.Speed = 2;

        test.Step(50);
        Assert.Equal(10, motion.Distance, 0.01f);
        Assert.Equal([0, 1], points);
        test.Step(200, seconds: 0.02);
        Assert.Equal([0, 1, 2, 3, 0, 1], points);

        motion.JumpTo(5);
        Assert.Equal(new Vector3(10, 0, 5), lorry.Position);
        Assert.Equal(180, MathF.Abs(lorry.Yaw), 0.01f);
        Assert.Equal(6, points.Count);
    }

    [Fact]
    public void FollowerLooksAheadAndStaysLevel()
    {
        var ramp = new Track([new(0, 0, 0), new(0, 5, 10), new(10, 5, 10)], isSmooth: false);
        var motion = lorry.Follow(ramp);
        motion.JumpTo(1);
        Assert.True(lorry.Forward.Y > 0.4f);

        motion.TurnsLevel = true;
        motion.LookAhead = 0.5f;
        motion.JumpTo(8);
        Assert.Equal(0, lorry.Forward.Y, 0.001f);
        Assert.InRange(lorry.Yaw, 10, 80);

        motion.JumpTo(motion.Duration);
        Assert.InRange(lorry.Yaw, 10, 80);
    }

    [Fact]
    public void FollowerInFixedStepsMovesSmoothlyInEveryFrame()
    {
        var motion = lorry.Follow(new Track([Vector3.Zero, new(0, 0, 100)], isSmooth: false), 10)
            .By(AnimationClock.Fixed);
        test.Step(10, 0.007);
        var before = lorry.Position.Z;

        for (var i = 0; i < 20; i++)
        {
            test.Step(1, 0.007);
            Assert.Equal(0.07f, lorry.Position.Z - before, 0.001f);
            before = lorry.Position.Z;
        }

        Assert.True(motion.Distance < before + 0.001f);
    }

    [Fact]
    public void FollowerInFixedStepsStaysWhereItIsUntilItsDelayIsOver()
    {
        lorry.Position = new Vector3(-5, 0, 0);
        lorry.Follow(new Track(Square, isSmooth: false, isClosed: true), 10).After(0.1).By(AnimationClock.Fixed);
        test.Step(10, 0.007);
        Assert.Equal(new Vector3(-5, 0, 0), lorry.Position);
    }
}
