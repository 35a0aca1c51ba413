using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers. Each tap on the price buys one, and a finger that stays there buys on for a share of the coins that
/// it has found. So it can play with a price, and leaves enough for the others.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>What brings coins may take so much of them.</summary>
    private const double ShareForCoins = 0.5;

    /// <summary>And so much whatever brings none now.</summary>
    private const double ShareForOthers = 0.1;

    /// <summary>What the player had when he pressed the price.</summary>
    private double coins;

    /// <summary>What he has paid since then.</summary>
    private double spent;

    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    /// <summary>All of it where nothing helps him as much, and once the next rank waits, since he could not take along the rest.</summary>
    private double Budget => coins
        * (row.IsAdvised || Advice.IsTooLate ? 1 : row.Button.BringsCoins ? ShareForCoins : ShareForOthers);

    protected override void Wake()
    {
        var price = row.Button.Control;
        price.OnPointerDown.Add(_ => (coins, spent) = (Player.Coins, 0));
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

        if (spent > 0 && spent + unit.UpgradeCost > Budget)
        {
            Sounds.Notice.Play();
            row.Button.StressReason();
            row.Button.Control.LetGo();
            return;
        }

        if (Player.Coins < unit.UpgradeCost)
        {
            row.Button.Shake();
            Counters.CoinsLacked.Raise();
            return;
        }

        var (feast, isNew, reason) = (Income.Feasts.OfPrice(unit.UpgradeCost), row.State == RowState.New, row.Button.Reason);
        spent += unit.UpgradeCost;

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();

            if (reason is { Together: >= 1 })
            {
                Host.Current.Scene.First<PurchaseEcho>()?.TellOf(reason);
            }

            row.Celebrate(feast, unit.Level, isNew);
        }
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
