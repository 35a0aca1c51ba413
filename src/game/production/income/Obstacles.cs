using Contexts.Injection;

namespace Shaftwell.Production;

/// <summary>
/// Says what stands in the way of a purchase that brings no coins yet. Whoever buys that, and then whatever is in the way next, comes to
/// where this one brings them.
/// </summary>
public sealed class Obstacles
{
    /// <summary>What makes a unit count so little more is not in its way.</summary>
    private const double LeastRise = 0.01;

    /// <summary>So much higher everything else will soon be. Vehicles are dear: of each kind there will be one more.</summary>
    private const int LevelsSoon = 3;

    /// <summary>What was found so far. Prices, promises and each other's answers ask for the same.</summary>
    private readonly Dictionary<UnitModel, UnitModel?> found = [];

    /// <summary>Another list comes with each change of the site, and then nothing found holds any more.</summary>
    private List<Choice>? steps;

    [Inject]
    public Prospects Prospects { get; set; } = null!;

    [Inject]
    public EnvironmentModel Units { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    /// <summary>What has to be bought first; nothing if the next level of a unit will not be worth its price soon.</summary>
    public UnitModel? FindFor(UnitModel unit)
    {
        if (steps != Prospects.Steps)
        {
            steps = Prospects.Steps;
            found.Clear();
        }

        return found.TryGetValue(unit, out var missing) ? missing : found[unit] = Search(unit);
    }

    private UnitModel? Search(UnitModel unit) => Prospects.Find(unit) is { Worth: > 0 } step
        ? FindPartner(step) ?? (PaysLater(step) ? FindNarrowest(step) : null)
        : null;

    /// <summary>The one thing that is missing. Of several it is the one with which both are the best deal.</summary>
    private UnitModel? FindPartner(Choice step)
    {
        var unit = step.Tip.Unit!;
        var best = Prospects.Steps
            .Where(other => other != step && other.IsLinkedTo(step))
            .Select(other => other with
            {
                Price = other.Price + step.Price,
                Worth = Income.GainOf(unit, other.Tip.Unit!) - other.Tip.Gain - step.Tip.Gain,
            })
            .MaxBy(static both => both.Worth / both.Price);
        return best != null && Prospects.IsFair(best.Worth, best.Price) ? best.Tip.Unit : null;
    }

    /// <summary>Whether it brings coins when the player has bought some levels of everything else.</summary>
    private bool PaysLater(Choice step)
    {
        var unit = step.Tip.Unit!;
        UnitModel[] others =
        [
            .. Prospects.Steps.Select(static other => other.Tip.Unit!).Where(other => other != unit)
                .SelectMany(static other => Enumerable.Repeat(other, Fleet.CountedBy(other.Type) == null ? LevelsSoon : 1)),
        ];
        return Prospects.IsFair(
            Income.Count(new NextAbilities(Units, [.. others, unit])) - Income.Count(new NextAbilities(Units, others)), step.Price);
    }

    /// <summary>Of all that holds up its line it is what makes this one count most, for its price.</summary>
    private UnitModel? FindNarrowest(Choice step)
    {
        var line = ProductionLineModel.Of(step.Tip.Building.Line ?? Income.Bottleneck.Line!);
        var share = ShareAfter();
        return (
            from other in Prospects.Steps
            where other != step && step.IsLinkedTo(other)
            let rise = (ShareAfter(other.Tip.Unit!) / share) - 1
            where rise > LeastRise
            orderby other.Tip.Gain > 0 descending, rise / other.Price descending
            select other.Tip.Unit).FirstOrDefault();

        // By which part the line brings more with this one, once others are bought.
        double ShareAfter(params UnitModel[] others) => (GoodsWith([.. others, step.Tip.Unit!]) / GoodsWith(others)) - 1;

        double GoodsWith(UnitModel[] better)
        {
            line.Read(new NextAbilities(Units, better));
            return line.JudgedPerMinute;
        }
    }
}
