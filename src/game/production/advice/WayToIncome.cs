namespace Shaftwell.Production;

/// <summary>
/// The cheapest purchases that lift the income as far as the next rank asks for, once it asks for nothing else. A great one that does so
/// alone may cost more than several small ones.
/// </summary>
/// <param name="steps">All that is for sale.</param>
/// <param name="income">Knows what purchases bring together.</param>
/// <param name="missing">The coins a minute that the player lacks.</param>
internal sealed class WayToIncome(List<Choice> steps, SoftCurrencyIncomeModel income, double missing)
{
    /// <summary>Nobody sees further ahead.</summary>
    private const int MostSteps = 12;

    /// <summary>
    /// All that has to be bought, beginning with what pays most; none if the rank asks for far more. It goes on with what brings most for its
    /// price, and looks before each step whether a single one would do the rest for less.
    /// </summary>
    public Choice? Find()
    {
        var (plan, gained, best) = (new Plan(), 0.0, default(Choice));

        while (plan.Count < MostSteps && IsCheaper(plan.Price))
        {
            var next = FindNext(plan, gained);

            if (next.Where(step => step.Gained >= missing).MinBy(static step => step.Price) is { } last && IsCheaper(plan.Price + last.Price))
            {
                var first = plan.FirstOrDefault() ?? last.Unit;
                best = new Choice(steps.Find(step => step.Purchase.Unit == first)!.Purchase, plan.Price + last.Price, missing, plan.Count + 1);
            }

            if (next.MaxBy(step => (Math.Min(step.Gained, missing) - gained) / step.Price) is not { } most)
            {
                break;
            }

            plan.Add(most.Unit);
            gained = most.Gained;
        }

        return best;

        bool IsCheaper(double price) => best == null || price < best.Price;
    }

    private List<Step> FindNext(Plan plan, double gained) =>
    [
        .. from offer in steps
           let unit = offer.Purchase.Unit!
           where plan.HasMoreOf(unit)
           let step = new Step(unit, income.GainOf([.. plan, unit]), plan.PriceOfNext(unit))
           where step.Gained > gained
           select step,
    ];

    /// <param name="Unit">What is bought.</param>
    /// <param name="Gained">The coins a minute that have come with the way by then.</param>
    /// <param name="Price">What this level costs.</param>
    private sealed record Step(UnitModel Unit, double Gained, double Price);
}
