using System.Numerics;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Site;
using static Shaftwell.Production.UpgradeTypes;

namespace GameTests.Scene;

public sealed class DiamondPitTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pit").FullName;
    private GameRun game;
    private DiamondPit pit;

    public DiamondPitTests() => (game, pit) = Open();

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, true);
    }

    /// <summary>The times that the numbers of the line are built on, without the seconds to load and unload.</summary>
    [Theory]
    [InlineData(2.5f, 32, 44, 168)]
    [InlineData(4, 22, 34, 115)]
    [InlineData(8, 14, 25, 70)]
    [InlineData(16, 10, 22, 55)]
    public void DiggerAndBulldozerNeverStopWorking(float speed, double load, double gap, double layer)
    {
        const double hour = 3600, frame = 0.05;
        var (time, unloads, layers) = (0.0, new List<double> { 0 }, new List<double> { 0 });
        pit.Digging.BulldozerUnloadedAction.Add(_ => unloads.Add(time));
        pit.Binder.LevelChanged.Add(_ => layers.Add(time));
        pit.Digging.Bulldozer.RouteFollower.MoveSpeed = speed;
        pit.Digging.Bulldozer.LoadUnloadSeconds = 0;

        for (; time < hour; time += frame)
        {
            game.Host.Step(frame);
        }

        var (gaps, lengths) = (Gaps(unloads), Gaps(layers));
        Console.WriteLine($"{speed}: {hour / gaps.Count:0.0} {gaps.Skip(1).Max():0.0} {lengths.Min():0.0}-{lengths.Max():0.0} {layers.Count}");
        Assert.InRange(hour / gaps.Count, load * 0.9, load * 1.1);
        Assert.InRange(gaps.Skip(1).Max(), gap * 0.8, gap * 1.1);
        Assert.InRange(lengths.Max(), layer * 0.9, layer * 1.1);
    }

    private static List<double> Gaps(List<double> times) => [.. times.Zip(times.Skip(1), (one, next) => next - one)];

    private (GameRun Game, DiamondPit Pit) Open()
    {
        var run = new GameRun(folder);
        run.Play(1);
        var opened = new DiamondPit(new DiamondMineStats());
        run.Host.Scene.Add(new SceneObject("Map") { opened }.At(SiteMap.Origin));
        run.Play(0.1);
        return (run, opened);
    }
}
