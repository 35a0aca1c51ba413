using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there. Where the
/// next one brings no coins and the price says what it is good for instead, that is told on the site as well, and he has to press again.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>Whether the player has bought since he pressed the price.</summary>
    private bool isHeld;

    [Inject] public Prospects Prospects { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        var price = row.Button.Control;
        price.OnPointerDown.Add(_ => isHeld = false);
        price.Clicked.Add(OnBuyClicked);

        // A new vehicle wants to be seen before it gets larger.
        row.OfferChanged.Add(price.LetGo);
    }

    private void OnBuyClicked()
    {
        if (row.Offer is not { } unit)
        {
            return;
        }

        // Once it is bought, the row speaks of the next level.
        var (joy, reason, isNew) = (row.Button.Joy, row.Button.Reason, row.State == RowState.New);

        if (isHeld && reason != null && Prospects.GainOf(unit) < 1)
        {
            row.Button.Control.LetGo();
            row.Button.StressReason();
            Host.Current.Scene.First<PurchaseEcho>()?.TellWhyNot(unit, reason);
            return;
        }

        if (Player.Coins < unit.UpgradeCost)
        {
            row.Button.Shake();
            row.Button.Control.LetGo();
            Counters.CoinsLacked.Raise();
            return;
        }

        var feast = Income.Feasts.OfPrice(unit.UpgradeCost);

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();
            isHeld = true;

            if (reason is { Together: >= 1 })
            {
                Host.Current.Scene.First<PurchaseEcho>()?.TellOf(reason);
            }

            row.Celebrate(feast, joy, unit.Level, isNew);
        }
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
