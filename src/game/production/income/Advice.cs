using Contexts.Injection;
using Engine.Events;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>
/// Where the player's coins help most, as he reads it on the rows of all windows. Whatever leads him on leads there: the sign
/// that hops over the site, the marks in the windows, and missions that name no building.
/// </summary>
public sealed class Advice
{
    /// <summary>
    /// How much the coins that he still lacks count beside the price. So something that he has to wait for has to be much
    /// better than what he can have at once.
    /// </summary>
    private const double WeightOfWaiting = 3;

    /// <summary>
    /// How many times better something has to be to lead him away from the building where he bought last. A few levels in one
    /// place feel like progress, a way after each like errands.
    /// </summary>
    private const double WeightOfStaying = 2;

    /// <summary>For how many minutes he saves. Rather than longer he opens the way for something else.</summary>
    private const double Patience = 5;

    /// <summary>Of so many upgrades that widen the narrowest links all pairs are tried.</summary>
    private const int Links = 12;

    /// <summary>
    /// All that lifts the income. It is worked out anew only when something has changed, since there are many upgrades to be
    /// compared. His coins change all the time; for them it is enough to choose again.
    /// </summary>
    private Tip[]? gains;
    private Lazy<Tip?> wayOpener = new();
    private Tip? best;
    private Building? latest;

    [Inject]
    public Assortment Assortment { get; set; } = null!;

    [Inject]
    public EnvironmentModel Units { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public GameFlowModel Mines { get; set; } = null!;

    [Inject]
    public IPlayerModel Player { get; set; } = null!;

    /// <summary>Something else is best now, because the player has more coins.</summary>
    public Event Changed { get; } = new();

    /// <summary>What to buy next; nothing while there is nothing sensible for sale.</summary>
    public Tip? Best
    {
        get
        {
            if (gains == null)
            {
                gains = [.. Assortment.Offers.Select(Judge).Where(static tip => tip.Gain >= 1)];
                wayOpener = new Lazy<Tip?>(FindWayOpener);
                best = Choose();
            }

            return best;
        }
    }

    /// <summary>Where that is, or else what holds up the best line: a mission has to lead somewhere.</summary>
    public Building MostHelpful => Best?.Building ?? Income.Bottleneck;

    [PostConstruct]
    public void FollowSite()
    {
        Income.UpdateIncome.Add(_ => Forget());
        Tiers.OnTierLevelChange.Add(_ => Forget());
        Mines.Update.Add(_ => Forget());
        Player.Update.Add(PlayerChanged);
        Player.ChangeEvent.Add(AmountChanged);

        // The income changes in the same frame, and all is chosen anew.
        TemporaryEventProvider.OnBuyUnitModelEvent.Add(unit => latest = Building.Of(unit.Group));
    }

    /// <summary>Whether the player gets so much more for his coins elsewhere that it is worth the way.</summary>
    public bool IsFarBetterThan(UnitModel unit) =>
        Best is { Unit: not null, Gain: > 0, Partner: null } best && best.Unit != unit
        && best.Gain / PriceOf(best) > WeightOfStaying * Judge(unit).Gain / unit.UpgradeCost;

    private static double PriceOf(Tip tip) => tip.Unit!.UpgradeCost;

    private static double PriceOfBoth(Tip tip) => PriceOf(tip) + tip.Partner!.UpgradeCost;

    private void Forget() => gains = null;

    private void PlayerChanged(string change)
    {
        if (change is nameof(Player.Level) or Model.Restored)
        {
            Forget();
        }
    }

    /// <summary>What he spends changes the site anyway, and with it everything.</summary>
    private void AmountChanged(string what, double difference)
    {
        if (difference > 0 && gains != null && Choose() is var choice && choice != best)
        {
            best = choice;
            Changed.Raise();
        }
    }

    private Tip Judge(UnitModel unit) =>
        new(Building.Of(unit.Group), unit, Income.GainOf(unit) + SoftCurrencyIncomeModel.ExtraOf(unit));

    private Tip? Choose() =>
        ChooseGain(Player.Coins + (Patience * Income.IncomePerMinute)) ?? wayOpener.Value ?? ChooseGain(double.PositiveInfinity);

    private Tip? ChooseGain(double highestPrice)
    {
        Tip? best = null;
        var most = 0.0;

        foreach (var tip in gains!)
        {
            var price = PriceOf(tip);
            var worth = tip.Gain * (tip.Building == latest ? WeightOfStaying : 1)
                / (price + (WeightOfWaiting * Math.Max(0, price - Player.Coins)));

            if (worth > most && price <= highestPrice)
            {
                (best, most) = (tip, worth);
            }
        }

        return best;
    }

    /// <summary>It has to cost less than what he would save for otherwise.</summary>
    private Tip? FindWayOpener()
    {
        var limit = gains!.Select(PriceOf).DefaultIfEmpty(double.PositiveInfinity).Min();
        return FindPair(limit) ?? FindWayToNextTier(limit);
    }

    /// <summary>Where two links of a line are equally narrow, only both together let more through.</summary>
    private Tip? FindPair(double limit)
    {
        var judgement = new Judgement(Units);
        UnitModel[] links = [.. Assortment.Offers
            .Except(gains!.Select(static tip => tip.Unit!))
            .OrderByDescending(judgement.GainOf)
            .Take(Links)];
        return links
            .SelectMany((first, i) => links.Skip(i + 1).Select(second => JudgePair(first, second)))
            .Where(tip => tip.Gain >= 1 && PriceOfBoth(tip) < limit)
            .MaxBy(static tip => tip.Gain / PriceOfBoth(tip));
    }

    /// <summary>He begins with the cheaper one.</summary>
    private Tip JudgePair(UnitModel first, UnitModel second)
    {
        var gain = Income.Count(new NextAbilities(Units, first, second)) - Income.IncomePerMinute;
        return first.UpgradeCost <= second.UpgradeCost
            ? new Tip(Building.Of(first.Group), first, gain, second)
            : new Tip(Building.Of(second.Group), second, gain, first);
    }

    /// <summary>The building that has least left to buy before its next tier, and the cheapest of that.</summary>
    private Tip? FindWayToNextTier(double limit) => Assortment.Owned
        .Where(building => Assortment.AllowsNextTier(building) && PriceOfNextTier(building) < limit)
        .OrderBy(PriceOfNextTier)
        .Select(building => new Tip(building, Assortment.OffersOf(building).MinBy(static unit => unit.UpgradeCost)))
        .FirstOrDefault();

    /// <summary>With about what all upgrades cost that come first.</summary>
    private double PriceOfNextTier(Building building) => Tiers.GetNextTierPrice(building.Group)
        + Assortment.OffersOf(building).Sum(unit => unit.LevelsLeftIn(Tiers.GetTierLevel(building.Group)) * unit.UpgradeCost);
}
