using Balance.Tuning;

namespace Balance.Rules;

/// <summary>A rank without missions, or with one that nobody knows, is the end of somebody's game.</summary>
public sealed class EachRankHasItsMissions : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var missions = RankMissions.Read(book).ToList();

        for (var rank = 0; rank <= RankTuning.Last; rank++)
        {
            var count = missions.Count(entry => entry.Rank == rank);

            // The tutorials of ranks 0 and 3 wait for a certain number of claims.
            if (count < 1 || (rank == 0 && count > 1) || (rank == 3 && count < 5))
            {
                yield return $"rank {rank}: {count} missions";
            }
        }

        foreach (var (rank, id, _) in missions.Where(entry => entry.Mission == null))
        {
            yield return $"rank {rank}: there is no mission {id}";
        }

        foreach (var twins in missions.GroupBy(entry => entry.Id).Where(twins => twins.Count() > 1))
        {
            yield return $"mission {twins.Key} is asked for {twins.Count()} times";
        }
    }
}
