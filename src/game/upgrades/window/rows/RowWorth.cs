using Contexts.Injection;
using Contexts.Views;
using Engine.Time;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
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
        row.OfferChanged.Add(_ => Refresh());
        row.Sold.Add(() => StartRoutine(TellWhatItOpens()));
        Follow(Missions.MissionUpdateEvent, mission =>
        {
            if (row.Offer.Unit is { } unit && mission.AsksFor(unit))
            {
                Refresh();
            }
        });
        Refresh();
    }

    private void Refresh()
    {
        if (row.Offer.Unit is not { } unit)
        {
            // The last row has nothing but the best.
            (row.IsAdvised, row.Goal) = (row.IsBestBuy, "");
            (row.Button.Joy, row.Button.Reason) = (null, row.Offer.Grows is { } building ? OtherReasons.FindForTier(building) : null);
            return;
        }

        var gain = row.Offer.With is { } with ? Income.GainOf(unit, with) : Prospects.GainOf(unit);

        // What only pays together is sold by the last row alone.
        row.IsAdvised = Advice.Best is { } best && best.Includes(unit) && (gain > 0 || best.With == row.Offer.With);
        row.Goal = Missions.Missions.Select(mission => PrizeFor(unit, mission)).FirstOrDefault(static prize => prize != null) ?? "";
        var isFair = Prospects.IsFair(gain, row.Offer.Price);
        row.Button.Joy = isFair ? Income.Feasts.OfGain(gain) : null;
        row.Button.Reason = isFair ? new Reason(AbilityText.PerMinute(gain), Icons.Coin) : FindReason(unit, gain);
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

    /// <summary>What it leads to, if that is why it is the best one. The last row never sends him elsewhere.</summary>
    private Reason FindReason(UnitModel unit, double gain) =>
        row.IsAdvised && gain == 0 ? FindReason(Advice.Best!)
        : row.IsBestBuy ? new Reason(AbilityText.PerMinute(gain))
        : OtherReasons.Find(unit, gain);

    private static Reason FindReason(Tip tip) => tip.Later > 0 ? OtherReasons.OfLater(tip.Later) : OtherReasons.OfTier(tip.NextTier);

    /// <summary>What a mission pays, if this purchase is the last that it asks for.</summary>
    private static string? PrizeFor(UnitModel unit, Mission mission) =>
        !mission.IsComplete && mission.Target - mission.Amount <= 1 && mission.AsksFor(unit) && mission.Reward is { } reward
        && RewardLook.Of(reward) is var look && Icons.InText(look.Icon) is { Length: > 0 } picture
            ? Localization.GetTranslation("upgrade_for_mission", picture + look.Amount)
            : null;
}
