using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>Nobody earns less by what he buys, however unevenly he has built before.</summary>
public sealed class PurchasesPay : IRule
{
    private const int SitesPerRank = 30;

    /// <summary>The part of the income that nobody misses.</summary>
    private const double Unnoticed = 0.005;

    /// <summary>A new vehicle begins small, and may be in the way of great ones until it has grown.</summary>
    private static readonly UpgradeTypes[] NewVehicles = [.. Fleet.All.Select(static fleet => fleet.Amount)];

    public IEnumerable<string> FindFaults(Book book)
    {
        var chance = new Random(1);
        var faults = new SortedDictionary<string, double>();

        for (var rank = 1; rank <= 12; rank++)
        {
            for (var site = 0; site < SitesPerRank; site++)
            {
                var income = book.IncomeWith(unit => chance.Next(unit.InitialLevel, book.HighestLevel(unit, rank) + 1));

                foreach (var unit in book.Upgrades.Where(unit => unit.Level < book.HighestLevel(unit, rank) && !NewVehicles.Contains(unit.Type)))
                {
                    var change = income.GainOf(unit) / income.TotalPerMinute;

                    if (change < -Unnoticed)
                    {
                        faults[unit.Key] = Math.Min(change, faults.GetValueOrDefault(unit.Key));
                    }
                }
            }
        }

        return faults.Select(fault => $"{fault.Key}: a level can change the income by {fault.Value:0.0%}");
    }
}
