using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>Tells what a row does for the income of the site, and marks it while it sells what helps the player most.</summary>
/// <param name="row">The row.</param>
/// <param name="sold">What it sells now, if anything.</param>
public sealed class RowWorth(UpgradeRow row, Func<UnitModel?> sold) : View
{
    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override void Wake()
    {
        Follow(Income.Update, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        var unit = sold();
        row.IsAdvised = unit != null && unit == Advice.BestOffer;
        row.Income = unit is { IsMax: false } ? WriteGain(Income.GainOf(unit)) : "";
    }

    /// <summary>Whoever widens what is wide enough already gets nothing for it yet, and so reads nothing.</summary>
    private static string WriteGain(double coins) => coins < 1
        ? ""
        : $"+{StringHelper.ToIdleFormat(coins)}/{Localization.GetTranslation("PopupComponents/profit_per_min_text")}";
}
