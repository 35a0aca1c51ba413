using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster,
/// until it lets go or the coins are spent. Where the price turns from green to blue it stumbles, so that nobody spends his coins unawares.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    private const double SecondsToLetGo = 0.8;
    private const float StumbleScale = 0.9f;
    private const double StumbleSeconds = 0.12;

    /// <summary>Whether the finger that lies on the price has just bought a green one.</summary>
    private bool isOnARun;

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
            row.Button.Refuse();
            row.Button.Control.LetGo();
            Counters.CoinsLacked.Raise();
            return;
        }

        if (isOnARun && !row.Button.Shines)
        {
            isOnARun = false;
            row.Button.Control.Rest(SecondsToLetGo);
            row.Button.Jump(StumbleScale, StumbleSeconds).BackAndForth(4);
            return;
        }

        // Once it is bought, the row speaks of the next level.
        var (joy, isNew) = (row.Button.Joy, row.State == RowState.New);
        isOnARun = row.Button.Shines;

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();
            row.Celebrate(joy, unit.Level, isNew);
        }
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
