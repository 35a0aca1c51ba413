using System.Numerics;
using Engine.Contacts;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace GameTests.Scene;

public sealed class VillageTests
{
    /// <summary>However often it is tapped, it comes to rest where it stood.</summary>
    [Fact]
    public void BalloonHopsWhenItIsTapped()
    {
        using var game = new GameRun(hasSite: true, player: new() { Level = 2, Soft = 5000 }).Play(8);
        var balloon = game.Host.Scene.First<VillageGrowth>()!.SceneObject.Children.OfType<Structure>().ElementAt(2);
        var mesh = balloon.Get<MeshCollider>()!.Mesh;
        var box = new BoxCollider { Centre = (mesh.Low + mesh.High) / 2 };
        balloon.Add(box);
        var place = balloon.WorldMatrix;

        for (var i = 0; i < 3; i++)
        {
            game.Tap(box);
            game.Play(0.1);
            Assert.True(balloon.Position.Y > place.Translation.Y);
        }

        Assert.Null(game.Get<IMiningWindowService>().GetOpenWindow(WindowLayers.Window));
        game.Play(2);
        Assert.True(Vector3.Distance(balloon.WorldMatrix.Translation, place.Translation) < 0.001f);
        Assert.Equal(place.M11, balloon.WorldMatrix.M11, 0.001);
    }
}
