using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Knows what each purchase is good for. A price says the first reason that holds, in as few words as it has room for.
/// </summary>
public sealed class Reasons(
    MissionReasons missions, Advice advice, Obstacles obstacles, Prospects prospects, SoftCurrencyIncomeModel income)
{
    /// <summary>What the next level of a unit is good for. Once the next rank waits, that is only what it brings until then.</summary>
    public Reason? FindForUnit(Tip purchase) =>
        missions.FindForRank(purchase)
        ?? missions.FindPresent(purchase)
        ?? FindPair(purchase)
        ?? (purchase.Gain >= 1 ? TellGain(purchase) : FindTier(purchase) ?? missions.FindMission(purchase))
        ?? (income.DependsOn(purchase.Unit!) ? TellGain(purchase) : null);

    /// <summary>What helps more than this, for somebody who buys on without a look at it.</summary>
    public Reason? FindBetter(UnitModel unit) => advice.Best?.Unit is { } best && best != unit
        ? LeadTo(unit, best, Localization.GetTranslation("upgrade_first", UpgradeNames.ShortOf(best)))
        : null;

    private static Reason TellGain(Tip purchase) => new(AbilityText.PerMinute(purchase.Gain), Icons.Coin);

    /// <summary>What bears the arrow and brings no coins leads to a next tier.</summary>
    private Reason? FindTier(Tip purchase) => advice.Best is { NextTier: { } tier } best && best.Unit == purchase.Unit
        ? new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp)
        : null;

    /// <summary>What pays only together with another purchase names that.</summary>
    private Reason? FindPair(Tip purchase) =>
        prospects.PaysBack(purchase.Gain, purchase.Unit!.UpgradeCost) ? null
        : obstacles.FindFor(purchase.Building) is not { Unit: { } first } better ? null
        : purchase.Unit == first ? better.Partner is { } partner ? With(first, partner) : null
        : purchase.Unit == better.Partner || IsNext(purchase, better) ? With(purchase.Unit, first)
        : null;

    /// <summary>Whether it brings coins as soon as the player has bought something better.</summary>
    private bool IsNext(Tip purchase, Tip better) =>
        purchase.Gain < 1 && income.Feasts.IsNoticed(income.GainOf(purchase.Unit!, better.Unit!) - better.Gain);

    private Reason With(UnitModel unit, UnitModel partner) =>
        LeadTo(unit, partner, "+ " + UpgradeNames.ShortOf(partner)) with
        {
            Together = income.GainOf(unit, partner),
        };

    /// <summary>Several buildings may sell what bears the same name, and so a picture tells which one does, unless it is this one.</summary>
    private static Reason LeadTo(UnitModel unit, UnitModel other, string text) =>
        new(text, other.Group == unit.Group ? null : BuildingLook.Of(other.Group).Icon, other);
}
