using Contexts.Injection;
using Contexts.Views;
using Engine.Time;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Says what the player gets for a price: there what it does for his site, and below the bar the prize of a mission that it ends.
/// </summary>
/// <param name="row">The row.</param>
internal sealed class RowWorth(UpgradeRow row) : View
{
    [Inject]
    public Prospects Prospects { get; set; } = null!;

    [Inject]
    public OtherReasons OtherReasons { get; set; } = null!;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public PrestigeService Missions { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Advice.Changed, Refresh);
        row.OfferChanged.Add(Refresh);
        row.Sold.Add(() => StartRoutine(TellWhatItOpens()));
        Follow(Missions.MissionUpdateEvent, mission =>
        {
            // With the last but one, what ends the last leads to the next rank.
            if (mission.IsComplete || (row.Offer is { } unit && mission.StepOf(new Tip(Building.Of(unit.Group), unit)) > 0))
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

        if (Advice.IsTooLate)
        {
            // He may buy it all the same, but nothing calls him.
            (row.IsAdvised, row.Goal, row.Button.Joy, row.Button.Reason) = (false, "", null, OtherReasons.FindLoss());
            return;
        }

        var gain = Prospects.GainOf(unit);
        row.IsAdvised = Advice.Best?.Unit == unit;
        var purchase = new Tip(Building.Of(unit.Group), unit, gain);
        row.Goal = OtherReasons.FindPrize(purchase) ?? "";

        // Beside an income that has grown, a few coins for next to nothing are a remark.
        var isFair = Income.Feasts.IsNoticed(gain) && Prospects.IsFair(gain, unit.UpgradeCost);
        row.Button.Joy = isFair ? Income.Feasts.OfGain(gain) : null;
        row.Button.Reason = OtherReasons.FindForRank(purchase)
            ?? OtherReasons.FindPresent(purchase)
            ?? (isFair ? new Reason(AbilityText.PerMinute(gain), Icons.Coin) : FindReason(purchase));
    }

    /// <summary>What brings no coins itself may let something else bring them. Whoever has seen that deserves applause.</summary>
    private IEnumerator<Wait> TellWhatItOpens()
    {
        var (before, income) = (Prospects.Steps, Income.TotalPerMinute);
        yield return Wait.NextFrame;

        if (!Income.Feasts.IsNoticed(Income.TotalPerMinute - income) && Prospects.FindRisen(before) is { Unit: { } opened, Gain: var gain })
        {
            row.Applaud(new Reason($"{UpgradeNames.Of(opened)} {AbilityText.PerMinute(gain)}", UpgradeIcons.Of(opened)));
        }
    }

    /// <summary>What it leads to, if that is why it is the best one.</summary>
    private Reason FindReason(Tip purchase) =>
        row.IsAdvised && purchase.Gain == 0 ? FindAim(Advice.Best!) : OtherReasons.Find(purchase);

    /// <summary>What brings no coins itself leads to more, or else ends a mission.</summary>
    private Reason FindAim(Tip tip) =>
        tip.Later > 0 ? OtherReasons.OfWay(tip)
        : tip.NextTier != null ? OtherReasons.OfTier(tip.NextTier)
        : OtherReasons.FindMission(tip) ?? OtherReasons.Find(tip);
}
