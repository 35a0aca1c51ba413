using Shaftwell.Production;
using Shaftwell.Progression;

namespace Shaftwell.Upgrades;

/// <summary>Says on a price what it is good for, and lets it shine if that is worth it.</summary>
/// <param name="row">The row.</param>
internal sealed class RowWorth(UpgradeRow row) : View
{
    [Inject] public Prospects Prospects { get; set; } = null!;
    [Inject] public Reasons Reasons { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public PrestigeService Missions { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Advice.Changed, Refresh);
        row.OfferChanged.Add(Refresh);
        Follow(Missions.MissionUpdateEvent, mission =>
        {
            // Once only one mission of the rank is left, the purchase that ends it says "Rank up!".
            if (mission.IsComplete || (row.Offer is { } unit && mission.StepOf(new Purchase(unit)) > 0))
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
            (row.IsErrand, row.IsAdvised, row.Gain, row.Button.Joy, row.Button.Reason) = (false, false, 0, null, null);
            return;
        }

        var purchase = new Purchase(unit, Prospects.GainOf(unit));
        row.IsErrand = unit == Advice.Errand;
        row.IsAdvised = Advice.Marks(unit);
        row.Button.Joy = Prospects.IsFair(purchase.Gain, unit.UpgradeCost) ? Income.Feasts.OfGain(purchase.Gain) : null;
        var reason = Reasons.FindForUnit(purchase);
        row.Gain = reason?.Gain ?? 0;
        row.Button.Reason = reason ?? (row.IsAdvised ? null : Reasons.FindBetter(unit));
    }
}
