using Shaftwell.Production;

namespace Balance.Rules;

/// <summary>Four tiers each: with a level or more, left out at the beginning, or one for all vehicles.</summary>
public sealed class TiersHaveLevels : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        foreach (var unit in book.Upgrades)
        {
            var tiers = unit.Config.Tiers;
            var isVehicle = Fleet.All.Any(fleet => fleet.Amount == unit.Type);
            var areLevels = isVehicle
                ? tiers is [> 1, 0, 0, 0]
                : tiers.SkipWhile(levels => levels == -1).All(levels => levels >= 1) && tiers is [_, _, >= 2, >= 2];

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
