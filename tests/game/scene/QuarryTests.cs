using System.Numerics;
using Engine;
using Engine.Time;
using Shaftwell.Scene;
using Shaftwell.Site;

namespace GameTests.Scene;

public sealed class QuarryTests : IDisposable
{
    private const double Frame = 1 / 50d;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    private SlowPictures pictures = null!;
    private Host host;
    private GoldQuarry quarry;

    public QuarryTests() => (host, quarry) = Open();

    public void Dispose()
    {
        host.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void LayerIsDugInWideningRingsAndTheNextOneFollows()
    {
        quarry.Controller.Speed = 160;
        var radius = Quarry.Gold.LayerRadius(0);
        Play(1.6);
        Assert.Equal(1, ShareDug(0, 5.5f));
        Assert.Equal(0, ShareDug(0, radius - 1));

        Play(4.9);
        Assert.Equal(1, quarry.Binder.CurrentLevel);
        Assert.All([0, 1.5f, 3, 4.5f, 6, 7.5f, 9, 10.5f], distance => Assert.Equal(1, ShareDug(0, distance)));
        Assert.Equal(1, ShareDug(0, radius - 1));
        Assert.Equal(0, ShareDug(0, radius + 1));
        Assert.Equal(0, ShareDug(1, radius - 3));
    }

    /// <summary>Only where the ground has changed do stones come and go.</summary>
    [Fact]
    public void StonesLieWhereALookAtTheWholeLayerWouldLayThem()
    {
        quarry.Controller.Speed = 160;
        Play(1.2);
        quarry.Controller.Enabled = false;
        quarry.Binder.DrawController.IsDigging = false;
        Play(0.5);
        var stones = FindStones();
        Assert.True(stones.Count > 20);

        quarry.Binder.Levels[0].Scanner.TrackHandler();
        Play(0.5);
        Assert.Equal(stones, FindStones());
    }

    [Fact]
    public void LastGroupOfLayersIsDugForEver()
    {
        using var scope = host.Enter();
        var aside = new Vector3(7, 0, 0);
        bool IsDug(int layer) =>
            quarry.Binder.Levels[layer].Plane is var plane && !plane.StandsAt(plane.WorldPosition + aside);

        for (var layer = 0; layer < Quarry.Layers; layer++)
        {
            Assert.Equal(layer, quarry.Binder.CurrentLevel);
            quarry.Binder.DrawController.Dig(quarry.Binder.Levels[layer].Plane.WorldPosition + aside);
            quarry.Binder.NextLevel();
        }

        Assert.Equal(8, quarry.Binder.CurrentLevel);
        Assert.All(Enumerable.Range(0, Quarry.Layers), layer => Assert.Equal(layer < 8, IsDug(layer)));
    }

    [Fact]
    public void PitIsThereAgainAfterAKillAndFilledInAfterARestart()
    {
        quarry.Controller.Speed = 160;
        Play(6.5);

        // Nobody says goodbye.
        host.Dispose();
        (host, quarry) = Open();
        Assert.Equal(1, quarry.Binder.CurrentLevel);
        Assert.Equal(1, ShareDug(0, Quarry.Gold.LayerRadius(0) - 1));

        using (host.Enter())
        {
            quarry.Binder.Restart();
        }

        host.Quit();
        (host, quarry) = Open();
        Assert.Equal(0, quarry.Binder.CurrentLevel);
        Assert.Equal(0, ShareDug(0, Quarry.Gold.LayerRadius(0) - 1));
    }

    [Fact]
    public void NoKillLeavesGroundStandingInALayerThatIsDone()
    {
        var random = new Random(5);

        for (var end = 0; quarry.Binder.CurrentLevel < 3; end++)
        {
            quarry.Controller.Speed = 160;
            Play(random.NextDouble() * 4);

            if (end % 4 == 0)
            {
                host.Quit();
            }

            host.Dispose();
            (host, quarry) = Open();
        }

        Assert.All(
            from layer in Enumerable.Range(0, 3)
            from share in Enumerable.Range(0, 10)
            select (Layer: layer, Distance: share / 10f * (Quarry.Gold.LayerRadius(layer) - 1)),
            place => Assert.Equal((place, 1), (place, ShareDug(place.Layer, place.Distance))));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("bm8gcGljdHVyZQ==")]
    [InlineData("iVBORw0KGgoAAAANSUhEUgAA")]
    public void PitStaysDugWhereAStoredMapIsNoPicture(string stored)
    {
        using (host.Enter())
        {
            quarry.Binder.NextLevel();
            quarry.Binder.DrawController.Dig(quarry.Binder.Levels[1].Plane.WorldPosition + new Vector3(7, 0, 0));
            quarry.Binder.NextLevel();
        }

        host.Quit();
        host.Preferences.SetString("_rock_layer_gold_0", stored);
        host.Preferences.Flush();
        host.Dispose();
        (host, quarry) = Open();
        var radius = Quarry.Gold.LayerRadius(0);
        Assert.Equal((1, 0), (ShareDug(0, radius - 1), ShareDug(0, radius + 1)));
        Assert.True(ShareDug(1, 7) is > 0 and < 1);
    }

    [Theory]
    [InlineData("-1000")]
    [InlineData("1e30")]
    public void ExcavatorDigsALayerAnewWhereItsArmWasStoredBeyondThePit(string reach)
    {
        host.Quit();
        host.Preferences.SetString("ExcavatorTemp", $$"""{"angle":90,"z":{{reach}},"layer":0}""");
        host.Preferences.Flush();
        host.Dispose();
        (host, quarry) = Open();
        quarry.Controller.Speed = 160;
        Play(6.5);
        Assert.Equal((1, 1), (quarry.Binder.CurrentLevel, ShareDug(0, Quarry.Gold.LayerRadius(0) - 1)));
    }

    private (Host Host, GoldQuarry Quarry) Open()
    {
        pictures = new SlowPictures();
        var opened = new Host(new HostOptions { DataFolder = folder.FullName, Background = pictures });
        using var scope = opened.Enter();
        var pit = new GoldQuarry();
        opened.Scene.Add(pit);
        opened.Step(Frame);
        return (opened, pit);
    }

    private void Play(double seconds)
    {
        for (var time = 0.0; time < seconds; time += Frame)
        {
            host.Step(Frame);

            if (host.Clock.Frame % 10 == 0)
            {
                pictures.Finish();
            }
        }
    }

    private List<Vector3> FindStones() =>
        [.. quarry.Children.OfType<Pool>().SelectMany(static pool => pool.Children)
            .Where(static stone => stone.Active).Select(static stone => stone.Position)];

    /// <summary>How much of a circle around the excavator is gone.</summary>
    private double ShareDug(int layer, float radius)
    {
        const int points = 60;
        var plane = quarry.Binder.Levels[layer].Plane;
        var gone = Enumerable.Range(0, points).Count(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / points);
            return !plane.StandsAt(plane.WorldPosition + (radius * new Vector3(sin, 0, cos)));
        });
        return (double)gone / points;
    }

    /// <summary>Lets the game wait for each picture of a layer, as the real one has to.</summary>
    private sealed class SlowPictures : IBackground
    {
        private readonly InlineBackground rest = new();
        private readonly Queue<Action> drawn = [];

        public Task<T> Run<T>(Func<T> work)
        {
            if (typeof(T) != typeof(string))
            {
                return rest.Run(work);
            }

            var result = new TaskCompletionSource<T>();
            var picture = work();
            drawn.Enqueue(() => result.SetResult(picture));
            return result.Task;
        }

        public void Finish()
        {
            while (drawn.TryDequeue(out var finish))
            {
                finish();
            }
        }
    }
}
