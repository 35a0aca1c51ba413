namespace Shaftwell.Production;

/// <summary>What purchases are good for beside the coins that they bring in a minute. Whoever knows the player's missions says so.</summary>
public interface IGoals
{
    /// <summary>Purchases have become good for something else.</summary>
    Event Changed { get; }

    /// <summary>Whether only the next rank is left to reach. Nothing is worth its price then: the site begins anew with it.</summary>
    bool IsRankWon { get; }

    /// <summary>
    /// The coins a minute that the player lacks for his next rank, if it asks for nothing else: the site begins anew with it, and all that
    /// is more goes with the old one.
    /// </summary>
    double MissingIncome { get; }

    /// <summary>Whether the next rank asks only for purchases, and for this one among them.</summary>
    bool LeadsToNextRank(Purchase purchase);

    /// <summary>The coins that he gets at once, since it ends missions.</summary>
    double PrizeOf(Purchase purchase);
}
