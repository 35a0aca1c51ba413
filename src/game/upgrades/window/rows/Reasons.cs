using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Knows what each purchase is good for. A price says the first reason that holds, in as few words as it has room for.</summary>
public sealed class Reasons(
    MissionReasons missions,
    Advice advice,
    Obstacles obstacles,
    Prospects prospects,
    SoftCurrencyIncomeModel income,
    Assortment assortment,
    TiersModel tiers)
{
    /// <summary>
    /// What the next level of a unit is good for, or else what to buy before it. Once the next rank waits, only the coins count that it brings
    /// until then.
    /// </summary>
    public Reason? FindForUnit(Tip purchase) =>
        advice.IsTooLate ? FindGain(purchase)
        : missions.FindForRank(purchase)
        ?? missions.FindPresent(purchase)
        ?? FindPair(purchase)
        ?? FindGain(purchase)
        ?? missions.FindMission(purchase)
        ?? FindObstacle(purchase)
        ?? FindTier(purchase.Building)
        ?? FindNarrowBuilding(purchase);

    /// <summary>A tier brings no coins itself. If its upgrades won't either, that is since another building holds up their line.</summary>
    public Reason? FindForTier(Building building) =>
        advice.IsTooLate ? null
        : missions.FindForRank(new Tip(building) { NextTier = tiers.GetTierLevel(building.Group) + 1 })
        ?? (prospects.GainAfterNextTier(building) < 1
            && building.Line is { } line && income.FindBottleneck(line) is var narrow && narrow != building
            ? new(TellFirst(narrow.Look.TabText))
            : null);

    private static Reason? FindGain(Tip purchase) =>
        purchase.Gain >= 1 ? new(AbilityText.PerMinute(purchase.Gain), Icons.Coin) : null;

    /// <summary>Two that pay only together name each other.</summary>
    private Reason? FindPair(Tip purchase) =>
        prospects.PaysBack(purchase.Gain, purchase.Unit!.UpgradeCost) ? null
        : obstacles.FindFor(purchase.Building) is not { Unit: { } first, Partner: { } partner } ? null
        : purchase.Unit == first ? With(first, partner)
        : purchase.Unit == partner ? With(partner, first)
        : null;

    /// <summary>What holds up its line. Whoever follows the arrow is not sent elsewhere.</summary>
    private Reason? FindObstacle(Tip purchase) =>
        IsLink(purchase) && purchase.Unit != advice.Best?.Unit && obstacles.FindFor(purchase.Building)?.Unit is { } first
            ? LeadTo(purchase.Unit!, first, TellFirst(UpgradeNames.ShortOf(first)))
            : null;

    private Reason? FindTier(Building building) => assortment.AllowsNextTier(building)
        ? new(Localization.GetTranslation("upgrade_build_tier_text", tiers.GetTierLevel(building.Group) + 1), Icons.ArrowUp)
        : null;

    /// <summary>No purchase helps its line, only the next tier of another building, or else nothing before the next rank.</summary>
    private Reason? FindNarrowBuilding(Tip purchase) =>
        !IsLink(purchase) ? null
        : purchase.Building.Line is { } line && income.FindBottleneck(line) is var narrow && assortment.AllowsNextTier(narrow)
            ? new(TellFirst(narrow.Look.TabText), narrow.Look.Icon, assortment.OffersOf(narrow).FirstOrDefault())
            : new(Localization.GetTranslation("upgrade_enough"));

    /// <summary>Whether its line needs it. A store has more room, and others find gems: their rows tell that already.</summary>
    private static bool IsLink(Tip purchase) => UnitUse.Of(purchase.Unit!.Type, purchase.Building) == null;

    private Reason With(UnitModel unit, UnitModel partner) =>
        LeadTo(unit, partner, Localization.GetTranslation("upgrade_with", UpgradeNames.ShortOf(partner))) with
        {
            Together = income.GainOf(unit, partner),
        };

    /// <summary>Several buildings may sell what bears the same name, and so a picture tells which one does, unless it is this one.</summary>
    private static Reason LeadTo(UnitModel unit, UnitModel other, string text) =>
        new(text, other.Group == unit.Group ? null : BuildingLook.Of(other.Group).Icon, other);

    private static string TellFirst(string missing) => Localization.GetTranslation("upgrade_first", missing);
}
