using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster,
/// until it lets go or the coins are spent. Where the price turns from green to blue the run has its finale, and whoever wants more presses again.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>Whether the finger that lies on the price has just bought a green one.</summary>
    private bool isOnARun;

    /// <summary>What the site earned in a minute when the finger came down.</summary>
    private double incomeBefore;

    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public RowPeakSignal RowPeakSignal { get; set; } = null!;

    protected override void Wake()
    {
        row.Button.Control.OnPointerDown.Add(_ => (isOnARun, incomeBefore) = (false, Income.TotalPerMinute));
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

        if (isOnARun && !row.Button.Shines)
        {
            row.Button.Control.LetGo();
            Crown(unit);
            return;
        }

        if (Player.Coins < unit.UpgradeCost)
        {
            row.Button.Refuse();
            row.Button.Control.LetGo();
            Counters.CoinsLacked.Raise();
            return;
        }

        // Once it is bought, the row speaks of the next level.
        var (joy, isNew) = (row.Button.Joy, row.State == RowState.New);
        isOnARun = row.Button.Shines;

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();
            row.Celebrate(joy, unit.Level, isNew);

            if (row.State == RowState.Complete)
            {
                StartRoutine(CrownSoon(unit));
            }
        }
    }

    /// <summary>The income follows at the end of the frame.</summary>
    private IEnumerator<Wait> CrownSoon(UnitModel unit)
    {
        yield return Wait.NextFrame;
        Crown(unit);
    }

    private void Crown(UnitModel unit)
    {
        row.Crown(Income.TotalPerMinute - incomeBefore);
        RowPeakSignal.Dispatch(unit);
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
