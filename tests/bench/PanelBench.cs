using Gallery;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Bench;

/// <summary>
/// What a frame costs while a building's window stands beside the site or lies below it, without it, and behind a window that
/// hides the site.
/// </summary>
internal static class PanelBench
{
    private const double LoadingSeconds = 20;
    private static readonly int Frames = Measure.Length(90);

    public static void Run()
    {
        Compare("a wide site", "1920x1080");
        Compare("an upright site", "1080x1920");
    }

    private static void Compare(string site, string size)
    {
        var options = Options.Read(["", Path.GetTempPath(), "--rank", "6", "--size", size])!;

        using var game = new FilmedGame(options) { Pace = Measure.Pace(30) };
        game.Play(LoadingSeconds);
        Count(game, site);
        game.Host.Scene.All<UpgradeColliderNotifier>().First(static area => area.UpgradeGroup == UpgradeGroups.GoldMine)
            .OnClickAction!(UpgradeGroups.GoldMine);
        Count(game, "a building's window comes");
        Count(game, "it stays");
        game.Root.Get<OpenWindowSignal>()
            .Dispatch<StaffCollectionView>(QueueOptions.Force);
        Count(game, "the managers' window comes");
        Count(game, "it stays and hides the site");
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
