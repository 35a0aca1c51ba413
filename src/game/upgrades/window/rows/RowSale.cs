using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster,
/// for as long as the price is green or next to nothing. Then the run has its finale, and whoever wants more presses again.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>The part of his coins that the player does not miss.</summary>
    private const double NextToNothing = 0.05;

    private const float NodScale = 0.9f;
    private const double NodSeconds = 0.12;

    /// <summary>Whether the finger that lies on the price has bought something already.</summary>
    private bool hasSold;

    /// <summary>What the site earned in a minute when the finger came down.</summary>
    private double incomeBefore;

    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public Prospects Prospects { get; set; } = null!;
    [Inject] public RowPeakSignal RowPeakSignal { get; set; } = null!;

    protected override void Wake()
    {
        row.Button.Control.OnPointerDown.Add(_ => (hasSold, incomeBefore) = (false, Income.TotalPerMinute));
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

        if (hasSold && !row.Button.Shines && unit.UpgradeCost > NextToNothing * Player.Coins)
        {
            End(unit);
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

        if (unit.Buy(spendMoney: true))
        {
            hasSold = true;
            OnUpgradeBought();
            row.Celebrate(joy, unit.Level, isNew);

            if (row.State == RowState.Complete)
            {
                StartRoutine(CrownSoon(unit));
            }
        }
    }

    /// <summary>A finger that stays would go on unawares. The price says how little the next level brings.</summary>
    private void End(UnitModel unit)
    {
        row.Button.Control.LetGo();
        row.Button.Explain(new("+" + AbilityText.PerMinute(Prospects.GainOf(unit)), Icons.Coin));

        if (Income.TotalPerMinute > incomeBefore)
        {
            Crown(unit);
        }
        else
        {
            row.Button.Jump(NodScale, NodSeconds).BackAndForth(4);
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
