using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers. Each tap on the price buys one. A finger that stays there buys on for as long as the price
/// is green, and else for a few of the coins that it has found.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>What isn't green may take so much of them.</summary>
    private const double ShareForOthers = 0.1;

    /// <summary>What a press may take in all, once the price isn't green.</summary>
    private double allowance;

    /// <summary>What the player has paid since he pressed it.</summary>
    private double spent;

    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        var price = row.Button.Control;
        price.OnPointerDown.Add(_ => (allowance, spent) = (row.Button.Shines ? 0 : ShareForOthers * Player.Coins, 0));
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

        if (spent > 0 && !GoesOn(unit))
        {
            Sounds.Notice.Play();
            row.Button.ShakeSilently();
            row.Button.StressReason();
            row.Button.Control.LetGo();
            return;
        }

        if (Player.Coins < unit.UpgradeCost)
        {
            row.Button.Shake();
            row.Button.Control.LetGo();
            Counters.CoinsLacked.Raise();
            return;
        }

        // The next level may be good for something else.
        var (joy, reason, isNew) = (row.Button.Joy, row.Button.Reason, row.State == RowState.New);
        var feast = Income.Feasts.OfPrice(unit.UpgradeCost);
        spent += unit.UpgradeCost;

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();

            if (reason is { Together: >= 1 })
            {
                Host.Current.Scene.First<PurchaseEcho>()?.TellOf(reason);
            }

            row.Celebrate(feast, joy, unit.Level, isNew);
        }
    }

    /// <summary>Once the next rank waits, nothing is green, but he could not take along his coins either.</summary>
    private bool GoesOn(UnitModel unit) =>
        row.Button.Shines || Advice.IsTooLate || spent + unit.UpgradeCost <= allowance;

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
