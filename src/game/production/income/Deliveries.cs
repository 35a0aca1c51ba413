using Wicker.Models;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Production;

/// <summary>
/// When the player will have the coins that he lacks. Lorries bring them by the load: a new site has a single one, and between two of its
/// deliveries half a minute goes by without any.
/// </summary>
public sealed class Deliveries(SoftCurrencyIncomeModel income, IPlayerModel player)
{
    /// <summary>How the only lorry of a new site pays.</summary>
    private const double FirstPause = 26;

    /// <summary>After that the site has stood still, or the player was away.</summary>
    private const double LongestPause = 60;

    /// <summary>Of several lorries each may come at its own time. So many pauses show how.</summary>
    private const int PausesToKnow = 3;

    /// <summary>Which part of a usual load is there for sure. Whoever waits gets his coins rather sooner than he was told.</summary>
    private const double SurePart = 0.8;

    /// <summary>Nobody waits for that. Who has spent all on a poor site may still ask for its dearest things.</summary>
    private const double LongestWait = 999 * 86400;

    private readonly Queue<double> pauses = [];
    private double latestTime;

    private static double Now => Host.Current.Clock.Time;

    private double UsualPause => pauses.Count > 0 ? pauses.Average() : FirstPause;

    private double NextPause => pauses.Count > 0 ? pauses.Max() : FirstPause;

    /// <summary>The coins of a usual delivery.</summary>
    private double Load => SurePart * Math.Max(1, income.TotalPerMinute) / 60 * UsualPause;

    [PostConstruct]
    public void FollowRank() => player.Update.Add(change =>
    {
        // The new site has a single lorry again.
        if (change == nameof(player.Level))
        {
            pauses.Clear();
            latestTime = 0;
        }
    });

    /// <summary>A lorry has paid.</summary>
    public void Count()
    {
        // Several may pay in one frame.
        if (Now == latestTime)
        {
            return;
        }

        if (latestTime > 0 && Now - latestTime < LongestPause)
        {
            pauses.Enqueue(Now - latestTime);
        }

        if (pauses.Count > PausesToKnow)
        {
            pauses.Dequeue();
        }

        latestTime = Now;
    }

    /// <summary>
    /// How long he still waits, such as "~19s" or "~2m". He can see the seconds go by, but nobody knows them exactly. While a lorry is late
    /// there is nothing to say.
    /// </summary>
    public string TellWait(double lack)
    {
        var further = Math.Ceiling(lack / Load) - 1;
        var seconds = Math.Ceiling(Math.Max(0, latestTime + NextPause - Now) + (further * UsualPause));
        return seconds < 1 ? "" : "~" + Timer.FormatRound(Math.Min(seconds, LongestWait));
    }
}
