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

    /// <summary>Where the player gets more than with what he reads about, and how much: such as "Refinery +389/min".</summary>
    public static string NameGoal(UnitModel reader, Purchase goal) =>
        NameFor(reader, goal.Building, goal.Unit) + (goal.Gain > 0 ? " " + AbilityText.OfIncome(goal.Gain) : "");

    public Reason? FindForUnit(Purchase purchase) =>
        missions.FindForRank(purchase)
        ?? (FindUse(purchase) is { } good ? good with { Gain = purchase.Gain } : null)
        ?? (purchase.Gain > 0 ? Reason.More(Icons.Coin, purchase.Gain) : null)
        ?? (UnitUse.Of(purchase.Unit!.Type, purchase.Building) is { } use ? new(use) : null);

    /// <summary>
    /// Why it brings no coins yet: what has to come first, unless that has a long name, or the arrow leads to another building: the player would not
    /// know whom to follow.
    /// </summary>
    public Reason FindObstacle(UnitModel unit) => new(
        prospects.FindObstacle(unit) is { } other
        && Building.Of(other.Group) == advice.Best?.Building
        && Localization.GetTranslation("upgrade_first", NameFor(unit, Building.Of(other.Group), other)) is { Length: <= MostLetters } words
            ? words
            : Localization.GetTranslation("upgrade_no_coins"));

    /// <summary>Something else by the name that the player finds where he reads of it: another row or tab of the same window, or else another building.</summary>
    private static string NameFor(UnitModel reader, Building building, UnitModel? other)
    {
        var own = Building.Of(reader.Group);

        return building == own && other != null ? UpgradeNames.Of(other)
            : own.Line?.Chain is { } chain && chain.Contains(own) && chain.Contains(building) ? building.Look.TabText
            : building.Look.Title;
    }

    /// <summary>What it is good for if its coins alone are not worth the price. Whoever gets the price back with a mission may know it while he saves.</summary>
    private Reason? FindUse(Purchase purchase) =>
        purchase.Unit is not { } unit || prospects.IsFair(purchase.Gain, unit.UpgradeCost) ? null
        : (advice.Marks(unit) || goals.PrizeOf(purchase) >= unit.UpgradeCost ? missions.FindPrize(purchase) : null)
            ?? FindMine(unit)
            ?? FindTier(unit)
            ?? (advice.Marks(unit) && purchase.Gain <= 0 ? FindOre(unit) : null);

    /// <summary>The mine that asks for it.</summary>
    private Reason? FindMine(UnitModel unit) =>
        advice.Best is { NextMine.Look: { } mine } best && best.Unit == unit ? new(mine.Title, mine.Icon) : null;

    /// <summary>The next tier of its building, if it is bought for that or all that still comes before.</summary>
    private Reason? FindTier(UnitModel unit) =>
        (advice.Best is { NextTier: { } goal } best && best.Unit == unit ? goal : prospects.FindTierAfter(unit)) is { } tier
            ? new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp)
            : null;

    /// <summary>A purchase that earns only together with others lets more ore through a building.</summary>
    private Reason? FindOre(UnitModel unit) =>
        income.FindMoreOre(unit) is >= 1 and var ore ? Reason.More(Building.Of(unit.Group).Line!.Look.Ore, ore) : null;
}
