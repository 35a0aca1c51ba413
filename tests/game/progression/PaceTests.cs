using Player;

namespace GameTests.Progression;

/// <summary>An evening of play: the first ranks come one after the other, and each takes its time.</summary>
public sealed class PaceTests
{
    /// <summary>The minutes that ranks 1 and 2 are made for.</summary>
    private static readonly double[] Planned = [8, 10];

    [Fact]
    public void FirstRanksLastAsLongAsTheyAreMeantTo()
    {
        using var game = new GameRun(hasSite: true);
        var player = new SimulatedPlayer(game.Host, game.Root);
        var climber = new Climber(game.Host, game.Root) { IsHelped = true };
        List<double> ends = [0];
        climber.RankedUp += _ => ends.Add(game.Host.Clock.Time / 60);

        while (ends.Count <= Planned.Length && game.Host.Clock.Time < 3600)
        {
            player.Act();
            climber.Act();
            game.Host.Step(1 / 30d);
        }

        Assert.All(Planned.Index(), rank =>
            Assert.InRange(ends[rank.Index + 1] - ends[rank.Index], rank.Item * 0.7, rank.Item * 1.3));
    }
}
