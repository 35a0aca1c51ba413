using Engine.Picture;
using Engine.Scene;
using Shaftwell.Cameras;
using Shaftwell.Scene;
using Shaftwell.Vehicles;

namespace GameTests.Scene;

public sealed class DetailTests
{
    [Fact]
    public void VehiclesGetSimplerWheelsWhenThePlayerZoomsOut()
    {
        using var game = new GameRun(hasSite: true);
        game.Play(20);
        var chassis = game.Host.Scene.All<VehicleView>().Select(vehicle => vehicle.Model).OfType<Chassis>().First();
        Assert.Equal([false, true], WheelsOf(chassis));

        CameraMobilePinchZoom.I!.ZoomTo(22, 5);
        game.Play(5);
        Assert.Equal([true, false], WheelsOf(chassis));
    }

    /// <summary>Which variant is shown while the player zooms out and in again, one event for each size.</summary>
    [Theory]
    [InlineData(true, "0 0 1 2 2 - - 2 1 0 0")]
    [InlineData(false, "0 0 1 2 2 2 2 2 1 0 0")]
    public void ModelsTakeOneStepForEachChangeOfTheZoom(bool cutoff, string expected)
    {
        using var game = new GameRun();
        var camera = new Camera { Size = 5 };
        Model[] models = [new(), new(), new()];
        var detail = new ManualLOD
        {
            Automatic = false,
            Cutoff = cutoff,
            Levels = [new(0.2f, models[0]), new(0.1f, models[1]), new(0.05f, models[2])],
        };
        game.Host.Scene.Add(new SceneObject { camera, models[0], models[1], models[2], detail });
        game.Play(0.1);
        List<string> shown = [];

        foreach (var size in (float[])[5, 9.9f, 25, 25, 39, 40, 60, 39, 9, 9, 5])
        {
            camera.Size = size;
            ManualLOD.ManualUpdate.Raise();
            shown.Add(Array.FindIndex(models, static model => model.Enabled) is >= 0 and var level ? $"{level}" : "-");
        }

        Assert.Equal(expected, string.Join(' ', shown));
    }

    private static bool[] WheelsOf(Chassis chassis)
    {
        var axle = chassis.Children.First(static part => part.Name == "Axle");
        return [.. axle.GetAll<Model>().Select(static model => model.Enabled)];
    }
}
