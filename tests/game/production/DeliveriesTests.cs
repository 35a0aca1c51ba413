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
    [InlineData(25, 0.1, "~1s")]
    [InlineData(0, 4, "~2m")]
    [InlineData(0, 143.5, "~1h")]
    public void WaitRunsDownToTheLorryThatBringsTheLastCoins(double seconds, double loads, string told)
    {
        using var game = new GameRun();
        var deliveries = game.Get<Deliveries>();

        for (var i = 0; i < 4; i++)
        {
            game.Play(Pause);
            deliveries.Count();
        }

        game.Play(seconds);
        Assert.Equal(told, deliveries.TellWait(loads * Math.Max(1, game.Get<SoftCurrencyIncomeModel>().TotalPerMinute) * Pause / 60));
    }
}
