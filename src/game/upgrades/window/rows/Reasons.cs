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
        ?? (income.Feasts.IsNoticed(purchase.Gain)
            ? new(AbilityText.OfIncome(purchase.Gain), Icons.Coin)
            : missions.FindPrize(purchase) ?? FindTier(purchase));

    /// <summary>What bears the arrow and brings no coins leads to a next tier.</summary>
    private Reason? FindTier(Tip purchase) => advice.Best is { NextTier: { } tier } best && best.Unit == purchase.Unit
        ? new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp)
        : null;
}
