using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Knows what each purchase is good for beside what it does itself. A price says the first reason that holds, in as few words as it has room for.
/// </summary>
public sealed class Reasons(MissionReasons missions, Advice advice, Prospects prospects, SoftCurrencyIncomeModel income, IGoals goals)
{
    /// <summary>More of them would be too small to read on a price.</summary>
    private const int MostLetters = 21;

    public Reason? FindForUnit(Purchase purchase) =>
        missions.FindForRank(purchase)
        ?? (FindUse(purchase) is { } good ? good with { Gain = purchase.Gain } : null)
        ?? (purchase.Gain > 0 ? Reason.More(Icons.Coin, purchase.Gain) : null)
        ?? (UnitUse.Of(purchase.Unit!.Type, purchase.Building) is { } use ? new(use) : null);

    /// <summary>
    /// What to buy before a unit that is good for nothing yet. The arrow leads there, too: nobody is sent to two places at once. What brings no coins
    /// either is not named, or the player would buy it for them.
    /// </summary>
    public Reason FindBetter(UnitModel unit)
    {
        string?[] names = advice.ArrowGoal is { Gain: > 0 } goal ? [NameFor(unit, goal), FindLineName(unit, goal)] : [];
        return new(names.OfType<string>()
            .Select(static name => Localization.GetTranslation("upgrade_first", name))
            .FirstOrDefault(static words => words.Length <= MostLetters) ?? Localization.GetTranslation("upgrade_no_coins"));
    }

    /// <summary>Something else by the name that the player finds where he reads of it: another row or tab of the same window, or else another building.</summary>
    public static string NameFor(UnitModel reader, Purchase other)
    {
        var (own, building) = (Building.Of(reader.Group), other.Building);

        return building != own ? own.Line?.Chain is { } tabs && tabs.Contains(own) && tabs.Contains(building) ? building.Look.TabText : building.Look.Title
            : other.Unit is { } unit ? UpgradeNames.Of(unit)
            : Localization.GetTranslation("upgrade_build_tier_text", other.NextTier);
    }

    /// <summary>The buildings of another line may have names that are too long for a price, and its goods have short ones.</summary>
    private static string? FindLineName(UnitModel reader, Purchase other) =>
        other.Building.Line is { } line && line != Building.Of(reader.Group).Line ? line.Look.Title : null;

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
