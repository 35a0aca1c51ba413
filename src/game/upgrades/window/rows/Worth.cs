namespace Shaftwell.Upgrades;

/// <summary>What the player gets for a price, the best last. The colour of the price tells it, and how far a finger buys on.</summary>
public enum Worth
{
    /// <summary>Nothing that helps him now, or little beside what else he could have for his coins.</summary>
    Little,

    /// <summary>The next tier comes nearer.</summary>
    Tier,

    /// <summary>A mission counts it.</summary>
    Mission,

    /// <summary>Coins, or the way to them.</summary>
    Coins,
}
