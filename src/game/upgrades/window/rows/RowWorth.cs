using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Says what the player gets for a price: there what it does for his site, and below the bar the mission that counts it.
/// </summary>
/// <param name="row">The row.</param>
/// <param name="way">The way of its building to the next tier, where that is told.</param>
internal sealed class RowWorth(UpgradeRow row, TierWay? way) : View
{
    [Inject]
    public Prospects Prospects { get; set; } = null!;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public Assortment Assortment { get; set; } = null!;

    [Inject]
    public PrestigeService Missions { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Income.Update, _ => Refresh());
        Follow(Advice.Changed, Refresh);
        row.OfferChanged.Add(Refresh);
        Follow(Missions.MissionUpdateEvent, mission =>
        {
            if (row.Offer is { } unit && mission.AsksFor(unit))
            {
                Refresh();
            }
        });
        Refresh();
    }

    private void Refresh()
    {
        if (row.Offer is not { } unit)
        {
            (row.IsAdvised, row.Goal) = (false, "");
            (row.Button.Joy, row.Button.Reason) = (null, null);
            return;
        }

        var first = Prospects.FindFirstStep(unit);
        var gain = first == null ? Prospects.GainOf(unit) : 0;
        var mission = Missions.Missions.FirstOrDefault(mission => IsServed(mission, unit));
        row.IsAdvised = unit == Advice.Best?.Unit;
        row.Goal = first?.Unit == unit && first.Then is { } next ? TipText.Name(next)
            : mission == null ? ""
            : Localization.GetTranslation("upgrade_for_mission", PrizeOf(mission) ?? mission.ProgressText);
        row.Button.Joy = gain > 0 && !Advice.IsTooLate ? Income.Feasts.OfGain(gain) : null;
        row.Button.Reason = row.IsBrief && !row.Button.IsHelpful ? null : FindReason(unit, gain, first);
    }

    /// <summary>Why it is worth its price: the first reason that holds.</summary>
    /// <param name="unit">What is for sale.</param>
    /// <param name="gain">The coins that come with it.</param>
    /// <param name="first">The first of two purchases that bring coins together, if it is one of them.</param>
    private Reason FindReason(UnitModel unit, double gain, Tip? first)
    {
        var (type, building) = (unit.Type, Building.Of(unit.Group));

        return gain > 0 ? new(AbilityText.OfIncome(gain), Icons.Coin)
            : row.IsAdvised ? new(TipText.Of(Advice.Best!), Icons.ArrowUp)
            : way != null && LeadsToNextTier(building, way)
                ? new(Localization.GetTranslation("upgrade_towards_tier", way.Tier + 1), way.PictureOf(way.Tier + 1))
            : first != null ? first.Unit == unit ? new(TipText.Of(first)) : TipText.First(first, building)
            : UnitUse.Of(type, building) is { } use ? new(use, type == building.GemChance ? Icons.Gem : null)
            : Fleet.All.Any(fleet => type == fleet.Acceleration || type == fleet.AutoSpeedUp)
                ? new(Localization.GetTranslation("upgrade_faster_trips"))
            : Income.FindBottleneck(building.Line ?? Line.Gold) is var narrowest && narrowest != building
                && Assortment.Offers.Any(offer => offer.Group == narrowest.Group)
                ? TipText.First(new Tip(narrowest), building)
            : new(Localization.GetTranslation("upgrade_pays_later"));
    }

    /// <summary>Where the best purchase counts for a mission as well, he needs no other.</summary>
    private bool IsServed(Mission mission, UnitModel unit) => !mission.IsComplete && mission.AsksFor(unit)
        && (Advice.Best?.Unit is not { } best || best == unit || !mission.AsksFor(best));

    /// <summary>What a mission pays, if this purchase is the last that it asks for.</summary>
    private static string? PrizeOf(Mission mission) =>
        mission.Target - mission.Amount <= 1 && mission.Reward is { } reward && RewardLook.Of(reward) is var look
        && Icons.InText(look.Icon) is { Length: > 0 } picture
            ? picture + look.Amount
            : null;

    private bool LeadsToNextTier(Building building, TierWay way) => row.State == way.Missing && way.Tier < way.LastTier
        && (!way.NeedsRank || Assortment.AllowsNextTier(building));
}
