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
        smoke.IsPlaying = true;
        test.Step(50);
        Assert.InRange(Seen().Count, 4, 6);

        exhaust.Position = Vector3.Zero;
        Assert.Equal(3, Seen()[0].X);
        Assert.True(Seen().Max(place => place.Y) > 1.7f);

        smoke.IsPlaying = false;
        test.Step(30);
        Assert.Empty(Seen());
        smoke.Burst(3);
        test.Step();
        Assert.Equal(3, Seen().Count);
    }

    [Fact]
    public void WhatNobodyLookedAtIsFoundInFullSwing()
    {
        smoke.IsPlaying = true;
        test.Step(1000);
        Assert.InRange(Seen().Count, 4, 6);
        Assert.InRange(Seen()[0].Y, 1.8f, 2);

        exhaust.Active = false;
        Assert.Empty(Seen());
    }

    [Fact]
    public void WhatIsThrownFliesInAnArcAndVanishesWhereItLands()
    {
        var goal = new Vector3(20, 5, -10);
        var stone = new Particles { Mesh = smoke.Mesh, Life = 1, Spread = 0, Weight = 30 };
        exhaust.Add(stone);
        stone.Throw(1, Vector3.Zero, goal);
        test.Step(23);
        Assert.True(Place().Y > goal.Y);
        test.Step(23);
        Assert.True(Vector3.Distance(goal, Place()) < 0.1f);
        test.Step(5);
        Assert.Equal(0, stone.Refresh());

        Vector3 Place() => stone.MatrixOf(stone.Refresh() - 1).Translation;
    }

    [Fact]
    public void ThoseOfARingRollAwayOnAllSidesAndComeToRest()
    {
        var dust = new Particles
        {
            Mesh = smoke.Mesh, Life = 1, Spread = 0, Ring = 2, Velocity = new(0, 0, 6), IsBraked = true,
        };
        exhaust.Add(dust);
        dust.Burst(8);
        test.Step(10);
        var early = Ways();
        test.Step(30);
        var late = Ways();
        Assert.True(Vector3.Distance(Vector3.Zero, early.Aggregate(Vector3.Add) / early.Count) < 1);
        Assert.All(early, static way => Assert.InRange(way.Length(), 2.5f, 4));
        Assert.All(late, static way => Assert.InRange(way.Length(), 4.5f, 5.01f));

        List<Vector3> Ways() =>
            [.. Enumerable.Range(0, dust.Refresh()).Select(index => dust.MatrixOf(index).Translation - exhaust.Position)];
    }

    private List<Vector3> Seen() =>
        [.. Enumerable.Range(0, smoke.Refresh()).Select(index => smoke.MatrixOf(index).Translation)];
}
