using Shaftwell.Production;
using static Shaftwell.Production.UpgradeTypes;

namespace Balance.Rules;

/// <summary>The first minute decides whether somebody stays: he can buy, and the first load brings gold.</summary>
public sealed class FirstStepsArePaidFor : IRule
{
    private const double FirstCoins = 5000;
    private const double SecondsToFirstLoad = 3.5;

    public IEnumerable<string> FindFaults(Book book)
    {
        var lesson = new[] { GoldMineExcavatorBw, GoldRefineryGoldBar, Gold_Dumper_1_Size }
            .Sum(type => FirstPrice(book[type]));

        if (lesson > FirstCoins)
        {
            yield return $"the three purchases of the first tutorial cost {lesson}";
        }

        var dug = SecondsToFirstLoad * book[GoldMineExcavatorBw].States[1].Ability / 60;
        var load = Math.Min(book[Gold_Dumper_1_Size].States[1].Ability, dug);

        if (load <= book[GoldMineGoldOre].States[1].Ability)
        {
            yield return $"the first load of {load} ore makes no bar";
        }

        var bargains = book.Upgrades.Count(unit => FirstPrice(unit) <= 250
            && unit.Group is UpgradeGroups.GoldMine or UpgradeGroups.GoldRefinery or UpgradeGroups.GoldMineWarehouse);

        if (bargains < 9)
        {
            yield return $"only {bargains} upgrades cost 250 coins or less at the start";
        }

        if (FirstPrice(book.Upgrades.First(unit => unit.Group == UpgradeGroups.Exchange)) > 1000)
        {
            yield return "the first upgrade of the exchange is too dear for its tutorial";
        }

        if (book.FirstIncome() < 300)
        {
            yield return $"a new game earns only {book.FirstIncome():0} coins a minute";
        }
    }

    private static double FirstPrice(UnitModel unit) => unit.States[unit.InitialLevel + 1].Price;
}
