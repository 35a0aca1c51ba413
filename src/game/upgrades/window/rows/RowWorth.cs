using System.Numerics;
using Contexts.Injection;
using Contexts.Views;
using Engine;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets a price say why it is worth its coins, and marks the one that helps the player most. The first reason that holds is enough.
/// </summary>
/// <param name="row">The row.</param>
/// <param name="way">The way of its building to the next tier.</param>
internal sealed class RowWorth(UpgradeRow row, TierWay way) : View
{
    /// <summary>Beside the window, below the building that leaps for it.</summary>
    private static Vector3 PlaceOfGreatGain
    {
        get
        {
            var (low, high) = FreeCanvas.BesideWindow;
            return new Vector3((low.X + high.X) / 2, float.Lerp(low.Y, high.Y, 0.2f), 0);
        }
    }

    private double gain;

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
        row.Sold.Add(SendIncome);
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
        var unit = row.Offer;
        var mission = unit == null ? null : FindMissionFor(unit);
        gain = unit == null ? 0 : Prospects.GainOf(unit);
        row.IsAdvised = unit != null && unit == Advice.Best?.Unit;
        row.Button.Gain = gain > 0 && !Advice.IsTooLate ? Income.FeastOfGain(gain) : null;
        row.Button.IsAskedFor = mission != null && !AsksForBest(mission);
        row.Button.Reason = unit == null ? null : FindReason(unit, mission);
    }

    private Reason? FindReason(UnitModel unit, Mission? mission) =>
        mission != null && PrizeOf(mission) is { } prize ? ForMission(prize)
        : gain > 0 ? new(AbilityText.OfIncome(gain), Icons.Coin)
        : row.IsAdvised ? new(TipText.Of(Advice.Best!), Icons.ArrowUp)
        : mission != null ? ForMission(mission.ProgressText)
        : LeadsToNextTier(unit) ? new(Localization.GetTranslation("upgrade_towards_tier", way.Tier + 1), way.PictureOf(way.Tier + 1), IsGoal: true)
        : Prospects.FindWhatComesBefore(unit) is { } first ? new(Localization.GetTranslation("upgrade_first_text", UpgradeNames.Of(first)))
        : OtherUse.Of(unit);

    private static Reason ForMission(string what) => new(Localization.GetTranslation("upgrade_for_mission", what), IsGoal: true);

    /// <summary>Nothing cheaper does it. Rather one that asks for little else.</summary>
    private Mission? FindMissionFor(UnitModel unit) => Missions.Missions
        .Where(mission => !mission.IsComplete && mission.AsksFor(unit)
            && !Assortment.Offers.Any(other => other.UpgradeCost < unit.UpgradeCost && mission.AsksFor(other)))
        .MinBy(AsksForBest);

    /// <summary>Whether the player does it anyway by buying what helps most.</summary>
    private bool AsksForBest(Mission mission) => Advice.Best?.Unit is { } best && mission.AsksFor(best);

    /// <summary>What a mission pays, if this purchase is the last that it asks for.</summary>
    private static string? PrizeOf(Mission mission) =>
        mission.Target - mission.Amount <= 1 && mission.Reward is { } reward && RewardLook.Of(reward) is var look
        && Icons.InText(look.Icon) is { Length: > 0 } picture
            ? picture + look.Amount
            : null;

    private bool LeadsToNextTier(UnitModel unit) => row.State == way.Missing && way.Tier < way.LastTier
        && (!way.NeedsRank || Assortment.AllowsNextTier(Building.Of(unit.Group)));

    /// <summary>The income climbs when what the purchase adds has flown there.</summary>
    private void SendIncome()
    {
        if (row.Button.BringsCoins)
        {
            var isGreat = row.Button.Gain > Feast.Small;
            Host.Current.Scene.First<IncomeFlight>()?.Send(gain, isGreat ? PlaceOfGreatGain : row.PlaceOfGain, isGreat);
        }
    }
}
