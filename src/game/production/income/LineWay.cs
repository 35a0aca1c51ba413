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
        var (plan, first, partner, best) = (new Plan(), default(Tip), default(UnitModel), default(Choice));
        var (income, judged) = IncomeWith();

        while (plan.Count < MostSteps && FindNext(plan, judged) is { Unit: { } unit } next)
        {
            plan.Add(unit);
            first ??= next;
            (var earned, judged) = IncomeWith([.. plan]);
            var (gain, ofFirst) = (earned - income, earned - IncomeWith([.. plan.Skip(1)]).Earned);
            partner ??= ofFirst >= first.Gain + 1 ? unit : null;

            // Nobody is sent to a trifle for what others bring without it.
            if (partner != null && ofFirst >= gain / 2 && gain / plan.Price > (best?.Tip.Later / best?.Price ?? 0))
            {
                best = new Choice(
                    first with { Later = gain, Partner = partner }, plan.Price, gain * WeightOfPatience, plan.Distinct().Count());
            }
        }

        return best;
    }

    /// <param name="plan">What is bought before.</param>
    /// <param name="judged">What the line is worth with that.</param>
    private Tip? FindNext(Plan plan, double judged) => (
        from step in steps
        let unit = step.Tip.Unit!
        where plan.HasMoreOf(unit)
        let rise = IncomeWith([.. plan, unit]).Judged - judged
        where rise > 0
        orderby rise / plan.PriceOfNext(unit) descending
        select step.Tip).FirstOrDefault();

    private (double Earned, double Judged) IncomeWith(params UnitModel[] better)
    {
        model.Read(new NextAbilities(units, better));
        return (model.IncomePerMin, model.JudgedPerMinute * model.CoinsPerProduct);
    }
}
