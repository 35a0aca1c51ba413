using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>
/// Where the player's coins help most: what brings the most coins for its own. While he would have to save for that, it is the best of what
/// he can pay at once and what pays for itself meanwhile. Whatever leads him on leads there: the sign that hops over the site, the marks in
/// the windows, and missions that name no building. Only where prices bring little, something else may open the way to more: a next tier,
/// or several purchases that pay together.
/// </summary>
public sealed class Advice(Prospects prospects, SoftCurrencyIncomeModel income, IPlayerModel player)
{
    /// <summary>
    /// Each purchase takes him a moment, too, and what the site earns in it is added to the price. So whoever is rich is not sent from one
    /// trifle to the next.
    /// </summary>
    private const double MinutesToBuy = 0.035;

    /// <summary>A day. What pays for itself later than that is no help.</summary>
    private const double MinutesToPayBack = 24 * 60;

    /// <summary>Whoever saves may let a building grow meanwhile for this part of his goal's price: that is better than to wait.</summary>
    private const double TierShare = 0.25;

    /// <summary>So good a deal, beside the best one, is good enough in the building where the player is.</summary>
    private const double NearlyAsGood = 0.75;

    /// <summary>What brings a smaller part than that of what waits in the next building is a trifle beside it.</summary>
    private const double NearlyAsGreat = 0.5;

    private Choice[]? compared;
    private Tip? best;

    [Inject] public IGoals Goals { get; set; } = null!;
    [Inject] public WayToIncome WayToIncome { get; set; } = null!;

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
    public bool IsTooLate
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                compared = null;
                Changed.Raise();
            }
        }
    }

    /// <summary>Something else may be best now, or bring something else. Taps on vehicles are no news, nor coins that change nothing.</summary>
    public Event Changed { get; } = new();

    /// <summary>What to buy next; nothing while there is nothing sensible for sale.</summary>
    public Tip? Best
    {
        get
        {
            if (compared != prospects.Choices)
            {
                Take(Choose());
            }

            return best;
        }
    }

    /// <summary>How many coins the player lacks for that; less than none if he has more than he needs.</summary>
    public double MissingCoins => Best is { } tip
        ? (tip.Unit?.UpgradeCost ?? prospects.Tiers.GetNextTierPrice(tip.Building.Group)) - player.Coins
        : 0;

    /// <summary>Whether he can buy it now.</summary>
    public bool IsAffordable => Best != null && MissingCoins <= 0;

    /// <summary>Where that is, or else what holds up the best line: a mission has to lead somewhere.</summary>
    public Building MostHelpful => Best?.Building ?? income.Bottleneck;

    [PostConstruct]
    public void FollowPlayer()
    {
        player.ChangeEvent.Add(AmountChanged);
        prospects.Changed.Add(Changed.Raise);
    }

    /// <summary>To be called when purchases have become good for something else.</summary>
    public void Reconsider()
    {
        if (compared == prospects.Choices && Choose() is var tip && tip != best)
        {
            Take(tip);
            Changed.Raise();
        }
    }

    /// <summary>What he spends changes the site anyway, and with it everything.</summary>
    private void AmountChanged(string what, double difference)
    {
        if (difference > 0)
        {
            Reconsider();
        }
    }

    private Tip? Choose()
    {
        var (choices, missingIncome) = (prospects.Choices, Goals.MissingIncome);
        var (best, last) = (FindBest(choices, missingIncome), FindLast(choices));

        // He saves for the next rank, unless something else has paid for itself by then.
        var goal = last != null && (best == null || !PaysWithin(best, MinutesUntil(last) - MinutesUntil(best))) ? last : best;

        if (IsTooLate || goal == null)
        {
            return null;
        }

        if (FindPresent() is { } present)
        {
            return present.Tip;
        }

        if (goal.Price <= player.Coins)
        {
            return (goal == last || goal.Tip.Building == this.best?.Building ? goal : FindNear(goal, choices, missingIncome)).Tip;
        }

        // Whoever has to wait anyway has the time to buy.
        var minutesToWait = MinutesUntil(goal);
        var meanwhile = choices.Where(choice => choice.Price <= player.Coins
            && (PaysWithin(choice, minutesToWait) || (choice.Tip.NextTier != null && choice.Price <= TierShare * goal.Price)));
        return (meanwhile.MaxBy(choice => ValueOf(choice, missingIncome)) ?? goal).Tip;
    }

    private static bool PaysWithin(Choice choice, double minutes) => choice.Worth * minutes >= choice.Price;

    private double MinutesUntil(Choice choice) => Math.Max(0, choice.Price - player.Coins) / income.TotalPerMinute;

    /// <summary>
    /// Whoever has the coins buys several things in one building before he is sent to the next. Nothing great may wait there, nor bring more for
    /// less: he would see that.
    /// </summary>
    private Choice FindNear(Choice goal, Choice[] choices, double missingIncome) => choices
        .Where(choice => choice.Tip.Building == best?.Building
            && choice.Price <= player.Coins - goal.Price
            && choice.Worth >= NearlyAsGreat * goal.Worth
            && ValueOf(choice, missingIncome) >= NearlyAsGood * ValueOf(goal, missingIncome)
            && !Array.Exists(choices, other => other.Tip.Gain > choice.Tip.Gain && other.Price < choice.Price))
        .MaxBy(choice => ValueOf(choice, missingIncome)) ?? goal;

    /// <summary>What helps most for its price, if anything pays for itself.</summary>
    private Choice? FindBest(Choice[] choices, double missingIncome) =>
        choices.MaxBy(choice => ValueOf(choice, missingIncome)) is { } best && best.Price <= MinutesToPayBack * best.Worth ? best : null;

    /// <summary>
    /// What ends the rank soonest, once purchases are all that it still asks for. Whatever else they bring is soon lost, and his coins are, too.
    /// </summary>
    private Choice? FindLast(Choice[] choices) => prospects.Steps.Concat(choices)
        .Where(choice => Goals.LeadsToNextRank(choice.Tip))
        .Append(WayToIncome.Find())
        .OfType<Choice>()
        .MinBy(choice => (MinutesUntil(choice) + (choice.Purchases * MinutesToBuy), choice.Price));

    /// <summary>What he can pay and gets back at once, as the prize of a mission, whatever else it brings.</summary>
    private Choice? FindPresent() => prospects.Steps
        .Where(step => step.Price <= player.Coins && Goals.PrizeOf(step.Tip) >= step.Price)
        .MinBy(static step => step.Price);

    private void Take(Tip? tip) => (compared, best) = (prospects.Choices, tip);

    /// <summary>What it is worth for each coin. His own coins don't count here, so whoever saves for something keeps his goal.</summary>
    /// <param name="choice">The purchase.</param>
    /// <param name="missingIncome">More than that is worth nothing.</param>
    private double ValueOf(Choice choice, double missingIncome) => Math.Min(choice.Worth, missingIncome)
        / (Math.Max(0, choice.Price - Goals.PrizeOf(choice.Tip)) + (choice.Purchases * MinutesToBuy * income.TotalPerMinute));
}
