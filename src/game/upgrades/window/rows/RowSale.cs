using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Sells a step of what a row offers with each tap on its price.</summary>
public sealed class RowSale(UpgradeRow row) : View
{
    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override void Wake() => row.Button.Control.Clicked.Add(OnBuyClicked);

    private void OnBuyClicked()
    {
        var (unit, isNew) = (row.Offer, row.State == RowState.New);

        if (unit?.CanBuy() == true && Income.Feasts.OfPrice(unit.UpgradeCost) is var feast && unit.Buy(spendMoney: true))
        {
            row.Celebrate(feast, unit.Level, isNew);
        }
    }
}
