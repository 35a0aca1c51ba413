using Gallery;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Bench;

/// <summary>What a frame costs on a wide screen while a building's panel stands beside the site, and without it.</summary>
internal static class PanelBench
{
    private const double LoadingSeconds = 20;
    private static readonly int Frames = Measure.Length(90);

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("bench").FullName;
        var options = Options.Read(["", folder, "--rank", "6", "--size", "1920x1080"])!;

        using (var game = new FilmedGame(options) { Pace = Measure.Pace(30) })
        {
            game.Play(LoadingSeconds);
            Count(game, "a wide site");
            game.Host.Scene.All<UpgradeColliderNotifier>().First(static area => area.UpgradeGroup == UpgradeGroups.GoldMine)
                .OnClickAction!(UpgradeGroups.GoldMine);
            Count(game, "a panel comes beside it");
            Count(game, "the panel stands there");
        }

        Directory.Delete(folder, true);
    }

    private static void Count(FilmedGame game, string what)
    {
        var work = new double[Frames];

        for (var i = 0; i < work.Length; i++)
        {
            var before = Environment.CpuUsage.TotalTime;
            game.PlayFrame();
            work[i] = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        }

        Array.Sort(work);
        Console.WriteLine($"{what,-48}{work[work.Length / 2],10:0.0} ms of all processors in a usual frame, at most {work[^1]:0}");
    }
}
