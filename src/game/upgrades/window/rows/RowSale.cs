using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster,
/// for as long as the price is green or costs him next to nothing. Then it asks for another tap, so that nobody spends his coins unawares. Whoever
/// comes back wants it all the same, and gets as much as he can pay.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>Such a part of his coins the player hardly feels.</summary>
    private const double Trifle = 0.03;

    /// <summary>Whether the finger that lies on the price has bought something.</summary>
    private bool isHeld;

    /// <summary>Whether he knows that the next level is not as welcome as those before.</summary>
    private bool isWarned;

    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        row.Button.Control.OnPointerDown.Add(_ => isHeld = false);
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

        var isWelcome = IsWelcome(unit);

        if (isHeld && !isWelcome && !isWarned)
        {
            isWarned = true;
            row.Button.Control.LetGo();
            row.Button.AskForTap();
            return;
        }

        // Once it is bought, the row speaks of the next level.
        var (joy, isNew) = (row.Button.Joy, row.State == RowState.New);

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();
            (isHeld, isWarned) = (true, isWarned && !isWelcome);
            row.Celebrate(joy, unit.Level, isNew);
        }
    }

    /// <summary>Whether the next level is as welcome as the one before.</summary>
    private bool IsWelcome(UnitModel unit) => row.Button.Shines || unit.UpgradeCost <= Trifle * Player.Coins;

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
