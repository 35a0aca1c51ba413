using Shaftwell.Production;

namespace GameTests.Production;

public sealed class DeliveriesTests
{
    private const double Pause = 20;

    /// <summary>Seconds since a lorry paid, how many loads the player lacks, and what he is told.</summary>
    [Theory]
    [InlineData(0, 0.1, "~20s")]
    [InlineData(5, 0.1, "~15s")]
    [InlineData(5, 1, "~35s")]
    [InlineData(19.5, 0.1, "~1s")]
    [InlineData(25, 0.1, "")]
    [InlineData(25, 1, "~20s")]
    [InlineData(0, 4, "~2m")]
    [InlineData(0, 143.5, "~1h")]
    [InlineData(0, 1e15, "~999d")]
    public void WaitRunsDownToTheLorryThatBringsTheLastCoins(double seconds, double loads, string told)
    {
        using var game = new GameRun();
        Deliver(game, Pause);
        game.Play(seconds);
        Assert.Equal(told, game.Get<Deliveries>().TellWait(
            loads * Math.Max(1, game.Get<SoftCurrencyIncomeModel>().TotalPerMinute) * Pause / 60));
    }

    /// <summary>Many lorries have come every few seconds, and the new site has a single one.</summary>
    [Fact]
    public void LorriesOfTheOldSiteAreForgottenWithTheNextRank()
    {
        using var game = new GameRun();
        Deliver(game, pause: 3);
        game.Player.Level++;
        game.Play(8);
        game.Get<Deliveries>().Count();
        game.Play(0.5);
        Assert.Equal("~26s", game.Get<Deliveries>().TellWait(0.1));
    }

    private static void Deliver(GameRun game, double pause)
    {
        for (var i = 0; i < 4; i++)
        {
            game.Play(pause);
            game.Get<Deliveries>().Count();
        }
    }
}
