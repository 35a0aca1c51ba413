using System.Diagnostics;
using Engine;
using Render;

namespace Shaftwell.Desktop;

/// <summary>What happens again and again as long as the window is open.</summary>
/// <param name="host">The game.</param>
/// <param name="window">Where it is seen, and where the player's hands are.</param>
/// <param name="picture">Draws it.</param>
/// <param name="loudspeaker">Lets it be heard.</param>
internal sealed class GameLoop(Host host, GameWindow window, GamePicture picture, Loudspeaker loudspeaker)
{
    private readonly AwakeScreen screen = new();
    private readonly Stopwatch sinceStep = Stopwatch.StartNew();

    /// <summary>Whether the game may stand still while the memory is cleared up; nothing if that is not due.</summary>
    private bool? mayHalt;

    /// <summary>Nobody shall wait before an empty window: it comes with the whole loading screen.</summary>
    public void Open()
    {
        host.Clock.DelayExpected.Add(isHidden => mayHalt = isHidden);
        host.Step(0);
        picture.DrawCanvas();

        // Unseen: until then a driver may draw for the size that the window had first.
        window.Show();
        host.Step(0);
        GameWindow.Appear();
        picture.DrawCanvas();
        window.Show();
    }

    /// <summary>Reads the player's hands, lets the game go on, and shows it.</summary>
    public void RunFrame()
    {
        window.ReadInput();
        screen.Keep(GameWindow.IsInFront);

        if (GameWindow.IsMinimised)
        {
            host.PutAside();
            host.ShowDueNotices();
            loudspeaker.Update();
            GameWindow.Wait();
            sinceStep.Restart();
            return;
        }

        host.TakeUp();
        var seconds = sinceStep.Elapsed.TotalSeconds;
        sinceStep.Restart();
        host.StepRealTime(seconds);

        // A tap is heard before it is seen: to draw takes most of a frame.
        loudspeaker.Update();
        picture.Draw();
        window.Show();

        if (mayHalt is { } isHidden)
        {
            // Loading leaves more garbage than hours of play. It goes in one halt, while nobody minds. Another season leaves as
            // much, but the feast before it shall go on moving.
            mayHalt = null;
            FreedMemory.SweepOut(isHidden);
        }
    }
}
