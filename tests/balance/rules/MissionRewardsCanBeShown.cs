namespace Balance.Rules;

/// <summary>One reward each, from the kinds that have a picture; gems only when gems have been explained.</summary>
public sealed class MissionRewardsCanBeShown : IRule
{
    private const int FirstGems = 2;

    public IEnumerable<string> FindFaults(Book book)
    {
        foreach (var (rank, _, mission) in RankMissions.Read(book).Where(entry => entry.Mission != null))
        {
            if (mission!.Reward is not [{ Quantity: > 0 } reward])
            {
                yield return $"rank {rank}, {mission}: not one reward";
                continue;
            }

            var isKnown = (reward.Type, reward.Subtype) is
                ("currency", "Soft" or "Hard")
                or ("fast_forward", "0" or "1" or "2")
                or ("chest", "Free" or "Rare" or "Epic");

            if (!isKnown || (reward.Subtype == "Hard" && rank < FirstGems))
            {
                yield return $"rank {rank}, {mission}: pays {reward.Type} {reward.Subtype}";
            }
        }
    }
}
