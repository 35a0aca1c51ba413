using Contexts.Injection;
using Contexts.Views;
using Engine;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Upgrades;

/// <summary>Tells what a row does for the income of the site, and marks it while it sells what helps the player most.</summary>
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
    public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        row.CoinCounter = Counters.RewardsPosition.GetValueOrDefault("soft_currency");
        row.SendIncome = place => Host.Current.Scene.First<IncomeFlight>()?.Send(gain, place);
        Follow(Income.Update, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        var unit = sold();
        row.IsAdvised = unit != null && unit == Advice.BestOffer;
        gain = unit is { IsMax: false } ? Income.GainOf(unit) : 0;
        row.Income = AbilityText.OfIncome(gain);
    }
}
