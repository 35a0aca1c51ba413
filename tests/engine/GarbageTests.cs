using System.Numerics;
using Engine.Canvas;
using Engine.Contacts;
using Engine.Meshes;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;

namespace EngineTests;

public sealed class GarbageTests : IDisposable
{
    private readonly TestHost test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void FullSceneInMotionLeavesNone()
    {
        var track = new Track([new(0, 0, 0), new(0, 0, 60), new(60, 0, 60), new(60, 0, 0)], isClosed: true);

        for (var i = 0; i < 60; i++)
        {
            var body = new SceneObject("body") { new BoxCollider { Size = new Vector3(2, 2, 5), IsTrigger = true } };
            var vehicle = new SceneObject($"vehicle {i}") { body, new Witness() };
            test.Host.Scene.Add(vehicle);
            vehicle.Follow(track, 4).Repeat().By(AnimationClock.Fixed).JumpTo(i * 0.9);
            body.AnimateScale(1.1f).BackAndForth().Over(0.3).With(Ease.InOutQuad);
            body.AnimateTurn(Vector3.UnitY, 360).Repeat();
        }

        test.Host.Input.MoveMouse(new Vector2(100, 100));
        test.Step(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        test.Step(200);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(Witness.Contacts > 1000);
    }

    [Fact]
    public void NumbersThatChangeAndDustThatNobodySeesLeaveNone()
    {
        string[] numbers = ["9.99K / 10K", "10K / 10K", "0 / 10K"];
        var label = new Label(numbers[0]);
        var dust = new Particles { Mesh = new MeshBuilder().Build() };
        test.Host.Scene.Add(new CanvasLayer { new Column { new Row { label } } });
        test.Host.Scene.Add(new SceneObject("dust") { dust });
        Play();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(label.ActualSize.X > 0);

        void Play()
        {
            for (var i = 0; i < 300; i++)
            {
                label.Text = numbers[i % numbers.Length];
                dust.Burst(5);
                test.Step();
            }
        }
    }

    private sealed class Witness : Component, IContactStay
    {
        [field: ThreadStatic]
        public static int Contacts { get; private set; }

        public void ContactStays(Collider other) => Contacts++;
    }
}
