using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>Four tiers each: with a level or more, or left out at the beginning. What warehouses sell may have one for all its levels.</summary>
public sealed class TiersHaveLevels : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        foreach (var unit in book.Upgrades)
        {
            var tiers = unit.Config.Tiers;
            var areLevels = tiers is [> 1, 0, 0, 0]
                ? Fleet.All.Any(fleet => fleet.Amount == unit.Type || fleet.Sizes.Contains(unit.Type))
                : tiers.SkipWhile(levels => levels == -1).All(levels => levels >= 1);

            if (!areLevels)
            {
                yield return $"{unit.Key}: tiers [{string.Join(", ", tiers)}]";
            }

            if (unit.InitialLevel > unit.MaxLevel)
            {
                yield return $"{unit.Key}: begins beyond its last level";
            }
        }
    }
}
