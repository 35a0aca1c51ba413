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
    private const double WeightOfStaying = 2.6;

    /// <summary>
    /// What a next tier soon adds, as a part of what the line earns. It counts like any other gain: otherwise there would always
    /// be something that brings a little for ever more coins, and the site would stay as it is.
    /// </summary>
    private const double WorthOfTier = 0.3;

    /// <summary>How many times more than it brings now something may count for what it soon brings.</summary>
    private const double MostHope = 10;

    /// <summary>So many others he buys at most before an upgrade brings something.</summary>
    private const int MostPartners = 4;

    /// <summary>They are chosen from so many that seem to help.</summary>
    private const int Links = 12;

    /// <summary>
    /// All that lifts the income. It is worked out anew only when something has changed, since there are many upgrades to be
    /// compared. His coins change all the time; for them it is enough to choose again.
    /// </summary>
    private Choice[]? choices;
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
            if (choices == null)
            {
                choices = [.. FindChoices()];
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
        Best is { Unit: { } better, Gain: > 0, Partner: null } best && better != unit
        && best.Gain / better.UpgradeCost > WeightOfStaying * Income.GainWithExtraOf(unit) / unit.UpgradeCost;

    private void Forget() => choices = null;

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
        if (difference > 0 && choices != null && Choose() is var choice && choice != best)
        {
            best = choice;
            Changed.Raise();
        }
    }

    private Tip? Choose() => choices!.MaxBy(WorthOf)?.Tip;

    private double WorthOf(Choice choice) => choice.Gain * (choice.Tip.Building == latest ? WeightOfStaying : 1)
        / (choice.Price + (WeightOfWaiting * Math.Max(0, choice.Price - Player.Coins)));

    private IEnumerable<Choice> FindChoices()
    {
        var judgement = new Judgement(Units);
        var offers = Assortment.Offers.Select(unit => Judge(unit, judgement)).ToLookup(static choice => choice.Tip.Gain >= 1);
        var gains = offers[true].ToList();
        var tiers = Assortment.Owned.Where(Assortment.AllowsNextTier).Select(building => JudgeNextTier(building, gains));
        return [.. gains, .. tiers, .. FindWayOpener(offers[false], gains, judgement)];
    }

    /// <summary>
    /// What lifts the income a little now may lift it more when the next link is wider, too. But he compares what he reads on the
    /// prices, and would not understand an arrow at one that brings next to nothing.
    /// </summary>
    private Choice Judge(UnitModel unit, Judgement judgement)
    {
        var (gain, prospect) = (Income.GainWithExtraOf(unit), judgement.GainOf(unit));
        var worth = gain >= 1 ? Math.Clamp(prospect, gain, MostHope * gain) : prospect;
        return new Choice(new Tip(Building.Of(unit.Group), unit, gain), unit.UpgradeCost, worth);
    }

    /// <summary>Where several links of a line are equally narrow, only all of them together let more through.</summary>
    private IEnumerable<Choice> FindWayOpener(IEnumerable<Choice> idle, IEnumerable<Choice> gains, Judgement judgement)
    {
        if (idle.MaxBy(static choice => choice.Gain / choice.Price) is not { Gain: >= 1 } opener)
        {
            yield break;
        }

        var links = idle.Concat(gains).Except([opener])
            .OrderByDescending(static choice => choice.Gain)
            .Select(static choice => choice.Tip.Unit!)
            .Take(Links)
            .ToList();
        var unit = opener.Tip.Unit!;
        List<UnitModel> partners = [];

        while (partners.Count < MostPartners && links.Count > 0)
        {
            var next = links.MaxBy(link => judgement.GainOf([unit, .. partners, link]))!;
            links.Remove(next);
            partners.Add(next);

            if (GainWith(partners) >= 1)
            {
                var partner = partners.First(one => GainWith(partners.Except([one])) < 1);
                yield return opener with { Tip = opener.Tip with { Gain = GainWith(partners), Partner = partner } };
                yield break;
            }
        }

        double GainWith(IEnumerable<UnitModel> others) => Income.GainOf([unit, .. others]) - Income.GainOf([.. others]);
    }

    /// <summary>All upgrades of the old tier come first: he begins with what brings something, or else with the cheapest.</summary>
    private Choice JudgeNextTier(Building building, IEnumerable<Choice> gains)
    {
        var offers = Assortment.OffersOf(building).ToList();
        var tier = Tiers.GetTierLevel(building.Group);
        var begin = gains.Where(choice => choice.Tip.Building == building).MaxBy(static choice => choice.Gain / choice.Price)?.Tip
            ?? new Tip(building, offers.MinBy(static unit => unit.UpgradeCost));
        return new Choice(
            begin,
            Tiers.GetNextTierPrice(building.Group) + offers.Sum(unit => unit.PriceOfLevelsLeftIn(tier)),
            WorthOfTier * (building.Line is { } line ? Income.GetProdLineIncome(line.Group) : Income.IncomePerMinute));
    }

    /// <summary>What he could spend his coins on.</summary>
    /// <param name="Tip">What he would buy first.</param>
    /// <param name="Price">What all of it costs.</param>
    /// <param name="Gain">How many coins a minute it brings in the end.</param>
    private sealed record Choice(Tip Tip, double Price, double Gain);
}
