using System.Numerics;
using Engine;
using Engine.Picture;
using Engine.Scene;
using EngineTests;
using Shaftwell.Scene;

namespace GameTests.Scene;

public sealed class WorksTests : IDisposable
{
    private readonly TestHost test = new();
    private readonly Host host;

    public WorksTests() => host = test.Host;

    public static TheoryData<SiteLine> Lines => [SiteLine.Diamond, SiteLine.Ruby, SiteLine.Emerald];

    public void Dispose() => test.Dispose();

    [Theory]
    [MemberData(nameof(Lines))]
    public void WhatDoesNothingStandsStill(SiteLine line)
    {
        var works = Add(line);
        Work(works, 12);
        Assert.NotEmpty(MovingParts(works));

        works.ShowMine(1);
        works.ShowRefinery(0);
        (works as DiamondWorks)?.Animator.Restart();
        (works as EmeraldWorks)?.Animator.CraneStop();
        test.Play(15);
        Assert.All(MovingParts(works), part => Assert.Equal("MineCart", part));
        Assert.False(works.Furnace.IsBurning && line != SiteLine.Emerald);
    }

    [Theory]
    [MemberData(nameof(Lines))]
    public void WorkLeavesNoGarbageAndNeverTouchesTheStandingWorld(SiteLine line)
    {
        const int steps = 1000;
        var works = Add(line);
        Work(works, 25);

        var (standing, bytes) = (host.Scene.StandingChanges, GC.GetAllocatedBytesForCurrentThread());
        Work(works, steps * 0.02);
        Assert.Equal(standing, host.Scene.StandingChanges);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - bytes) / steps, 0, 64);
    }

    [Fact]
    public void EachBatchLoadsTheNextFourWagons()
    {
        var yard = ((EmeraldWorks)Add(SiteLine.Emerald)).Animator;
        test.Play(10);
        Assert.Equal(0, LoadedWagons(10));

        yard.SpawnVagons();
        yard.SpawnVagons();
        Assert.Equal(8, LoadedWagons(30));

        int LoadedWagons(double seconds)
        {
            var wagons = yard.Children.OfType<MineCart>().ToList();
            var (before, count) = (wagons.ConvertAll(IsLoaded), 0);

            for (var time = 0.0; time < seconds; time += 0.02)
            {
                host.Step(0.02);
                var now = wagons.ConvertAll(IsLoaded);
                count += now.Zip(before).Count(pair => pair is (true, false));
                before = now;
            }

            return count;
        }

        static bool IsLoaded(MineCart wagon) => wagon.Active && wagon.Ore.Active;
    }

    [Fact]
    public void ACraneThatIsStoppedEndsItsTrip()
    {
        var yard = ((EmeraldWorks)Add(SiteLine.Emerald)).Animator;
        var trolley = yard.Find("Crane/Trolley")!;
        var home = trolley.Position;
        yard.CraneStart();
        test.Play(2.5);
        Assert.True(trolley.Position.Z > home.Z + 3);

        yard.CraneStop();
        test.Play(2);
        Assert.Equal(home, trolley.Position);
        test.Play(2.5);
        Assert.Equal(home, trolley.Position);
    }

    [Fact]
    public void EachLumpBecomesThreeRubiesWhenItHasCrossedTheBelt()
    {
        var factory = ((RubyWorks)Add(SiteLine.Ruby)).Factory;
        host.Step(0.02);

        // More than the belt has room for.
        for (var i = 0; i < 12; i++)
        {
            factory.StartProcessing();
        }

        Assert.Equal(8, Count("Ore"));
        test.Play(8.8);
        Assert.Equal((8, 0), (Count("Ore"), Count("Gem")));
        test.Play(0.4);
        Assert.Equal((0, 8), (Count("Ore"), Count("Gem")));

        factory.Clear();
        test.Play(2);
        Assert.Equal(0, Count("Gem"));

        int Count(string name) => factory.Children.Count(piece => piece.Name == name && piece.Active);
    }

    [Fact]
    public void RidgeIsScratchedAwayLayerByLayerAndComesBack()
    {
        var ridge = ((RubyWorks)Add(SiteLine.Ruby)).Find("Mountain Erosion/Ridge")!;
        test.Play(10);
        Assert.Equal((4, true), (LayersLeft(), TopIsSmaller()));
        test.Play(10);
        Assert.Equal(3, LayersLeft());
        test.Play(36);
        Assert.Equal(1, LayersLeft());
        test.Play(20);
        Assert.Equal(4, LayersLeft());

        int LayersLeft() => ridge.Children.Count(static layer => layer.Children[0].Active);

        bool TopIsSmaller() => ridge.Children[0].Children[0].Scale.X < 0.5f;
    }

    private GemWorks Add(SiteLine line)
    {
        var works = GemWorks.Of(line);
        works.ShowMine(0.5f);
        works.ShowRefinery(0.5f);
        host.Scene.Add(works);
        return works;
    }

    /// <summary>Batches without end, and a vehicle at each end of each road.</summary>
    private void Work(GemWorks works, double seconds)
    {
        for (var time = 0.0; time < seconds; time += 0.02)
        {
            var share = (float)(time % 4 / 4);
            works.LoadOre(share, 0.2f);
            works.UnloadOre(share, 0.2f);
            works.LoadGems(share);

            if (works is DiamondWorks diamonds)
            {
                diamonds.Animator.RollerAnimationIsOn = diamonds.Animator.IsAnimationEnabled = true;
            }
            else if (time % 1.4 < 0.02)
            {
                (works as RubyWorks)?.Factory.StartProcessing();
                (works as EmeraldWorks)?.Animator.CraneStart();
            }

            host.Step(0.02);
        }

        works.LoadOre(1, 0);
        works.UnloadOre(1, 0);
        works.LoadGems(1);
    }

    /// <summary>The names of all that is in another place half a second later.</summary>
    private List<string> MovingParts(SceneObject works)
    {
        var parts = works.GetAllBelow<Model>().ConvertAll(model => model.SceneObject).FindAll(part => part.IsActive);
        var places = parts.ConvertAll(part => part.WorldMatrix);
        test.Play(0.5);
        return [.. parts.Where((part, i) => !IsNear(part.WorldMatrix, places[i])).Select(part => Name(part))];

        static bool IsNear(Matrix4x4 a, Matrix4x4 b) => Matrix4x4.Subtract(a, b).Translation.Length() < 1e-4f
            && Vector3.Distance(new(a.M11, a.M12, a.M13), new(b.M11, b.M12, b.M13)) < 1e-4f
            && Vector3.Distance(new(a.M21, a.M22, a.M23), new(b.M21, b.M22, b.M23)) < 1e-4f;

        static string Name(SceneObject part) => part.Parent is MineCart cart ? cart.Name : part.Name;
    }
}
