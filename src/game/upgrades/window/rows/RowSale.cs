using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    private readonly HeldRun run = new(row);

    private (UnitModel? Unit, double Time) latest;

    /// <summary>Whether the player could not pay when his finger came down. Coins that come while it lies there buy nothing behind his back.</summary>
    private bool wasTooDear;

    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public Savings Savings { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;

    protected override void Wake()
    {
        SceneObject.Add(run);
        row.Button.Control.OnPointerDown.Add(_ => wasTooDear = Player.Coins < row.Offer?.UpgradeCost);
        row.Button.Control.Clicked.Add(OnBuyClicked);

        // A new vehicle wants to be seen before it gets larger.
        row.OfferChanged.Add(row.Button.Control.LetGo);
    }

    private void OnBuyClicked()
    {
        var now = Host.Current.Clock.Time;

        // Whoever taps twice on a new vehicle shall not buy what its row sells then.
        if (row.Offer is not { } unit || (unit != latest.Unit && now < latest.Time + UpgradeList.SecondsOfHaste))
        {
            return;
        }

        if (wasTooDear || Player.Coins < unit.UpgradeCost)
        {
            row.Button.SayNo(Player.Coins < unit.UpgradeCost ? new Reason(Savings.TellLack(unit.UpgradeCost)) : null);
            Counters.CoinsLacked.Raise();
            return;
        }

        // Once it is bought, the row speaks of the next level.
        var joy = row.Button.Joy;

        if (unit.Buy(spendMoney: true))
        {
            latest = (unit, now);
            OnUpgradeBought();
            row.Celebrate(joy ?? Feast.Small);
            run.GoOn(isFair: joy != null);
        }
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
