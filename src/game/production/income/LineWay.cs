namespace Shaftwell.Production;

/// <summary>
/// The purchases that together make a line earn more where no one or two of them do. A line that has been left behind needs some of nearly
/// everything, and that may cost next to nothing by then.
/// </summary>
/// <param name="line">The line.</param>
/// <param name="units">All units as they are.</param>
/// <param name="steps">What is for sale for the line.</param>
internal sealed class LineWay(Line line, EnvironmentModel units, Choice[] steps)
{
    /// <summary>Nobody sees further ahead.</summary>
    private const int MostSteps = 8;

    private readonly ProductionLineModel model = ProductionLineModel.Of(line);

    /// <summary>The best deal of all ways that begin with what widens the line most for its price; none if there is none.</summary>
    public Choice? Find()
    {
        var (way, price, best) = (new List<UnitModel>(), 0.0, default(Choice));
        var income = IncomeWith().Earned;

        while (way.Count < MostSteps && FindNext(way) is { } next)
        {
            price += PriceAfter(next, way);
            way.Add(next);
            var gain = IncomeWith([.. way]).Earned - income;

            if (gain >= 1 && gain / price > (best?.Worth / best?.Price ?? 0))
            {
                best = new Choice(
                    new Tip(Building.Of(way[0].Group), way[0]) { Later = gain }, price, gain, way.Distinct().Count());
            }
        }

        return best;
    }

    private static double PriceAfter(UnitModel unit, List<UnitModel> way) =>
        unit.States[unit.Level + 1 + way.Count(other => other == unit)].Price;

    private UnitModel? FindNext(List<UnitModel> way)
    {
        var now = IncomeWith([.. way]).Judged;
        return (
            from step in steps
            let unit = step.Tip.Unit!
            where unit.LevelsLeftIn(unit.NextTier) > way.Count(other => other == unit)
            let rise = IncomeWith([.. way, unit]).Judged - now
            where rise > 0
            orderby rise / PriceAfter(unit, way) descending
            select unit).FirstOrDefault();
    }

    private (double Earned, double Judged) IncomeWith(params UnitModel[] better)
    {
        model.Read(new NextAbilities(units, better));
        return (model.IncomePerMin, model.JudgedPerMinute * model.CoinsPerProduct);
    }
}
