using System.Numerics;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Attic;

namespace GameTests.Attic;

public sealed class OtherCameraTests
{
    [Fact]
    public void CameraGoesToSpotsWithNames()
    {
        using var game = new GameRun();
        var root = new SceneObject("Root");
        var positions = new CameraPositions
        {
            MoveTarget = root, All = new Dictionary<Destinations, Vector3> { [Destinations.MiniMine] = new(30, 0, 40) },
        };
        root.Add(positions);
        game.Host.Scene.Add(root);
        positions.MoveCameraTo(Destinations.MiniMine);
        game.Play(5);
        Assert.True(positions.IsMovingNow);
        Assert.Equal(25, root.Position.Length(), 0.5f);
        game.Play(5.5);
        Assert.Equal((new Vector3(30, 0, 40), false), (root.Position, positions.IsMovingNow));
    }

    [Fact]
    public void LandFollowsTheFinger()
    {
        using var game = new GameRun();
        var camera = new Camera { Size = 50 };
        var eye = new SceneObject("Eye") { camera, new CameraMovement { Camera = camera } };
        eye.Rotation = Camera.LookingDown(50);
        game.Host.Scene.Add(eye);
        game.Host.Step(0.02);
        var before = camera.ToScreen(Vector3.Zero);
        game.Host.Input.TouchDown(0, new Vector2(200, 400));
        game.Host.Step(0.02);
        game.Host.Input.TouchMove(0, new Vector2(260, 460));
        game.Host.Step(0.02);
        game.Host.Input.TouchUp(0);
        game.Play(1);
        var way = camera.ToScreen(Vector3.Zero) - before;
        Assert.True(way is { X: > 10, Y: > 10 }, $"It went {way}");
    }
}
