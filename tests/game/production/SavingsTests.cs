using Shaftwell.Production;

namespace GameTests.Production;

public sealed class SavingsTests
{
    /// <summary>What the player is told while he lacks the income of so many minutes, and what as soon as he taps the price.</summary>
    [Theory]
    [InlineData(0.01, "", "~10s")]
    [InlineData(0.9, "", "~1m")]
    [InlineData(1.2, "~1m", "~1m")]
    [InlineData(75, "~1h 15m", "~1h 15m")]
    [InlineData(1e15, "~999d", "~999d")]
    public void WaitIsToldFromAMinuteOnAndEarlierToWhoeverAsks(double minutes, string told, string answer)
    {
        using var game = new GameRun();
        var savings = game.Get<Savings>();
        var price = game.Player.Coins + (minutes * Math.Max(1, game.Get<SoftCurrencyIncomeModel>().TotalPerMinute));
        Assert.Equal(told, savings.TellWait(price).Split(' ', 2)[^1]);
        Assert.EndsWith(" more, " + answer, savings.TellLack(price));
    }
}
