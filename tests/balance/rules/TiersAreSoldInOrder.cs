using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>Each tier costs more than the one before. A building of which no rank is known never sells any.</summary>
public sealed class TiersAreSoldInOrder : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        foreach (var building in book.Tiers.TierLevels.Keys)
        {
            double[] prices = [.. Enumerable.Range(2, 3).Select(tier => book.Tiers.GetPrice(building, tier))];

            if (prices[0] <= 0 || prices[1] <= prices[0] || prices[2] <= prices[1])
            {
                yield return $"{building}: tiers cost {string.Join(", ", prices)}";
            }

            if (!book.Ranks.Tiers.TryGetValue(building, out var ranks) || ranks.Length != TiersModel.MaxTierLevel
                || !ranks.SequenceEqual(ranks.Order()) || ranks[^1] > Tuning.RankTuning.Last)
            {
                yield return $"{building}: tiers at ranks {string.Join(", ", ranks ?? [])}";
            }
        }

        var mines = Building.All.Where(building => building.IsBoughtOnce).Select(building => building.Group);

        foreach (var mine in mines.Where(mine => book.Tiers.GetPrice(mine, 1) is not > 0))
        {
            yield return $"{mine} costs {book.Tiers.GetPrice(mine, 1)}";
        }
    }
}
