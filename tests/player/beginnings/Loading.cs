using Engine;
using Engine.Log;
using Shaftwell;
using Shaftwell.Core;

namespace Player;

/// <summary>Lets a game that has just begun load, as whoever wants to play it has to.</summary>
public static class Loading
{
    /// <summary>In seconds of the game, which keeps its loading screen for five.</summary>
    private const double Longest = 10;

    /// <param name="game">The game of the present host.</param>
    /// <param name="frame">How many seconds pass from one frame to the next.</param>
    /// <returns>What it has found wrong meanwhile. What is too bad for a start is an error.</returns>
    public static IReadOnlyList<string> Load(this GameRoot game, double frame)
    {
        var (host, state, complaints) = (Host.Current, game.Get<AppStateModel>(), new List<string>());
        host.Logged += Listen;

        for (var end = host.Clock.Time + Longest; !state.IsInitialized; host.Step(frame))
        {
            if (host.Clock.Time > end)
            {
                throw new InvalidDataException($"The game does not start. {string.Join("\n", complaints)}");
            }
        }

        host.Logged -= Listen;
        return complaints;

        void Listen(LogLine line)
        {
            if (line.Level != LogLevel.Info)
            {
                complaints.Add(line.Text);
            }
        }
    }
}
