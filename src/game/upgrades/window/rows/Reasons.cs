using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Knows what each purchase is good for beside what it does itself. A price says the first reason that holds, in as few words as it has room for.
/// </summary>
public sealed class Reasons(MissionReasons missions, Advice advice, Prospects prospects, SoftCurrencyIncomeModel income, IGoals goals)
{
    /// <summary>More of them would be too small to read on a price.</summary>
    private const int MostLetters = 20;

    public Reason? FindForUnit(Purchase purchase) =>
        missions.FindForRank(purchase)
        ?? FindUse(purchase)
        ?? (purchase.Gain > 0 ? Reason.More(Icons.Coin, purchase.Gain) : null);

    /// <summary>
    /// Why it brings no coins yet: what helps most has to come first. It is named if it has no long name, and if the building that sells it holds up
    /// the line: the player compares that with the numbers of the tabs.
    /// </summary>
    public Reason FindObstacle(UnitModel unit) => new(
        Building.Of(unit.Group).Line is { } line && income.FindBottleneck(line) == advice.Best?.Building
        && FindBetter(unit) is { } name
        && Localization.GetTranslation("upgrade_first", name) is { Length: <= MostLetters } words
            ? words
            : Localization.GetTranslation("upgrade_no_coins"));

    /// <summary>
    /// What helps more than the next level of a unit, by the name that the player finds there: another row or tab of the same window, or else
    /// another building.
    /// </summary>
    public string? FindBetter(UnitModel unit)
    {
        if (advice.Best is not { } best || best.Unit == unit)
        {
            return null;
        }

        var own = Building.Of(unit.Group);

        if (best.Building == own)
        {
            return best.Unit is { } other ? UpgradeNames.Of(other) : null;
        }

        return own.Line?.Chain is { } tabs && tabs.Contains(own) && tabs.Contains(best.Building)
            ? best.Building.Look.TabText
            : best.Building.Look.Title;
    }

    /// <summary>What it is good for if its coins alone are not worth the price. Whoever gets the price back with a mission may know it while he saves.</summary>
    private Reason? FindUse(Purchase purchase) =>
        purchase.Unit is not { } unit || prospects.IsFair(purchase.Gain, unit.UpgradeCost) ? null
        : advice.Marks(unit) ? missions.FindPrize(purchase) ?? FindTier(purchase) ?? (purchase.Gain > 0 ? null : FindOre(unit))
        : goals.PrizeOf(purchase) >= unit.UpgradeCost ? missions.FindPrize(purchase)
        : null;

    private Reason? FindTier(Purchase purchase) =>
        advice.Best is { NextTier: { } tier } best && best.Unit == purchase.Unit
            ? new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp)
            : null;

    /// <summary>A purchase that earns only together with others lets more ore through a building.</summary>
    private Reason? FindOre(UnitModel unit) =>
        income.FindMoreOre(unit) is >= 1 and var ore ? Reason.More(Building.Of(unit.Group).Line!.Look.Ore, ore) : null;
}
