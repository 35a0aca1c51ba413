using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Upgrades;

/// <summary>Knows what each purchase is good for. A price says the first reason that holds, in as few words as it has room for.</summary>
public sealed class Reasons(
    Obstacles obstacles,
    Assortment assortment,
    SoftCurrencyIncomeModel income,
    Prospects prospects,
    Advice advice,
    TiersModel tiers,
    PrestigeService missions,
    IPlayerModel player,
    IGoals goals)
{
    /// <summary>So near to its end a mission is a reason for each purchase that it counts.</summary>
    private const int FewSteps = 10;

    /// <summary>Before the first rank nobody has told the player of missions.</summary>
    private IEnumerable<Mission> KnownMissions => player.Level > 0 ? missions.Missions : [];

    /// <summary>What the next level of a unit says; once the next rank waits, only what it brings until then.</summary>
    public Reason? FindForUnit(Tip purchase) =>
        advice.IsTooLate ? FindGain(purchase)
        : FindForRank(purchase) ?? FindPresent(purchase) ?? FindPair(purchase)
        ?? (prospects.PaysBack(purchase.Gain, purchase.Unit!.UpgradeCost)
            ? new(AbilityText.PerMinute(purchase.Gain), Icons.Coin)
            : FindOther(purchase));

    /// <summary>A tier brings no coins itself. If its upgrades won't either, that is since another building holds up their line.</summary>
    public Reason? FindForTier(Building building)
    {
        if (advice.IsTooLate)
        {
            return null;
        }

        var purchase = new Tip(building) { NextTier = tiers.GetTierLevel(building.Group) + 1 };
        return FindForRank(purchase)
            ?? (prospects.GainAfterNextTier(building) < 1
                && building.Line is { } line && income.FindBottleneck(line) is var narrow && narrow != building
                ? new(TellFirst(BuildingLook.Of(narrow.Group).TabText))
                : null);
    }

    /// <summary>
    /// What a mission pays, if this purchase is all that it still asks for, and if the list of missions promises that as well. Of several it is the
    /// greatest prize.
    /// </summary>
    public string? FindPrize(Tip purchase) => (
        from mission in KnownMissions
        let prize = mission.Reward
        where mission.IsEndedBy(purchase) && prize != null
            && !(mission.PaysCoins && (missions.FindPromisedRank(mission) != null || EndsRank(purchase)))
        orderby prize.Quantity descending
        let look = RewardLook.Of(prize)
        let picture = Icons.InText(look.Icon)
        where picture.Length > 0
        select Localization.GetTranslation("upgrade_for_mission", picture + look.Amount)).FirstOrDefault();

    /// <summary>
    /// It brings too few coins for what it costs: so it waits for something, or is good for something else. Where the row tells that already,
    /// as a store and all that finds gems do, the price needs no words.
    /// </summary>
    private Reason? FindOther(Tip purchase)
    {
        var (building, unit) = (purchase.Building, purchase.Unit!);
        return advice.Best is { } best && best.Unit == unit && purchase.Gain == 0 ? FindAim(best)
            : advice.Best is { Unit: { } first } pair && pair.Partner == unit ? With(unit, first)
            : FindMissing(unit) is { } missing ? OfMissing(unit, missing)
            : purchase.Gain > 0 ? new(AbilityText.PerMinute(purchase.Gain))
            : FindMission(purchase) is { } mission ? mission
            : assortment.AllowsNextTier(building) ? OfTier(tiers.GetTierLevel(building.Group) + 1)
            : UnitUse.Of(unit.Type, building) != null ? null
            : new(Localization.GetTranslation("upgrade_enough"));
    }

    /// <summary>
    /// What counts once the next rank asks only for purchases. The last of them brings that rank, and its coins would be lost with the old
    /// site. Any other brings coins, or else a mission forward.
    /// </summary>
    private Reason? FindForRank(Tip purchase) =>
        player.Level == 0 || !goals.LeadsToNextRank(purchase) ? null
        : EndsRank(purchase)
            ? new(Localization.GetTranslation("rank_up_title"), Icons.Star)
        : purchase.Gain > 0 ? null
        : FindMission(purchase);

    private bool EndsRank(Tip purchase) => missions.Missions.All(mission => mission.IsComplete || mission.IsEndedBy(purchase));

    /// <summary>The player gets more for it than it costs.</summary>
    private Reason? FindPresent(Tip purchase) =>
        player.Level > 0 && goals.PrizeOf(purchase) >= purchase.Unit!.UpgradeCost && FindPrize(purchase) is { } prize
            ? new(prize, Icons.Star)
            : null;

    /// <summary>It is the best one since it makes another one pay, whatever it brings alone.</summary>
    private Reason? FindPair(Tip purchase) =>
        advice.Best is { Unit: { } first, Partner: { } partner } && first == purchase.Unit ? With(first, partner) : null;

    /// <summary>All missions are done, and his coins stay behind like the site: he may enjoy them, and nothing calls or warns him.</summary>
    private static Reason? FindGain(Tip purchase) =>
        purchase.Gain >= 1 ? new(AbilityText.PerMinute(purchase.Gain)) : null;

    /// <summary>Why it is the best one, though it brings no coins itself: it leads to a tier, or else ends a mission.</summary>
    private Reason? FindAim(Tip best) =>
        best.NextTier != null ? OfTier(best.NextTier)
        : FindMission(best);

    /// <summary>Of two that need each other it is the one with the arrow: the words on prices shall not lead elsewhere.</summary>
    private UnitModel? FindMissing(UnitModel unit) =>
        obstacles.FindFor(unit) is not { } missing ? null
        : obstacles.FindFor(missing) is { } other && other != unit && other == advice.Best?.Unit ? other
        : missing;

    /// <summary>What has to be bought as well. Where each of two waits for the other, nobody is sent in a circle: both say that they belong together.</summary>
    private Reason OfMissing(UnitModel unit, UnitModel missing)
    {
        var arePair = obstacles.FindFor(missing) == unit && !prospects.PaysBack(prospects.GainOf(missing), missing.UpgradeCost);
        return arePair && income.GainOf(unit, missing) >= 1
            ? With(unit, missing)
            : LeadTo(unit, missing, TellFirst(UpgradeNames.ShortOf(missing)));
    }

    private Reason With(UnitModel unit, UnitModel partner) =>
        LeadTo(unit, partner, Localization.GetTranslation("upgrade_with", UpgradeNames.ShortOf(partner))) with
        {
            Together = income.GainOf(unit, partner),
        };

    /// <summary>Several buildings may sell what bears the same name, and so a picture tells which one does, unless it is this one.</summary>
    private static Reason LeadTo(UnitModel unit, UnitModel other, string text) =>
        new(text, other.Group == unit.Group ? null : BuildingLook.Of(other.Group).Icon, other);

    private static string TellFirst(string missing) => Localization.GetTranslation("upgrade_first", missing);

    private static Reason OfTier(int? tier) => new(Localization.GetTranslation("upgrade_build_tier_text", tier), Icons.ArrowUp);

    /// <summary>The prize of a mission that it ends, or else how far one has come that counts it. Of several it is the one that he reaches first.</summary>
    private Reason? FindMission(Tip purchase) => FindPrize(purchase) is { } prize ? new(prize, Icons.Star) : (
        from mission in KnownMissions
        let left = mission.Target - mission.Amount
        where !mission.IsComplete && mission.StepOf(purchase) > 0 && (left <= FewSteps || goals.LeadsToNextRank(purchase))
        orderby left
        select new Reason(Localization.GetTranslation("upgrade_for_mission", mission.ProgressText), Icons.Star)).FirstOrDefault();
}
