using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Knows what each purchase is good for beside what it does itself. A price says the first reason that holds, in as few words as it has room for.
/// </summary>
public sealed class Reasons(MissionReasons missions, Advice advice, SoftCurrencyIncomeModel income)
{
    public Reason? FindForUnit(Purchase purchase) =>
        missions.FindForRank(purchase)
        ?? (income.Feasts.IsNoticed(purchase.Gain) ? null : FindUse(purchase))
        ?? (purchase.Gain > 0 ? Reason.More(Icons.Coin, purchase.Gain) : null);

    /// <summary>Why it is good for nothing yet: something else has to be better first.</summary>
    public Reason FindObstacle(UnitModel unit) => FindWhereToBegin(Building.Of(unit.Group)) is { } picture
        ? new(Localization.GetTranslation("upgrade_first"), picture)
        : new(Localization.GetTranslation("upgrade_no_coins"));

    /// <summary>What is advised in the same window, or else what holds up the line. What is advised there may sell the remedy.</summary>
    private Sprite? FindWhereToBegin(Building own)
    {
        if (advice.Best is { Unit: { } other } && Building.Of(other.Group) == own)
        {
            return UpgradeIcons.Of(other);
        }

        if (own.Line is not { } line)
        {
            return null;
        }

        var first = advice.Best?.Building is { } best && line.Chain.Contains(best) ? best : income.FindBottleneck(line);
        return first == own ? null : first.Look.Icon;
    }

    /// <summary>What it is good for without coins that make a difference.</summary>
    private Reason? FindUse(Purchase purchase) =>
        (advice.Marks(purchase.Unit) ? missions.FindPrize(purchase) ?? FindTier(purchase) ?? FindOre(purchase.Unit!) : null)
        ?? missions.FindCount(purchase.Unit!);

    private Reason? FindTier(Purchase purchase) =>
        advice.Best is { NextTier: { } tier } best && best.Unit == purchase.Unit
            ? new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp)
            : null;

    /// <summary>A purchase that earns only together with others lets more ore through a building.</summary>
    private Reason? FindOre(UnitModel unit) =>
        income.FindMoreOre(unit) is >= 1 and var ore ? Reason.More(Building.Of(unit.Group).Line!.Look.Ore, ore) : null;
}
