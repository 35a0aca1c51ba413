using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>Deals the cards of a chest among its rewards.</summary>
public static class ManagerCardsRewardTetrisBag
{
    /// <summary>Each reward gets a card, or it would hire somebody for nothing; where the others go is left to chance.</summary>
    /// <param name="totalCardsCount">How many cards there are.</param>
    /// <param name="splitByRarity">How many rewards of each rarity they are for.</param>
    public static IReadOnlyList<ManagerCardsReward> Calculate(int totalCardsCount, Dictionary<Rarity, int> splitByRarity)
    {
        ManagerCardsReward[] rewards =
        [
            .. splitByRarity.SelectMany(split => Enumerable.Range(0, split.Value), (split, _) => new ManagerCardsReward(0, split.Key)),
        ];

        for (var card = 0; card < totalCardsCount && rewards.Length > 0; card++)
        {
            rewards[card < rewards.Length ? card : Host.Current.Random.Next(rewards.Length)].Quantity++;
        }

        return rewards;
    }
}
