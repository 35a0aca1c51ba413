using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Knows what each purchase is good for beside what it does itself. A price says the first reason that holds, in as few words as it has room for.
/// </summary>
public sealed class Reasons(MissionReasons missions, Advice advice, SoftCurrencyIncomeModel income, EnvironmentModel units)
{
    public Reason? FindForUnit(Purchase purchase) =>
        missions.FindForRank(purchase)
        ?? (income.Feasts.IsNoticed(purchase.Gain) ? null : FindUse(purchase))
        ?? (purchase.Gain > 0 ? Reason.More(Icons.Coin, purchase.Gain) : null);

    /// <summary>What it is good for without coins that make a difference.</summary>
    private Reason? FindUse(Purchase purchase) =>
        (advice.Marks(purchase.Unit) ? missions.FindPrize(purchase) ?? FindTier(purchase) ?? FindOre(purchase.Unit!) : null)
        ?? FindWarehouseTier(purchase.Unit!)
        ?? missions.FindCount(purchase.Unit!);

    private Reason? FindTier(Purchase purchase) =>
        advice.Best is { NextTier: { } tier } best && best.Unit == purchase.Unit
            ? new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp)
            : null;

    /// <summary>A warehouse grows by itself with each few vehicles. One that brings no coins yet would be a dear disappointment without that.</summary>
    private Reason? FindWarehouseTier(UnitModel unit) =>
        Fleet.CountedBy(unit.Type) is { Warehouse.Group: var warehouse }
        && Fleet.TierOf(units.CountVehicles(warehouse) + 1) > units.GetWarehouseTier(warehouse)
            ? new(Localization.GetTranslation("upgrade_new_warehouse"), Icons.Warehouse)
            : null;

    /// <summary>A purchase that earns only together with others lets more ore through a building.</summary>
    private Reason? FindOre(UnitModel unit) =>
        income.FindMoreOre(unit) is >= 1 and var ore ? Reason.More(Building.Of(unit.Group).Line!.Look.Ore, ore) : null;
}
