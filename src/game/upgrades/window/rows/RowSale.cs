using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers. Each tap on the price buys one, and a finger that stays there buys on. Whoever came for more income
/// has to press again for levels that bring none. Before anything dear he has a moment to let go.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>So much of his coins a player spends on a level that is of no use to him now.</summary>
    private const double TrifleShare = 0.002;

    /// <summary>And so much on any other that brings no coins, before he thinks twice.</summary>
    private const double EasyShare = 0.1;

    /// <summary>What brings coins may cost more. Beyond that he has to press again for anything else: some prices rise by far more than anybody expects.</summary>
    private const double DearShare = 0.3;

    /// <summary>In which the player reads what the next level is good for, and may let go.</summary>
    private const double SecondsToThink = 1.2;

    /// <summary>Whether the finger on the price has bought a level that brought coins.</summary>
    private bool isHeldForCoins;

    /// <summary>The level before which it has hesitated.</summary>
    private int doubtfulLevel;

    [Inject] public Advice Advice { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    private bool IsHeld => row.Button.Control.State == ControlState.Pressed;

    /// <summary>Once the next rank waits no price shines, and the only reason left is what the next level brings.</summary>
    private bool BringsCoins => Advice.IsTooLate ? row.Button.Reason != null : row.Button.BringsCoins;

    /// <summary>Whether the next level is of no use to him now: he has come for coins, or something else has to be bought first.</summary>
    private bool IsInVain => isHeldForCoins || row.Button.Reason?.Other != null;

    protected override void Wake()
    {
        var price = row.Button.Control;
        price.Clicked.Add(OnBuyClicked);
        price.OnPointerUp.Add(_ => (isHeldForCoins, doubtfulLevel) = (false, 0));

        // A new vehicle wants to be seen before it gets larger.
        row.OfferChanged.Add(price.LetGo);

        // By then the row knows what the next step brings.
        Follow(Advice.Changed, Judge);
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
            Counters.CoinsLacked.Raise();
            return;
        }

        var (feast, isNew, reason) = (Income.Feasts.OfPrice(unit.UpgradeCost), row.State == RowState.New, row.Button.Reason);

        // A tap, which buys only when it ends, has let go by then.
        isHeldForCoins |= BringsCoins && IsHeld;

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

    private void Judge()
    {
        if (!IsHeld || row.Offer is not { } unit || unit.Level == doubtfulLevel)
        {
            return;
        }

        var share = unit.UpgradeCost / Player.Coins;
        var hasEnded = !BringsCoins && share > (IsInVain ? TrifleShare : DearShare);

        if (!hasEnded && share <= (BringsCoins ? DearShare : EasyShare))
        {
            return;
        }

        doubtfulLevel = unit.Level;
        Sounds.Notice.Play();
        row.Button.StressReason();

        if (hasEnded)
        {
            row.Button.Control.LetGo();
        }
        else
        {
            row.Button.Control.Hesitate(SecondsToThink);
        }
    }
}
