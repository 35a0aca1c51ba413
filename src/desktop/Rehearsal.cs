using Engine;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Desktop;

/// <summary>
/// Code is slow when it runs for the first time. So a game that nobody sees begins while the player looks at the
/// loading screen, and his own then starts without a halt.
/// </summary>
internal static class Rehearsal
{
    private const double FirstSeconds = 7;

    public static void Begin() => Task.Run(Play);

    private static void Play()
    {
        var folder = Directory.CreateTempSubdirectory("shaftwell").FullName;

        // The second game goes on from what the first one has saved.
        for (var game = 0; game < 2; game++)
        {
            using var host = new Host(new HostOptions { DataFolder = folder });
            var root = Game.Begin(host);

            while (host.Clock.Time < FirstSeconds)
            {
                host.Step(0.1);
            }

            OpenWindows(host, root.Context.Injector.Get<OpenWindowSignal>());

            host.Quit();
        }

        Directory.Delete(folder, true);
    }

    private static void OpenWindows(Host host, OpenWindowSignal openWindow)
    {
        using var scope = host.Enter();
        using var painter = new CanvasPainter(host);

        foreach (var window in GameContext.Windows.Types)
        {
            openWindow.Dispatch(new OpenWindowRequest
            {
                Type = window,
                QueueOptions = QueueOptions.Force,
                Options = { AnimationOptions = AnimationOptions.Instant },
            });
            host.Step(0.1);
            painter.Paint();
        }
    }
}
