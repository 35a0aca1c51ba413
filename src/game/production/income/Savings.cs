using Shaftwell.Ui;
using Wicker.Models;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Production;

/// <summary>How long the player still saves for something.</summary>
public sealed class Savings(SoftCurrencyIncomeModel income, IPlayerModel player)
{
    /// <summary>Nobody waits for that. Who has spent all on a poor site may still ask for its dearest things.</summary>
    private const double LongestWait = 999 * 24 * 60;

    /// <summary>
    /// Such as "~2m", behind a clock. Less than a minute is soon: lorries bring the coins by the load, and nobody knows to the second when.
    /// </summary>
    public string TellWait(double price)
    {
        var minutes = (price - player.Coins) / Math.Max(1, income.TotalPerMinute);
        return minutes < 1 ? "" : $"{Icons.InText(Icons.Clock)} ~{Timer.FormatRound(60 * Math.Min(minutes, LongestWait))}";
    }
}
