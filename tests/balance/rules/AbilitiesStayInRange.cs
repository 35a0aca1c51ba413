using Shaftwell.Production;
using static Shaftwell.Production.UpgradeTypes;

namespace Balance.Rules;

/// <summary>Names do not tell what a number is: here stands which are seconds, speeds, chances or ore.</summary>
public sealed class AbilitiesStayInRange : IRule
{
    private static readonly UpgradeTypes[] Seconds =
    [
        .. Fleet.All.SelectMany(fleet => new[] { fleet.LoadTime, fleet.UnloadTime, fleet.Acceleration }),
        MiniMineNewTools, MiniMineTrolleyUnloadSpeed, Diamond_Mine_BulldozerLoadUnloadDuration,
    ];

    private static readonly UpgradeTypes[] OrePerProduct = [.. Line.All.Select(line => line.Refinery.OrePerProduct)];

    private static readonly UpgradeTypes[] Speeds =
        [.. Fleet.All.Select(fleet => fleet.Speed).Where(type => UnitKind.Find(type) != null).Distinct()];

    // They begin at level 1 although their mine is not bought yet.
    private static readonly UpgradeTypes[] NothingAtFirst =
    [
        Diamond_Mine_GiantOreDumpsChance, chance_find_mine_cash_on_ruby_mine, ruby_drone_auto_speed_up_chance,
        chance_get_soft_currency_when_refine_ruby, emerald_mine_cash, emerald_tanker_auto_speedup, emerald_quick_sales,
    ];

    public IEnumerable<string> FindFaults(Book book) =>
    [
        .. Check(book, Enum.GetValues<UpgradeTypes>(), 0, 1e30),
        .. Check(book, Seconds, 0.05, 60),
        .. Check(book, OrePerProduct, 0.3, 100),
        .. Check(book, Speeds, 1.2, 10),
        .. NothingAtFirst.Where(type => book[type].States[1].Ability != 0)
            .Select(type => $"{book[type].Key}: does something before its mine is bought"),
        .. Speeds.Where(type => book[type].States[^1].Ability > 2.5 * book[type].States[1].Ability)
            .Select(type => $"{book[type].Key}: more than 2.5 times as fast in the end"),
    ];

    private static IEnumerable<string> Check(Book book, UpgradeTypes[] types, double least, double most)
    {
        foreach (var unit in book.Upgrades.Where(unit => types.Contains(unit.Type)))
        {
            var level = unit.States.ToList().FindIndex(1, state => !(state.Ability >= least && state.Ability <= most));

            if (level > 0)
            {
                yield return $"{unit.Key}: {unit.States[level].Ability} at level {level}, not {least} to {most}";
            }
        }
    }
}
