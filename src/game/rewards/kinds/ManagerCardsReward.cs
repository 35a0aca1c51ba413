using Shaftwell.Production;

namespace Shaftwell.Rewards;

/// <summary>Cards for some manager of a rarity; which one is chosen when they are granted.</summary>
public sealed class ManagerCardsReward(double quantity, Rarity rarity) : RewardUnit<Rarity>(quantity, rarity)
{
    public PersonModel? Manager { get; init; }

    /// <summary>Whether these cards hire the manager.</summary>
    public bool IsManagerNew { get; init; }

    /// <summary>Whether the player can train managers yet. Until then he needs to know nothing of cards and levels.</summary>
    public bool CanTrain { get; init; }
}
