namespace Shaftwell.Production;

/// <summary>Knows what the next level of a manager costs.</summary>
public sealed class ManagersUpgradeService(IMiningPlayerModel player)
{
    /// <summary>The player's rank from which on he meets his managers, and they rise.</summary>
    public const int FirstRank = 3;

    public ManagersUpgradeCostConfig Config
    {
        get;
        set
        {
            field = value;
            PricesKnown.Raise();
        }
    } = new();

    public Event PricesKnown { get; } = new();

    /// <summary>Whether a manager has the cards for his next level, and the player the tokens.</summary>
    public bool CanRise(PersonModel manager) => manager is { IsUnlocked: true, IsReadyForUpgrade: true }
        && Config.ManagerUpgradeCosts.Count > 0
        && player.PrestigeCurrency >= GetUpgradeCost(manager.Rarity, manager.Level);

    /// <summary>How many managers can rise by a level before the player has no tokens left for another one.</summary>
    public int CountRising(IEnumerable<PersonModel> managers)
    {
        var tokens = player.PrestigeCurrency;
        return managers.Where(CanRise).Select(manager => GetUpgradeCost(manager.Rarity, manager.Level)).Order()
            .TakeWhile(cost => (tokens -= cost) >= 0).Count();
    }

    /// <summary>The tokens that it takes to leave a level; beyond the list, its last price stays.</summary>
    public double GetUpgradeCost(Rarity rarity, int level)
    {
        var cost = Config.ManagerUpgradeCosts.First(entry => entry.Rarity == rarity).Cost;
        return cost[Math.Clamp(level, 1, cost.Length) - 1];
    }
}

/// <summary>The tokens for each level of a manager, by rarity: the document "managers_upgrade_cost".</summary>
public sealed class ManagersUpgradeCostConfig
{
    public List<ManagersUpgradeCosts> ManagerUpgradeCosts { get; set; } = [];

    public sealed class ManagersUpgradeCosts
    {
        public Rarity Rarity { get; set; }

        /// <summary>The first is the price of the second level.</summary>
        public double[] Cost { get; set; } = [];
    }
}
