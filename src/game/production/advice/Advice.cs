using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>
/// Where the player's coins help most, as <see cref="Comparison"/> finds it. Whatever leads him on leads there: the sign that hops over the
/// site, the marks in the windows, and missions that name no building.
/// </summary>
public sealed class Advice(Prospects prospects, TiersModel tiers, SoftCurrencyIncomeModel income, IPlayerModel player, IGoals goals)
{
    /// <summary>A purchase is a bargain beside another one if it pays for itself so many times faster.</summary>
    private const double MuchFaster = 3;

    /// <summary>None since something has changed, until somebody asks.</summary>
    private Comparison? comparison;
    private Purchase? best;

    /// <summary>
    /// What a player was sent to buy, until he has bought it or looks elsewhere. In the window it bears the arrow: what helps most would call
    /// him away from that.
    /// </summary>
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

    /// <summary>What to buy next for a line, also while something else helps more: it may be for sale where the player does not look.</summary>
    public Purchase? FindBest(Line line) => Best is { } best && best.Building.Line == line
        ? best
        : FindFairest(building => building.Line == line);

    /// <summary>What pays best of all that a building sells.</summary>
    public Purchase? FindBest(Building building) => FindFairest(other => other == building);

    /// <summary>
    /// What the player can pay at once, and what brings at least as many coins as the next level of a unit for far less. Of several it is the one
    /// that he is advised to buy anyway.
    /// </summary>
    public Purchase? FindBargainBeside(UnitModel unit)
    {
        var (gain, advised) = (prospects.GainOf(unit), Best?.Unit);
        return prospects.Steps
            .Where(step => step.Price <= player.Coins
                && step.Purchase.Gain >= Math.Max(1, gain)
                && step.Purchase.Gain / step.Price > MuchFaster * gain / unit.UpgradeCost)
            .MaxBy(step => (step.Purchase.Unit == advised, step.Purchase.Gain / step.Price))?.Purchase;
    }

    /// <summary>Whether a purchase bears the arrow in its window.</summary>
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

    private Purchase? FindFairest(Predicate<Building> isMeant) => prospects.Steps
        .Where(step => isMeant(step.Purchase.Building) && prospects.IsFair(step.Purchase.Gain, step.Price))
        .MaxBy(static step => step.Purchase.Gain / step.Price)?.Purchase;

    private Purchase? Choose() => IsTooLate
        ? null
        : (comparison ??= new Comparison(prospects, income, player, goals)).Choose(best?.Building);
}
