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
        ?? (income.Feasts.IsNoticed(purchase.Gain) ? new(AbilityText.OfIncome(purchase.Gain), Icons.Coin)
            : advice.Marks(purchase.Unit) ? missions.FindPrize(purchase) ?? FindTier(purchase) ?? FindWidened(purchase)
            : null);

    private Reason? FindTier(Tip purchase) => advice.Best is { NextTier: { } tier } best && best.Unit == purchase.Unit
        ? new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp)
        : null;

    /// <summary>
    /// A purchase that earns only together with others widens a building. So much more that lets through: the number on its tab climbs, beside the
    /// same picture.
    /// </summary>
    private Reason? FindWidened(Tip purchase) =>
        income.FindWidenedBy(purchase.Unit!) is var (building, coins) && AbilityText.OfIncome(coins) is { Length: > 0 } more
            ? new(more, building.Look.Icon)
            : null;
}
