using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>
/// Where the player's coins help most, as <see cref="Comparison"/> finds it. Whatever leads him on leads there: the sign that hops over the
/// site, the marks and words in the windows, and missions that name no building. Nobody else judges that, or he would read two answers.
/// </summary>
public sealed class Advice(Prospects prospects, TiersModel tiers, SoftCurrencyIncomeModel income, IPlayerModel player, IGoals goals)
{
    /// <summary>None since something has changed, until somebody asks.</summary>
    private Comparison? comparison;
    private Purchase? best;

    /// <summary>What a mission has sent the player to buy, until he has bought it or leaves. It bears a star.</summary>
    public UnitModel? Errand
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed.Raise();
            }
        }
    }

    /// <summary>Whether the player would soon lose whatever he bought now. Then nothing is advised.</summary>
    public bool IsTooLate => goals.IsRankWon;

    /// <summary>Something else may be best now, or bring something else. Taps on vehicles are no news, nor coins that change nothing.</summary>
    public Event Changed { get; } = new();

    /// <summary>What to buy next; nothing while there is nothing sensible for sale.</summary>
    public Purchase? Best
    {
        get
        {
            if (comparison == null)
            {
                best = Choose();
            }

            return best;
        }
    }

    /// <summary>Where all arrows lead. While the player is on an errand there are none: they would call him away.</summary>
    public Purchase? ArrowGoal => Errand == null ? Best : null;

    /// <summary>What all purchases cost that still lead to the next rank, if it asks for a higher income alone.</summary>
    public double? PriceOfNextRank => Best == null ? null : comparison?.WayToIncome?.Price;

    /// <summary>How many coins the player lacks for that; less than none if he has more than he needs.</summary>
    public double MissingCoins => Best is { } tip
        ? (tip.Unit?.UpgradeCost ?? tiers.GetNextTierPrice(tip.Building.Group)) - player.Coins
        : 0;

    /// <summary>Whether he can buy it now.</summary>
    public bool IsAffordable => Best != null && MissingCoins <= 0;

    /// <summary>Where that is, or else what holds up the best line: a mission has to lead somewhere.</summary>
    public Building MostHelpful => Best?.Building ?? income.Bottleneck;

    /// <summary>Whether a purchase is marked in its window.</summary>
    public bool Marks(UnitModel? unit) => unit != null && unit == (Errand ?? Best?.Unit);

    [PostConstruct]
    public void FollowPlayer()
    {
        prospects.Changed.Add(Forget);
        goals.Changed.Add(Forget);
        player.ChangeEvent.Add(CountCoins);
    }

    private void Forget()
    {
        comparison = null;
        Changed.Raise();
    }

    /// <summary>What he spends changes the site anyway, and with it everything.</summary>
    private void CountCoins(string what, double difference)
    {
        if (difference > 0 && comparison != null && Choose() is var tip && tip != best)
        {
            best = tip;
            Changed.Raise();
        }
    }

    private Purchase? Choose() => IsTooLate
        ? null
        : (comparison ??= new Comparison(prospects, income, player, goals)).Choose(best?.Building);
}
