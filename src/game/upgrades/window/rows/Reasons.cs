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
        NamesFor(reader, goal).First() + (goal.Gain > 0 ? " " + AbilityText.OfIncome(goal.Gain) : "");

    public Reason? FindForUnit(Purchase purchase) =>
        missions.FindForRank(purchase)
        ?? (FindUse(purchase) is { } good ? good with { Gain = purchase.Gain } : null)
        ?? (purchase.Gain > 0 ? Reason.More(Icons.Coin, purchase.Gain) : null)
        ?? (UnitUse.Of(purchase.Unit!.Type, purchase.Building) is { } use ? new(use) : null);

    /// <summary>
    /// Why it brings no coins yet: what it waits for. That has to come first if the arrow leads there, too; otherwise the player would not know whom to
    /// follow.
    /// </summary>
    public Reason FindObstacle(UnitModel unit)
    {
        var other = prospects.FindObstacle(unit);
        var text = other?.Building == advice.Best?.Building ? "upgrade_first" : "upgrade_waits";
        var words = other == null ? [] : NamesFor(unit, other).Select(name => Localization.GetTranslation(text, name));
        return new(words.FirstOrDefault(static words => words.Length <= MostLetters) ?? Localization.GetTranslation("upgrade_no_coins"));
    }

    /// <summary>
    /// Something else by the names that the player finds where he reads of it, the best one first: another row or tab of the same window, or else another
    /// building.
    /// </summary>
    private static IEnumerable<string> NamesFor(UnitModel reader, Purchase other)
    {
        var (own, building) = (Building.Of(reader.Group), other.Building);

        if (building != own)
        {
            if (own.Line?.Chain is not { } tabs || !tabs.Contains(own) || !tabs.Contains(building))
            {
                yield return building.Look.Title;
            }

            yield return building.Look.TabText;
        }
        else if (other.Unit is { } unit)
        {
            yield return UpgradeNames.Of(unit);

            if (Fleet.WithSize(unit.Type) is { } fleet)
            {
                yield return UpgradeNames.OfOne(fleet);
            }
        }
        else if (other.NextTier is { } tier)
        {
            yield return Localization.GetTranslation("upgrade_build_tier_text", tier);
        }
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
