using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster.
/// Where something else helps more, the row and the site say what, and he has to press again if he wants it all the same.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>So great a part of his coins he may spend in a rush, whatever that brings. Nobody likes to be stopped for less.</summary>
    private const double Rush = 0.2;

    /// <summary>Whether the player has bought since he pressed the price.</summary>
    private bool isHeld;

    /// <summary>What he wants to keep of the coins that he had then.</summary>
    private double savings;

    /// <summary>What he wants although he has been told that something else helps more.</summary>
    private UnitModel? wish;

    [Inject] public Reasons Reasons { get; set; } = null!;
    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        var price = row.Button.Control;
        price.OnPointerDown.Add(_ => (isHeld, savings) = (false, (1 - Rush) * Player.Coins));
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

        if (Player.Coins < unit.UpgradeCost)
        {
            row.Button.Shake();
            row.Button.Control.LetGo();
            Counters.CoinsLacked.Raise();
            return;
        }

        if (IsGoodFor(unit))
        {
            wish = null;
        }
        else if (isHeld && wish != unit)
        {
            wish = unit;
            row.Button.Control.LetGo();
            TellBetter(unit);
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

    /// <summary>Whether nobody regrets that he has bought it in passing. What he doesn't spend before the next rank is lost.</summary>
    private bool IsGoodFor(UnitModel unit) =>
        (row.Button.Shines && LeavesTheBest(unit)) || Advice.IsTooLate || Player.Coins - unit.UpgradeCost >= savings;

    /// <summary>Whether he can still pay for what helps most, if he can now.</summary>
    private bool LeavesTheBest(UnitModel unit) =>
        Advice.Best?.Unit is not { } best || best == unit
        || best.UpgradeCost > Player.Coins || best.UpgradeCost <= Player.Coins - unit.UpgradeCost;

    private void TellBetter(UnitModel unit)
    {
        if (Reasons.FindBetter(unit) is { } better)
        {
            Sounds.Notice.Play();
            row.Button.Reason = better;
            row.Button.StressReason();
            Host.Current.Scene.First<PurchaseEcho>()?.TellBetter(unit, better);
        }
    }
}
