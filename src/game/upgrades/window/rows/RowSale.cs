using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster.
/// Whoever wants much of what does not help him has to press again.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>Such a part of his coins a finger that stays there may spend on something that does not help. Nobody regrets less than that.</summary>
    private const double Trifle = 0.2;

    /// <summary>What the player keeps of the coins that he had when he pressed the price, unless it helps him.</summary>
    private double savings;

    /// <summary>Whether he has bought since then.</summary>
    private bool isHeld;

    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        row.Button.Control.OnPointerDown.Add(_ => (isHeld, savings) = (false, (1 - Trifle) * Player.Coins));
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

        if (isHeld && !row.Button.Shines && Player.Coins - unit.UpgradeCost < savings)
        {
            row.Button.Control.LetGo();
            return;
        }

        // Once it is bought, the row speaks of the next level.
        var (joy, isNew) = (row.Button.Joy, row.State == RowState.New);
        var feast = Income.Feasts.OfPrice(unit.UpgradeCost);

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();
            isHeld = true;
            row.Celebrate(feast, joy, unit.Level, isNew);
        }
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
