using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Knows what each purchase is good for beside what it does itself. A price says the first reason that holds, in as few words as it has room for.
/// </summary>
public sealed class Reasons(MissionReasons missions, Advice advice, SoftCurrencyIncomeModel income)
{
    public Reason? FindForUnit(Tip purchase) =>
        missions.FindForRank(purchase)
        ?? (income.Feasts.IsNoticed(purchase.Gain) ? Reason.More(Icons.Coin, purchase.Gain)
            : advice.Marks(purchase.Unit) ? missions.FindPrize(purchase) ?? FindTier(purchase) ?? FindOre(purchase.Unit!)
            : null);

    private Reason? FindTier(Tip purchase) => advice.Best is { NextTier: { } tier } best && best.Unit == purchase.Unit
        ? new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp)
        : null;

    /// <summary>A purchase that earns only together with others lets more ore through a building.</summary>
    private Reason? FindOre(UnitModel unit) =>
        income.FindMoreOre(unit) is >= 1 and var ore ? Reason.More(Building.Of(unit.Group).Line!.Look.Ore, ore) : null;
}
