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

    /// <summary>
    /// The best deal of all ways that begin with what widens the line most for its price; none if that gains nothing by the others: it is found
    /// without a way.
    /// </summary>
    public Choice? Find()
    {
        var (plan, first, best) = (new Plan(), default(Purchase), default(Choice));
        var income = LineWith().IncomePerMin;

        while (plan.Count < MostSteps && FindNext(plan) is { Unit: { } unit } next)
        {
            plan.Add(unit);
            first ??= next;
            var earned = LineWith([.. plan]).IncomePerMin;
            var (gain, ofFirst) = (earned - income, earned - LineWith([.. plan.Skip(1)]).IncomePerMin);

            // Nobody is sent to a trifle for what others bring without it.
            if (ofFirst >= Math.Max(first.Gain + 1, gain / 2) && gain / plan.Price > (best?.Purchase.Later / best?.Price ?? 0))
            {
                best = new Choice(first with { Later = gain }, plan.Price, gain * WeightOfPatience, plan.Distinct().Count());
            }
        }

        return best;
    }

    /// <param name="plan">What is bought before.</param>
    private Purchase? FindNext(Plan plan)
    {
        var judged = LineWith([.. plan]).JudgedIncomePerMin;
        return (
            from step in steps
            let unit = step.Purchase.Unit!
            where plan.HasMoreOf(unit)
            let rise = LineWith([.. plan, unit]).JudgedIncomePerMin - judged
            where rise > 0
            orderby rise / plan.PriceOfNext(unit) descending
            select step.Purchase).FirstOrDefault();
    }

    private ProductionLineModel LineWith(params UnitModel[] better) =>
        ProductionLineModel.Of(line, new NextAbilities(units, better));
}
