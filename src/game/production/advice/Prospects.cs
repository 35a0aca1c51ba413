using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>
/// What each purchase would bring that the player can make now. It is worked out anew only when something has changed, since there are
/// many to be compared. His coins change all the time, and don't matter here.
/// </summary>
public sealed class Prospects(
    Assortment assortment,
    EnvironmentModel units,
    SoftCurrencyIncomeModel income,
    TiersModel tiers,
    GameFlowModel mines,
    IPlayerModel player)
{
    /// <summary>What the coins of a line count that a next tier may double, beside those that come with a purchase.</summary>
    private const double WeightOfHope = 0.1;

    /// <summary>The same for a new mine: all that it sells is still cheap, and the next ranks live on it.</summary>
    private const double WeightOfMine = 0.5;

    /// <summary>What adds a smaller part to the income changes only the last digits of the counter, and is no reason to buy anything.</summary>
    private const double LeastShare = 0.001;

    /// <summary>What has paid for itself by then is a good buy, whatever stands beside it.</summary>
    private const double SoonMinutes = 15;

    /// <summary>Where all prices are high, the player has so many times the patience that the best one asks for.</summary>
    private const double Patience = 4;

    private List<Choice>? steps;

    /// <summary>Something else is for sale, or brings something else.</summary>
    public Event Changed { get; } = new();

    /// <summary>The next levels of all that is for sale, whatever they bring.</summary>
    public List<Choice> Steps => steps ??= [.. assortment.Offers.Select(Judge)];

    private double FastestMinutes => Steps
        .Where(step => income.Feasts.IsNoticed(step.Purchase.Gain))
        .Select(static step => step.Price / step.Purchase.Gain)
        .DefaultIfEmpty()
        .Min();

    /// <summary>All that lifts the income, or may do so soon.</summary>
    public Choice[] ListChoices() =>
    [
        .. Steps.Where(static step => step.Purchase.Gain > 0),
        .. FindWays(),
        .. assortment.Owned.Where(assortment.AllowsNextTier).Select(JudgeNextTier).Where(static tier => tier.Worth >= 1),
        .. mines.GetBuildings().Where(static mine => !mine.Bought && mine.ValidLevel()).Select(JudgeMine).OfType<Choice>(),
    ];

    /// <summary>The coins a minute that come with the next level of a unit; none if they are lost in the income.</summary>
    public double GainOf(UnitModel unit) => Steps.Find(step => step.Purchase.Unit == unit)?.Purchase.Gain ?? 0;

    /// <summary>The tier of its building that is for sale as soon as the next level of a unit is bought.</summary>
    public int? FindTierAfter(UnitModel unit) =>
        Building.Of(unit.Group) is var building
        && assortment.AllowsNextTier(building)
        && tiers.GetTierLevel(building.Group) is var tier
        && unit.LevelsLeftIn(tier) == 1
        && assortment.OffersOf(building).All(other => other == unit)
            ? tier + 1
            : null;

    /// <summary>Whether a building's next tier begins with something that soon pays for that tier as well.</summary>
    public bool IsNextTierFair(Building building) => units
        .GetUnitModelsByTier(building.Group, tiers.GetTierLevel(building.Group) + 1, includeNextTier: true)
        .Exists(unit => !unit.IsMax && IsFair(income.GainOf(unit), tiers.GetNextTierPrice(building.Group) + unit.UpgradeCost));

    /// <summary>Whether a purchase makes a difference, and has paid for itself in good time.</summary>
    /// <param name="gain">The coins a minute that it brings.</param>
    /// <param name="price">What it costs.</param>
    public bool IsFair(double gain, double price) =>
        income.Feasts.IsNoticed(gain) && price <= gain * Math.Max(SoonMinutes, Patience * FastestMinutes);

    [PostConstruct]
    public void FollowSite()
    {
        // The income has followed them by then.
        units.Update.Add(_ => Forget());
        tiers.OnTierLevelChange.Add(building =>
        {
            // The tier of a warehouse comes with its vehicles, and sells nothing.
            if (tiers.IsValid(building))
            {
                Forget();
            }
        });
        mines.Update.Add(_ => Forget());
        player.Update.Add(change =>
        {
            if (change is nameof(player.Level) or Model.Restored)
            {
                Forget();
            }
        });
    }

    private void Forget()
    {
        steps = null;
        Changed.Raise();
    }

    private Choice Judge(UnitModel unit)
    {
        var gain = income.GainOf(unit) is var coins && coins >= Math.Max(1, LeastShare * income.TotalPerMinute) ? coins : 0;
        return new Choice(new Purchase(unit, gain), unit.UpgradeCost, gain);
    }

    private IEnumerable<Choice> FindWays() => Line.All
        .Select(line => new LineWay(line, units, [.. Steps.Where(step => step.Purchase.Building.Line == line)]).Find())
        .OfType<Choice>();

    /// <summary>
    /// It may soon double what the line earns. Without it there would always be something that brings a little for ever more coins,
    /// and the site would stay as it is. All upgrades of the old tier come first: he begins with the cheapest row, and a
    /// held price takes him to its end.
    /// </summary>
    private Choice JudgeNextTier(Building building)
    {
        var tier = tiers.GetTierLevel(building.Group);
        var left = Steps.FindAll(step => step.Purchase.Building == building);
        var begin = left.MinBy(step => step.Purchase.Unit!.PriceOfLevelsLeftIn(tier))?.Purchase ?? new Purchase(building);
        return new Choice(
            begin with { NextTier = tier + 1 },
            tiers.GetNextTierPrice(building.Group) + left.Sum(step => step.Purchase.Unit!.PriceOfLevelsLeftIn(tier)),
            WeightOfHope * (building.Line is { } line ? income.GetProdLineIncome(line.Group) : income.IncomePerMinute),
            Decisions: left.Count + 1);
    }

    /// <summary>
    /// A new mine soon earns a good part of what the site does. The vehicles that it asks for may bring nothing themselves, and without this the player
    /// would never be sent to them. Nothing if he has them all: the mine calls him itself.
    /// </summary>
    private Choice? JudgeMine(BuildingModel mine)
    {
        ConditionRule[] left = [.. mine.Conditions.Where(static condition => !condition.Guard())];
        return Steps.Where(step => Array.Exists(left, condition => condition.Vehicles == step.Purchase.Unit)).MinBy(static step => step.Price) is { } begin
            ? new Choice(
                begin.Purchase with { NextMine = mine.Mine },
                mine.Cost + left.Sum(static condition => condition.Vehicles.PriceOf(condition.Missing)),
                Math.Max(begin.Worth, WeightOfMine * income.IncomePerMinute),
                Decisions: left.Sum(static condition => condition.Missing) + 1)
            : null;
    }
}
