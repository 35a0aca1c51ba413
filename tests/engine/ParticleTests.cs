using System.Numerics;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;

namespace EngineTests;

public sealed class ParticleTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly SceneObject exhaust;
    private readonly Particles smoke;

    public ParticleTests()
    {
        var ball = new MeshBuilder();
        ball.Ball(1, 0xffffff);
        smoke = new Particles { Mesh = ball.Build(), Rate = 10, Life = 0.5f, Spread = 0, Velocity = new(0, 2, 0) };
        exhaust = new SceneObject("exhaust") { smoke };
        exhaust.Position = new Vector3(3, 1, 0);
        test.Host.Scene.Add(exhaust);
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void TheyComeWhileItPlaysAndVanishByThemselves()
    {
        test.Step(10);
        Assert.Empty(Seen());
        smoke.Play();
        test.Step(50);
        Assert.InRange(Seen().Count, 4, 6);

        exhaust.Position = Vector3.Zero;
        Assert.Equal(3, Seen()[0].WorldPosition.X);
        Assert.True(Seen().Max(particle => particle.WorldPosition.Y) > 1.7f);

        smoke.Stop();
        test.Step(30);
        Assert.Empty(Seen());
        smoke.Burst(3);
        test.Step();
        Assert.Equal(3, Seen().Count);
    }

    [Fact]
    public void TheyGoWithTheirObject()
    {
        smoke.Play();
        test.Step(20);
        exhaust.Destroy();
        test.Step(2);
        Assert.Empty(test.Host.Scene.Roots);
    }

    private List<SceneObject> Seen() =>
        [.. test.Host.Scene.All<Model>().Where(model => model.IsRunning).Select(model => model.SceneObject)];
}
