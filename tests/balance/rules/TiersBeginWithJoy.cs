using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>
/// Whoever opens a tier of the gold line finds something in it that lifts the income by about a tenth at once, as long as the dumpers
/// hold up the line: they do nearly always.
/// </summary>
public sealed class TiersBeginWithJoy : IRule
{
    private const double LeastGain = 0.08;

    private static readonly Building[] Buildings = [Line.Gold.Mine, Line.Gold.Refinery, Building.Of(UpgradeGroups.Exchange)];

    public IEnumerable<string> FindFaults(Book book) =>
        from tier in Enumerable.Range(1, TiersModel.MaxTierLevel - 1)
        from building in Buildings
        let gain = FindBestGain(book, building, tier)
        where gain < LeastGain
        select $"{building.Name}: the best upgrade of tier {tier + 1} lifts the income by {gain:0.0%}";

    /// <summary>What the next tier of a building begins with, where all buildings have finished the one before.</summary>
    private static double FindBestGain(Book book, Building building, int tier)
    {
        foreach (var unit in book.Upgrades)
        {
            var isImproved = Buildings.Any(improved => improved.Group == unit.Group);
            unit.Level = isImproved ? Math.Max(unit.InitialLevel, unit.AmountInTiers(tier)) : unit.InitialLevel;
        }

        foreach (var fleet in Line.Gold.Warehouse.Fleets)
        {
            book[fleet.Amount].Level = tier + 1;
        }

        var income = IncomeWith(book.Units);
        return book.Units.SelectUnitModelsByGroup(building.Group)
            .Max(unit => IncomeWith(new NextAbilities(book.Units, [unit]))) / income - 1;
    }

    private static double IncomeWith(IAbilities abilities) => ProductionLineModel.Of(Line.Gold, abilities).IncomePerMin;
}
