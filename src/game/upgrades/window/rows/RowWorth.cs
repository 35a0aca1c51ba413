using Shaftwell.Production;
using Shaftwell.Progression;

namespace Shaftwell.Upgrades;

/// <summary>
/// Says what the player gets for a price: there what it does for his site, and below the bar the prize of a mission that it ends.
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

    protected override void Wake()
    {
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
            (row.IsAdvised, row.Goal, row.Button.Joy, row.Button.Reason, row.IsNoteNeeded) = (false, "", null, null, false);
            return;
        }

        var purchase = new Tip(unit, Prospects.GainOf(unit));
        row.IsAdvised = (Advice.Errand ?? Advice.Best?.Unit) == unit;

        // When it is too late he may buy all the same, but nothing calls him.
        var brings = !Advice.IsTooLate && Prospects.IsFair(purchase.Gain, unit.UpgradeCost) && !Prospects.IsOutdone(purchase);
        row.Button.Joy = brings ? Income.Feasts.OfGain(purchase.Gain) : null;
        var reason = Reasons.FindForUnit(purchase);

        // What brings no coins yet makes something better. The row says so of a new vehicle.
        row.Button.Reason = reason ?? (row.State == RowState.New ? null : new Reason(AbilityText.OfNext(unit)));
        row.IsNoteNeeded = reason != null;
        row.Goal = MissionReasons.FindPrize(purchase) is { } goal && goal != reason?.Text ? goal : "";
    }
}
