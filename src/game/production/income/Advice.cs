using Contexts.Injection;
using Engine.Events;
using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>
/// Where the player's coins help most. He can check it with his eyes: of all prices that he can pay, the one that brings the most
/// coins for its own. Whatever leads him on leads there: the sign that hops over the site, the marks in the windows, and missions
/// that name no building. Only where prices bring little, something else may open the way to more.
/// </summary>
public sealed class Advice
{
    /// <summary>
    /// How much the coins that he still lacks count beside the price. So something that he has to wait for has to be much
    /// better than what he can have at once.
    /// </summary>
    private const double WeightOfWaiting = 10;

    /// <summary>Between two that are almost as good he stays in the building where he bought last.</summary>
    private const double WeightOfStaying = 1.15;

    /// <summary>How much better something has to be elsewhere before a finger leaves the building where it buys.</summary>
    private const double WeightOfRun = 2.5;

    /// <summary>So long he has to wait for what counts half as much as if he had it at once.</summary>
    private const double SecondsOfPatience = 10;

    /// <summary>
    /// What coins count that need more than this purchase, beside those that come with it: they lead him only where little else
    /// does.
    /// </summary>
    private const double WeightOfHope = 0.1;

    /// <summary>
    /// All that lifts the income. It is worked out anew only when something has changed, since there are many upgrades to be
    /// compared. His coins change all the time; for them it is enough to choose again.
    /// </summary>
    private Choice[]? choices;

    /// <summary>What the player can buy now, whatever it brings.</summary>
    private List<Choice> prices = [];
    private Choice? chosen;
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
            Compare();
            return best;
        }
    }

    /// <summary>Where that is, or else what holds up the best line: a mission has to lead somewhere.</summary>
    public Building MostHelpful => Best?.Building ?? Income.Bottleneck;

    /// <summary>
    /// What a finger that stays on a price buys next. It gets all that a building has for it before it goes on to another, and rather
    /// waits a moment than buys what is much worse.
    /// </summary>
    public Tip? FindNext()
    {
        var first = Best;
        var next = choices!
            .Where(static choice => choice.Tip is { Unit: not null, NextTier: null })
            .MaxBy(choice => GainBefore(first, choice.Tip) * EaseOf(choice) / choice.Price);
        return next != null && GainBefore(first, next.Tip) > 0 ? next.Tip : null;
    }

    /// <summary>The coins a minute that come with the next level of a unit; none if that is less than one.</summary>
    public double GainOf(UnitModel unit) => Find(unit)?.Tip.Gain ?? 0;

    /// <summary>
    /// What has to grow before the next level of a unit brings coins. There is no such thing if it brings some now, never will, or is
    /// itself in the way.
    /// </summary>
    public UnitModel? FindWhatComesBefore(UnitModel unit)
    {
        if (Find(unit) is not { Tip: { Gain: 0 } tip, Gain: > 0 })
        {
            return null;
        }

        var narrowest = Income.BottleneckOf(tip.Building);
        var links = prices.FindAll(price =>
            price.Tip.Building == narrowest && price.Tip.Unit!.Type != narrowest.OrePerProduct);
        var first = links.Where(static link => link.Tip.Gain > 0).MaxBy(static link => link.Gain / link.Price)
            ?? links.MaxBy(static link => link.Gain);
        return first?.Tip.Unit == unit ? null : first?.Tip.Unit;
    }

    /// <summary>By how much more another price lifts the income if the one of a unit was paid before.</summary>
    public double LaterGainOf(UnitModel unit) => Find(unit) is not { Gain: > 0 } ? 0 : prices
        .Where(price => price.Tip.Unit != unit)
        .Select(price => Income.GainOf(unit, price.Tip.Unit!) - Income.GainOf(price.Tip.Unit!))
        .DefaultIfEmpty().Max();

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

    private void Forget() => choices = null;

    private void Compare()
    {
        if (choices == null)
        {
            var judgement = new Judgement(Units);
            prices = [.. Assortment.Offers.Select(unit => Judge(unit, judgement))];
            var tiers = Assortment.Owned.Where(Assortment.AllowsNextTier).Select(JudgeNextTier);
            choices = [.. prices.Concat(tiers).Where(static choice => choice.Gain >= 1)];
            Take(Choose());
        }
    }

    private Choice? Find(UnitModel unit)
    {
        Compare();
        return prices.Find(price => price.Tip.Unit == unit);
    }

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
        if (difference > 0 && choices != null && Choose() is var choice && choice != chosen)
        {
            Take(choice);
            Changed.Raise();
        }
    }

    private Choice? Choose() => choices!.MaxBy(WorthOf);

    private void Take(Choice? choice)
    {
        chosen = choice;
        best = choice?.Tip is { Unit: { } unit, Gain: 0, NextTier: null } tip
            ? tip with { LaterGain = LaterGainOf(unit) }
            : choice?.Tip;
    }

    private double WorthOf(Choice choice) => choice.Gain * (choice.Tip.Building == latest ? WeightOfStaying : 1)
        / (choice.Price + (WeightOfWaiting * Math.Max(0, choice.Price - Player.Coins)));

    /// <summary>A lorry may bring nothing until the mine digs faster as well: where he is, he buys it before he goes there.</summary>
    private double GainBefore(Tip? first, Tip tip) =>
        tip.Gain > 0 || tip.Building != latest || first?.Unit is not { } other
            ? tip.Gain
            : Math.Max(0, Income.GainOf(tip.Unit!, other) - first.Gain);

    private double EaseOf(Choice choice)
    {
        var wait = Math.Max(0, choice.Price - Player.Coins) / Math.Max(1, Income.IncomePerSecond);
        return (choice.Tip.Building == latest ? WeightOfRun : 1) / (1 + (wait / SecondsOfPatience));
    }

    /// <summary>Where several links of a line are equally narrow, one of them has to be the first, though it brings nothing yet.</summary>
    private Choice Judge(UnitModel unit, Judgement judgement)
    {
        var gain = Income.GainWithExtraOf(unit);
        var tip = new Tip(Building.Of(unit.Group), unit, gain < 1 ? 0 : gain);
        return new Choice(tip, unit.UpgradeCost, tip.Gain > 0 ? gain : WeightOfHope * judgement.GainOf(unit));
    }

    /// <summary>
    /// It may soon double what the line earns. Without it there would always be something that brings a little for ever more coins,
    /// and the site would stay as it is. All upgrades of the old tier come first: he begins with the cheapest.
    /// </summary>
    private Choice JudgeNextTier(Building building)
    {
        var tier = Tiers.GetTierLevel(building.Group);
        var left = prices.Where(choice => choice.Tip.Building == building).ToList();
        var begin = left.MinBy(static choice => choice.Price)?.Tip ?? new Tip(building);
        return new Choice(
            begin with { NextTier = tier + 1 },
            Tiers.GetNextTierPrice(building.Group) + left.Sum(choice => choice.Tip.Unit!.PriceOfLevelsLeftIn(tier)),
            WeightOfHope * (building.Line is { } line ? Income.GetProdLineIncome(line.Group) : Income.IncomePerMinute));
    }

    /// <summary>What he could spend his coins on.</summary>
    /// <param name="Tip">What he would buy first.</param>
    /// <param name="Price">What all of it costs.</param>
    /// <param name="Gain">What it is worth to him, in coins a minute.</param>
    private sealed record Choice(Tip Tip, double Price, double Gain);
}
