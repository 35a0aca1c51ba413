using Wicker.Tools;

namespace Balance.Play;

/// <summary>How the ranks follow each other for the usual player, beside what is planned.</summary>
public static class Pace
{
    /// <summary>
    /// The days on which somebody who comes five times a day is meant to reach some of the ranks. Before rank 4 all is
    /// counted in minutes.
    /// </summary>
    private static readonly SortedDictionary<int, double> Planned = new()
    {
        [4] = 0.4, [5] = 1.3, [6] = 2.3, [7] = 3.9, [8] = 5.9, [9] = 8.9, [10] = 12, [15] = 36, [20] = 66, [30] = 142,
    };

    /// <summary>Tells of each rank when the middle one of several players reached it.</summary>
    /// <param name="visits">How often they come each day; with 0 they never leave.</param>
    /// <param name="lastRank">Where they end.</param>
    /// <param name="players">How many of them there are: chests are luck.</param>
    public static IEnumerable<string> Measure(int visits, int lastRank, int players)
    {
        // Whoever never leaves soon waits for what only days bring.
        var minutes = visits == 0 ? 600 : double.PositiveInfinity;
        var careers = Enumerable.Range(1, players).AsParallel().Select(seed =>
        {
            using var career = new Career(visits, seed);
            return career.Play(lastRank, minutes);
        }).ToList();

        yield return "rank     day  planned  minutes played  purchases  minutes without one  savings  extras  first income";
        var last = new RankReached(1, 0, 0, 0, 0, 0, 0, 0);

        for (var i = 0; i < careers.Min(static career => career.Count); i++)
        {
            var reached = careers.Select(career => career[i]).OrderBy(static career => career.Days).ElementAt(players / 2);
            var planned = visits > 0 && Planned.TryGetValue(reached.Rank, out var day) ? $"{day:0.0}" : "";
            yield return $"{reached.Rank,4}  {reached.Days,6:0.0}  {planned,7}  {reached.Minutes,14:0}  "
                + $"{reached.Purchases - last.Purchases,9}  {reached.IdleMinutes - last.IdleMinutes,19}  {reached.Savings,3:0} min  "
                + $"{reached.Extras,6:0%}  {StringHelper.ToIdleFormat(reached.FirstIncome),12}";
            last = reached;
        }
    }
}
