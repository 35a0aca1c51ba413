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
        row.Goal = mission == null ? "" : Localization.GetTranslation("upgrade_for_mission", PrizeOf(mission) ?? mission.ProgressText);
        row.Button.Joy = gain > 0 && !Advice.IsTooLate ? Income.Feasts.OfGain(gain) : null;
        row.Button.Reason = gain > 0 ? new Reason(AbilityText.OfIncome(gain), Icons.Coin) : FindOtherReason(unit, first);
    }

    /// <param name="unit">What brings no coins now, or hardly any.</param>
    /// <param name="first">What has to come before it.</param>
    private Reason FindOtherReason(UnitModel unit, Tip? first) =>
        row.IsAdvised ? new(TipText.Of(Advice.Best!), Icons.ArrowUp)
        : way != null && LeadsToNextTier(unit, way) ? new(Localization.GetTranslation("upgrade_towards_tier", way.Tier + 1), way.PictureOf(way.Tier + 1))
        : first == null ? OtherUse.Of(unit, Income.FindBottleneck(Building.Of(unit.Group).Line ?? Line.Gold))
        : first.Unit == unit ? new(TipText.Of(first))
        : TipText.First(first, Building.Of(unit.Group));

    /// <summary>Where the best purchase counts for a mission as well, he needs no other.</summary>
    private bool IsServed(Mission mission, UnitModel unit) => !mission.IsComplete && mission.AsksFor(unit)
        && (Advice.Best?.Unit is not { } best || best == unit || !mission.AsksFor(best));

    /// <summary>What a mission pays, if this purchase is the last that it asks for.</summary>
    private static string? PrizeOf(Mission mission) =>
        mission.Target - mission.Amount <= 1 && mission.Reward is { } reward && RewardLook.Of(reward) is var look
        && Icons.InText(look.Icon) is { Length: > 0 } picture
            ? picture + look.Amount
            : null;

    private bool LeadsToNextTier(UnitModel unit, TierWay way) => row.State == way.Missing && way.Tier < way.LastTier
        && (!way.NeedsRank || Assortment.AllowsNextTier(Building.Of(unit.Group)));
}
