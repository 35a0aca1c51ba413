using Shaftwell.Production;

namespace GameTests.Production;

public sealed class SavingsTests
{
    /// <summary>What the player is told while he lacks the income of so many minutes.</summary>
    [Theory]
    [InlineData(-5, "")]
    [InlineData(0.9, "")]
    [InlineData(1.2, "~1m")]
    [InlineData(75, "~1h 15m")]
    [InlineData(1e15, "~999d")]
    public void WaitIsToldFromAMinuteOn(double minutes, string told)
    {
        using var game = new GameRun();
        var income = Math.Max(1, game.Get<SoftCurrencyIncomeModel>().TotalPerMinute);
        Assert.Equal(told, game.Get<Savings>().TellWait(game.Player.Coins + (minutes * income)).Split(' ', 2)[^1]);
    }
}
