using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster,
/// until the player's coins are spent. When the price is no longer green he has time to let go, and then it sells slowly: it never stops by
/// itself, and nobody spends his coins unawares.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    private const double SecondsToLetGo = 0.8;

    /// <summary>More than a price takes that is worth it.</summary>
    private const double SecondsToThink = 0.2;

    /// <summary>Such a part of his coins he hardly feels.</summary>
    private const double Trifle = 0.01;

    /// <summary>Whether the finger that lies on the price has just bought something that was worth it.</summary>
    private bool isOnARun;

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        row.Button.Control.OnPointerDown.Add(_ => isOnARun = false);
        row.Button.Control.Clicked.Add(OnBuyClicked);

        // A new vehicle wants to be seen before it gets larger.
        row.OfferChanged.Add(row.Button.Control.LetGo);
    }

    private void OnBuyClicked()
    {
        if (row.Offer is not { } unit)
        {
            return;
        }

        if (Player.Coins < unit.UpgradeCost)
        {
            row.Button.Shake();
            row.Button.Control.LetGo();
            Counters.CoinsLacked.Raise();
            return;
        }

        var isWorthIt = row.Button.BringsCoins || unit.UpgradeCost < Trifle * Player.Coins;

        if (isOnARun && !isWorthIt)
        {
            isOnARun = false;
            row.Button.Control.Rest(SecondsToLetGo);
            row.Button.StressReason();
            return;
        }

        // Once it is bought, the row speaks of the next level.
        var (joy, isNew) = (row.Button.Joy, row.State == RowState.New);
        var feast = Income.Feasts.OfPrice(unit.UpgradeCost);

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();
            isOnARun = isWorthIt;

            if (!isWorthIt)
            {
                row.Button.Control.Rest(SecondsToThink);
            }

            row.Celebrate(feast, joy, unit.Level, isNew);
        }
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
