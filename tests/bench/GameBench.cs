using Player;

namespace Bench;

/// <summary>What a step of the real game costs when nobody touches it.</summary>
internal static class GameBench
{
    private const double SecondsToSettle = 10;

    public static void Run()
    {
        using var game = new StartedGame(frame: 0.02);
        game.Play(SecondsToSettle);
        Measure.Often("game: step", game.Step, 3000);
    }
}
