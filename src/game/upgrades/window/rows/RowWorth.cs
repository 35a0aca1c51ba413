using Contexts.Injection;
using Contexts.Views;
using Engine;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Tells how many coins a row brings, and marks it while it sells what helps the player most. If he can't pay yet, it tells
/// how long that takes.
/// </summary>
/// <param name="row">The row.</param>
/// <param name="sold">What it sells now, if anything.</param>
public sealed class RowWorth(UpgradeRow row, Func<UnitModel?> sold) : View
{
    private double gain;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        row.Sold.Add(SendIncome);
        row.FoundTooDear.Add(ShowLack);
        Follow(Income.Update, _ => Refresh());
        Follow(Advice.Changed, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        var unit = sold();
        gain = unit == null ? 0 : Income.GainWithExtraOf(unit);
        row.IsAdvised = unit != null && unit == Advice.Best?.Unit;

        if (gain >= 1)
        {
            row.Button.Promise(AbilityText.OfIncome(gain));
        }
        else if (row.IsAdvised)
        {
            row.Button.PromiseLater(TipText.Of(Advice.Best!));
        }
        else
        {
            row.Button.PromiseAfter(Advice.Best is { } first ? UpgradeIcons.Of(first, Tiers.CurrentUpgradeGroup) : null);
        }
    }

    /// <summary>The income climbs when what the purchase adds has flown there.</summary>
    private void SendIncome()
    {
        if (row.Button.BringsCoins)
        {
            Host.Current.Scene.First<IncomeFlight>()?.Send(gain, row.PlaceOfGain);
        }
    }

    /// <summary>Points at the player's coins, and tells when the site will have earned what he lacks.</summary>
    private void ShowLack()
    {
        Counters.CoinsLacked.Raise();

        if (sold() is { } unit && unit.UpgradeCost > Player.Coins && Income.IncomePerSecond > 0)
        {
            row.TellWait(CountdownText.Brief(Income.SecondsToEarn(unit.UpgradeCost - Player.Coins)));
        }
    }
}
