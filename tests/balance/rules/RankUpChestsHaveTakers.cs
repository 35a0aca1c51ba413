using Balance.Tuning;
using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>Each new rank brings a chest with cards that some manager can take.</summary>
public sealed class RankUpChestsHaveTakers : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var chests = book.Read<Dictionary<int, Dictionary<string, string>>>("algorithm_prestige_rewards");

        for (var rank = 2; rank <= RankTuning.Last; rank++)
        {
            if (!chests.TryGetValue(rank, out var chest) || !chest.Keys.Any(part => part.EndsWith("Cards")))
            {
                yield return $"rank {rank}: no cards";
                continue;
            }

            foreach (var rarity in Enum.GetValues<Rarity>().Where(rarity => chest.ContainsKey($"{rarity}Cards")))
            {
                if (!book.Managers.Any(person => person.Rarity == rarity && person.RankRequired <= rank))
                {
                    yield return $"rank {rank}: nobody can take the {rarity} cards";
                }
            }
        }
    }
}
