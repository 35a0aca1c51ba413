namespace Shaftwell.Production;

/// <summary>
/// Says what stands in the way of a purchase that brings no coins yet. Whoever buys that, and then whatever is in the way next, comes to
/// where this one brings them.
/// </summary>
public sealed class Obstacles(Prospects prospects, EnvironmentModel units, SoftCurrencyIncomeModel income)
{
    /// <summary>What makes a unit count so little more is not in its way.</summary>
    private const double LeastRise = 0.01;

    /// <summary>So much higher everything but the number of vehicles will soon be.</summary>
    private const int LevelsSoon = 2;

    /// <summary>What was found so far. Prices, promises and each other's answers ask for the same.</summary>
    private readonly Dictionary<UnitModel, UnitModel?> found = [];

    /// <summary>Another list comes with each change of the site, and then nothing found holds any more.</summary>
    private List<Choice>? steps;

    /// <summary>
    /// What has to be bought first; nothing if the next level of a unit will not be worth its price soon. If that waits for something as
    /// well, the player begins there, and is not sent from one to the next.
    /// </summary>
    public UnitModel? FindFor(UnitModel unit)
    {
        List<UnitModel> way = [unit];

        while (FindNext(way[^1]) is { } missing && !way.Contains(missing))
        {
            way.Add(missing);

            if (prospects.PaysBack(prospects.GainOf(missing), missing.UpgradeCost))
            {
                break;
            }
        }

        return way.Count > 1 ? way[^1] : null;
    }

    /// <summary>
    /// What another building has to sell before the cheapest thing is of use that this one sells; nothing if anything here pays already.
    /// </summary>
    public UnitModel? FindFor(Building building)
    {
        var own = prospects.Steps.FindAll(step => step.Tip.Building == building);
        return own.Exists(step => prospects.PaysBack(step.Tip.Gain, step.Price))
            ? null
            : own.OrderBy(static step => step.Price).Select(step => FindFor(step.Tip.Unit!))
                .FirstOrDefault(missing => missing != null && missing.Group != building.Group);
    }

    private UnitModel? FindNext(UnitModel unit)
    {
        if (steps != prospects.Steps)
        {
            steps = prospects.Steps;
            found.Clear();
        }

        return found.TryGetValue(unit, out var missing) ? missing : found[unit] = Search(unit);
    }

    private UnitModel? Search(UnitModel unit) => prospects.Find(unit) is { } step
        ? FindPartner(step) ?? (step.Worth > 0 && PaysLater(step) ? FindNarrowest(step) : null)
        : null;

    /// <summary>The one thing that is missing, or some levels of it. Of several it is the one with which both are the best deal.</summary>
    private UnitModel? FindPartner(Choice step)
    {
        UnitModel[] others =
        [
            .. prospects.Steps.Where(other => other != step && other.IsLinkedTo(step)).Select(static other => other.Tip.Unit!),
        ];

        // A vehicle needs room where it loads and where it unloads, and so both stores may be too small. The smaller one comes first.
        var stores = step.Tip.Building.Line?.OreVehicles.Stores ?? [];
        UnitModel[] rooms = [.. others.Where(other => stores.Contains(other.Type)).OrderBy(static store => store.Ability)];
        var best = (
            from missing in others.Select(static other => new[] { other }).Append(rooms)
            where missing.Length > 0
            from levels in Enumerable.Range(1, missing.Min(CountLevelsSoon))
            select JudgeAfter([.. missing.SelectMany(other => Enumerable.Repeat(other, levels))], step))
            .MaxBy(static both => both.Worth / both.Price);
        return best != null && prospects.IsFair(best.Worth, best.Price) ? best.Tip.Unit : null;
    }

    /// <summary>What a purchase is worth after others, and what all of them cost.</summary>
    private Choice JudgeAfter(UnitModel[] others, Choice step) => new(
        new Tip(others[0]),
        step.Price + others.CountBy(static other => other).Sum(static other => other.Key.PriceOf(other.Value)),
        income.GainOf([.. others, step.Tip.Unit!]) - income.GainOf(others) - step.Tip.Gain);

    /// <summary>How many levels the player will soon have bought of something. Vehicles are dear.</summary>
    private static int CountLevelsSoon(UnitModel unit) =>
        Fleet.CountedBy(unit.Type) == null ? Math.Min(LevelsSoon, unit.LevelsLeftIn(unit.NextTier)) : 1;

    /// <summary>Whether it brings coins when the player has bought some levels of everything else.</summary>
    private bool PaysLater(Choice step)
    {
        var unit = step.Tip.Unit!;
        UnitModel[] others =
        [
            .. prospects.Steps.Select(static other => other.Tip.Unit!).Where(other => other != unit)
                .SelectMany(static other => Enumerable.Repeat(other, CountLevelsSoon(other))),
        ];
        return prospects.IsFair(
            income.Count(new NextAbilities(units, [.. others, unit])) - income.Count(new NextAbilities(units, others)), step.Price);
    }

    /// <summary>Of all that holds up its line it is what makes this one count most, for its price.</summary>
    private UnitModel? FindNarrowest(Choice step)
    {
        var line = ProductionLineModel.Of(step.Tip.Building.Line ?? income.Bottleneck.Line!);
        var share = ShareAfter();
        return (
            from other in prospects.Steps
            where other != step && step.IsLinkedTo(other)
            let rise = (ShareAfter(other.Tip.Unit!) / share) - 1
            where rise > LeastRise
            orderby other.Tip.Gain > 0 descending, rise / other.Price descending
            select other.Tip.Unit).FirstOrDefault();

        // By which part the line brings more with this one, once others are bought.
        double ShareAfter(params UnitModel[] others) => (GoodsWith([.. others, step.Tip.Unit!]) / GoodsWith(others)) - 1;

        double GoodsWith(UnitModel[] better)
        {
            line.Read(new NextAbilities(units, better));
            return line.JudgedPerMinute;
        }
    }
}
