using Shaftwell.Production;
using static Shaftwell.Production.UpgradeTypes;

namespace Balance.Rules;

/// <summary>Names do not tell what a number is: here stands which are seconds, speeds, chances or ore.</summary>
public sealed class AbilitiesStayInRange : IRule
{
    private static readonly UpgradeTypes[] Seconds =
    [
        GoldMineExcavator, GoldMine_Exchange_LoadingOptimization, GoldMine_Exchange_UnloadingManagement,
        GoldRefineryDumpersUnloadSpeed, DumperAccelerationDuration, MiniMineNewTools, MiniMineTrolleyUnloadSpeed,
        Diamond_Mine_ExcavatorLoadDurationSec, Diamond_Mine_BulldozerLoadUnloadDuration, Diamond_Dumpers_UnloadSpeed,
        ruby_drones_loading_speed, ruby_drones_acceleration_duration, ruby_drones_unloading_speed,
        emerald_tanker_loading_speed, emerald_tanker_acceleration, emerald_tanker_unloading,
    ];

    private static readonly UpgradeTypes[] OrePerProduct = [GoldMineGoldOre, ruby_amount_in_ore, emerald_amount_in_ore];

    private static readonly UpgradeTypes[] Speeds =
        [GoldRefineryDumpersMovingSpeed, ExchangeLorriesMoveSpeed, ruby_drones_move_speed, emerald_tanker_speed];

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
