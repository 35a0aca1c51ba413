using Shaftwell.Production;
using Shaftwell.Progression;

namespace Shaftwell.Upgrades;

/// <summary>
/// Says what the player gets for a price: there what it does for his site, and below the bar the prize of a mission that it ends, or else what
/// it brings together with another purchase.
/// </summary>
/// <param name="row">The row.</param>
internal sealed class RowWorth(UpgradeRow row) : View
{
    [Inject] public Prospects Prospects { get; set; } = null!;
    [Inject] public Reasons Reasons { get; set; } = null!;
    [Inject] public MissionReasons MissionReasons { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public PrestigeService Missions { get; set; } = null!;
    [Inject] public ShowBuildingSignal ShowBuildingSignal { get; set; } = null!;

    protected override void Wake()
    {
        row.Button.ReasonTapped.Add(() => ShowBuildingSignal.Dispatch(row.Button.Reason!.Other!.Group, row.Button.Reason.Other));
        Follow(Advice.Changed, Refresh);
        row.OfferChanged.Add(Refresh);
        Follow(Missions.MissionUpdateEvent, mission =>
        {
            // With the last but one, what ends the last leads to the next rank.
            if (mission.IsComplete || (row.Offer is { } unit && mission.StepOf(new Tip(unit)) > 0))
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
            (row.IsAdvised, row.Goal, row.Button.Joy, row.Button.Reason) = (false, "", null, null);
            return;
        }

        var purchase = new Tip(unit, Prospects.GainOf(unit));
        row.IsAdvised = (Advice.Errand ?? Advice.Best?.Unit) == unit;

        // When it is too late he may buy all the same, but nothing calls him.
        var brings = !Advice.IsTooLate && Prospects.IsFair(purchase.Gain, unit.UpgradeCost) && !Prospects.IsOutdone(purchase);
        row.Button.Joy = brings ? Income.Feasts.OfGain(purchase.Gain) : null;
        var reason = row.Button.Reason = Reasons.FindForUnit(purchase);

        // The price may say it already.
        row.Goal = MissionReasons.FindPrize(purchase) is { } prize && prize != reason?.Text ? prize
            : reason?.Together >= 1 ? AbilityText.Together(reason.Together)
            : "";
    }
}
