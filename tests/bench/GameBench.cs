using Engine;
using Shaftwell;

namespace Bench;

/// <summary>What a step of the real game costs when nobody touches it.</summary>
internal static class GameBench
{
    private const double LoadingSeconds = 15;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("bench").FullName;

        using (var host = new Host(new HostOptions { DataFolder = folder }))
        {
            Game.Begin(host, skipsLessons: true);

            while (host.Clock.Time < LoadingSeconds)
            {
                host.Step(0.02);
            }

            Measure.Often("game: step", () => host.Step(0.02), 3000);
        }

        Directory.Delete(folder, true);
    }
}
