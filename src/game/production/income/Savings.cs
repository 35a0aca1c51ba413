using Shaftwell.Ui;
using Wicker.Models;
using Wicker.Tools;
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
    public string TellWait(double price) =>
        MinutesUntil(price) is >= 1 and var minutes ? $"{Icons.InText(Icons.Clock)} ~{Timer.FormatRound(60 * minutes)}" : "";

    /// <summary>Such as "411 more, ~20s", for whoever has tapped the price in vain: he wants to know even that.</summary>
    public string TellLack(double price)
    {
        var minutes = MinutesUntil(price);
        var seconds = minutes < 1 ? 10 * Math.Max(1, Math.Ceiling(6 * minutes)) : 60 * minutes;
        return Localization.GetTranslation(
            "upgrade_lack", StringHelper.ToIdleFormat(Math.Ceiling(price - player.Coins), toNearest: true), Timer.FormatRound(seconds));
    }

    private double MinutesUntil(double price) => Math.Min(LongestWait, (price - player.Coins) / Math.Max(1, income.TotalPerMinute));
}
