namespace Shaftwell.Production;

/// <summary>
/// The purchases that together make a line earn more than each of them does alone. A line that has been left behind needs some of nearly
/// everything, and that may cost next to nothing by then.
/// </summary>
/// <param name="line">The line.</param>
/// <param name="units">All units as they are.</param>
/// <param name="steps">What is for sale for the line.</param>
internal sealed class LineWay(Line line, EnvironmentModel units, Choice[] steps)
{
    /// <summary>Nobody sees further ahead.</summary>
    private const int MostSteps = 8;

    /// <summary>What counts for each coin that comes only after several purchases: nobody likes to pay for nothing.</summary>
    private const double WeightOfPatience = 0.33;

    private readonly ProductionLineModel model = ProductionLineModel.Of(line);

    /// <summary>
    /// The best deal of all ways that begin with what widens the line most for its price; none if that gains nothing by the others: it is found
    /// without a way.
    /// </summary>
    public Choice? Find()
    {
        var (way, price, first, partner, best) = (new List<UnitModel>(), 0.0, default(Tip), default(UnitModel), default(Choice));
        var (income, judged) = IncomeWith();

        while (way.Count < MostSteps && FindNext(way, judged) is { Tip: { Unit: { } next } tip })
        {
            price += PriceAfter(next, way);
            way.Add(next);
            first ??= tip;
            (var earned, judged) = IncomeWith([.. way]);
            var (gain, ofFirst) = (earned - income, earned - IncomeWith([.. way.Skip(1)]).Earned);
            partner ??= ofFirst >= first.Gain + 1 ? next : null;

            // Nobody is sent to a trifle for what others bring without it.
            if (partner != null && ofFirst >= gain / 2 && gain / price > (best?.Tip.Later / best?.Price ?? 0))
            {
                best = new Choice(
                    first with { Later = gain, Partner = partner }, price, gain * WeightOfPatience, way.Distinct().Count());
            }
        }

        return best;
    }

    private static double PriceAfter(UnitModel unit, List<UnitModel> way) =>
        unit.States[unit.Level + 1 + way.Count(other => other == unit)].Price;

    /// <param name="way">What is bought before.</param>
    /// <param name="judged">What the line is worth with that.</param>
    private Choice? FindNext(List<UnitModel> way, double judged) => (
        from step in steps
        let unit = step.Tip.Unit!
        where unit.LevelsLeftIn(unit.NextTier) > way.Count(other => other == unit)
        let rise = IncomeWith([.. way, unit]).Judged - judged
        where rise > 0
        orderby rise / PriceAfter(unit, way) descending
        select step).FirstOrDefault();

    private (double Earned, double Judged) IncomeWith(params UnitModel[] better)
    {
        model.Read(new NextAbilities(units, better));
        return (model.IncomePerMin, model.JudgedPerMinute * model.CoinsPerProduct);
    }
}
