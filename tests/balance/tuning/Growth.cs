namespace Balance.Tuning;

/// <summary>How dear the levels of a kind of upgrade become, and how many of them each tier has.</summary>
/// <remarks>The levels of a tier cost about the same in each kind, so a building's upgrades end together.</remarks>
/// <param name="PriceStep">The factor from one level's price to the next.</param>
/// <param name="Tiers">The levels of each tier; a negative one leaves them to the tier after it.</param>
public sealed record Growth(double PriceStep, params int[] Tiers)
{
    /// <summary>Coins per product, which are bought all the time.</summary>
    public static readonly Growth Steady = new(1.39, 11, 12, 27, 60);

    /// <summary>What keeps ahead of the vehicles. Each level leaves room for a long row of purchases elsewhere.</summary>
    public static readonly Growth Ahead = new(3, 5, 1, 1, 1);

    /// <summary>The same for digging and melting, which already in the first tier leave room for a fourth dumper.</summary>
    public static readonly Growth FarAhead = Ahead with { Tiers = [6, 1, 2, 2] };

    /// <summary>What is bought now and then from the second tier on, beside all that lifts the income more.</summary>
    public static readonly Growth Late = new(2.2, -1, 5, 8, 8);

    /// <summary>
    /// What hardly ever holds up its line: a single strong level for each tier. More of them would bring no coins, and only be in the way of the next
    /// tier.
    /// </summary>
    public static readonly Growth Aside = new(9, 3, 1, 1, 1);

    /// <summary>The same, from the second tier on: in the first it would be one more row that brings no coins.</summary>
    public static readonly Growth Postponed = Aside with { Tiers = [-1, 3, 1, 1] };

    /// <summary>The same for what the player has nothing of until he buys it: each tier begins with something great.</summary>
    public static readonly Growth NewTier = Aside with { Tiers = [-1, 2, 1, 1] };

    /// <summary>What lifts the income of a later mine. Whoever has several of them has enough to tap, so the levels are few and large.</summary>
    public static readonly Growth Huge = new(5, 3, 2, 2, 2);

    /// <summary>
    /// What pays coins of its own, beside the lines. From one tier to the next the site earns a hundred times as much, so there are few levels, and
    /// each is worth far more than all before. It has to work for its price longer than other purchases do: nobody shall live on it.
    /// </summary>
    public static readonly Growth Payout = new(9, 3, 2, 2, 2);

    /// <summary>The same on the gold line, where no amount more than trebles.</summary>
    public static readonly Growth Leftovers = new(6, -1, 3, 2, 1);

    /// <summary>Few strong levels of what lifts the income nearly always: each is felt, and then the row is done.</summary>
    public static readonly Growth Strong = new(2.2, 8, 4, 4, 5);

    /// <summary>Still fewer and stronger ones, for the parts of a trip: each is only some of its seconds.</summary>
    public static readonly Growth Trip = new(3, 7, 2, 3, 1);

    /// <summary>The drive, which is most of a trip: a level for the first tier, and something great for each later one to begin with.</summary>
    public static readonly Growth Drive = new(3, 3, 1, 2, 2);

    /// <summary>What lifts the income of a later mine through many ranks. More levels would each bring next to nothing there.</summary>
    public static readonly Growth Lasting = new(6, 4, 2, 3, 3);

    /// <summary>Vehicle sizes. Warehouses sell no tiers, so only the sum of the levels counts.</summary>
    public static readonly Growth Size = new(1.5, 20, 10, 2, 2);

    /// <summary>The same for the mines that come later.</summary>
    public static readonly Growth HugeSize = new(5, 3, 2, 5, 6);

    /// <summary>Lorry sizes: a single level, after which the next lorry is the better purchase.</summary>
    public static readonly Growth LargeSize = new(2, 3, 0, 0, 0);

    /// <summary>Vehicles: each costs so many times the one before.</summary>
    public static readonly Growth Count = new(8, 6, 0, 0, 0);
}
