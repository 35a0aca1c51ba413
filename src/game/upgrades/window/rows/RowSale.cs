using Contexts.Injection;
using Contexts.Views;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Sells a step of what a row offers with each tap on its price. Whoever has too few coins learns how long that takes.</summary>
public sealed class RowSale(UpgradeRow row) : View
{
    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        row.Button.Control.Clicked.Add(OnBuyClicked);
        row.FoundTooDear.Add(ShowLack);
    }

    private void OnBuyClicked()
    {
        if (row.Offer is not { } unit || !unit.CanBuy())
        {
            row.ShowLack();
            return;
        }

        var (feast, isNew) = (Income.FeastOf(unit.UpgradeCost), row.State == RowState.New);

        if (unit.Buy(spendMoney: true))
        {
            row.Celebrate(feast, unit.Level, isNew);
        }
    }

    /// <summary>Points at the player's coins, and tells when the site will have earned what he lacks.</summary>
    private void ShowLack()
    {
        Counters.CoinsLacked.Raise();

        if (row.Offer is { } unit && unit.UpgradeCost > Player.Coins && Income.IncomePerSecond > 0)
        {
            row.TellWait(CountdownText.Brief(Income.SecondsToEarn(unit.UpgradeCost - Player.Coins)));
        }
    }
}
