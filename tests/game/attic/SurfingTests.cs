using System.Numerics;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Attic;
using Wicker.Payloads;

namespace GameTests.Attic;

public sealed class SurfingTests
{
    [Fact]
    public void FlatSceneIsDraggedAlongAndEndsAtItsSides()
    {
        using var game = new GameRun();
        var camera = AddPicture(game, width: 60, height: 20);
        game.Get<CameraSurfingService>();
        game.Play(2);
        Assert.Equal((10, 0), (camera.Size, camera.SceneObject.Position.X));

        // The whole height is 960 pixels, and the picture follows the finger.
        Drag(game, from: 300, to: 204);
        game.Play(2);
        Assert.Equal(2, camera.SceneObject.Position.X, 0.01f);

        Drag(game, from: 5000, to: 0);
        game.Play(2);
        Assert.Equal(30 - (10 * camera.Aspect), camera.SceneObject.Position.X, 0.01f);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void MovesOfAHairAddUp()
    {
        using var game = new GameRun();
        var camera = AddPicture(game, width: 60, height: 20);
        game.Get<CameraSurfingService>();
        game.Play(1);
        Drag(game, [300, 299, 298]);
        game.Play(1);
        Assert.Equal(0, camera.SceneObject.Position.X);
        Drag(game, [300, 299, 298, 297]);
        game.Play(2);
        Assert.Equal(3 * 20 / 960f, camera.SceneObject.Position.X, 0.001f);
    }

    [Fact]
    public void PictureIsSeenWholeBelowANotch()
    {
        using var game = new GameRun();
        var camera = AddPicture(game, width: 4, height: 20);
        CameraAreaViewPort.TopMax = 96;
        game.Play(3);
        Assert.Equal(11, camera.Size, 0.001f);
        Assert.Equal(1, camera.SceneObject.Position.Y, 0.001f);
        Assert.Equal(0, camera.SceneObject.Position.X, 0.001f);
    }

    [Fact]
    public void WithoutSuchASceneTheServiceSaysThatItIsOff()
    {
        using var game = new GameRun();
        game.Get<CameraSurfingService>();
        Assert.Single(game.Lines, line => line.Text.StartsWith("CameraSurfingService is disabled.", StringComparison.Ordinal));
    }

    private static Camera AddPicture(GameRun game, float width, float height)
    {
        var camera = new Camera();
        var eye = new SceneObject("Eye") { camera };
        eye.Position = new Vector3(0, 0, 52);
        eye.Rotation = Quaternion.CreateFromYawPitchRoll(MathF.PI, 0, 0);
        var focus = new SceneObject("Focus");
        var mesh = new MeshBuilder();
        mesh.Box(width, height, 1, 0xFFFFFF);
        var picture = new Model { Mesh = mesh.Build() };
        game.Root.SceneObject.Add(eye);
        game.Root.SceneObject.Add(focus);
        game.Root.SceneObject.Add(new SceneObject("Picture")
        {
            picture,
            new CameraAreaViewPort { Renderer = picture, TargetPosition = focus },
        }.At(new Vector3(0, -height / 2, 0)));
        return camera;
    }

    private static void Drag(GameRun game, float from, float to) => Drag(game, [from, to]);

    private static void Drag(GameRun game, float[] places)
    {
        game.Get<InputDragInitSignal>().Dispatch(new Vector3(places[0], 480, 0));

        foreach (var place in places.Skip(1))
        {
            game.Get<InputDragSignal>().Dispatch(new Vector3(place, 480, 0));
        }
    }
}
