using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers. Each tap on the price buys one. A finger that stays there buys on until the coins have run out,
/// or until they bring nothing there, or much less than at first: nobody would have come for that.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>So much of his coins the player spends without a second thought, as long as that brings more.</summary>
    private const double EasyShare = 0.15;

    /// <summary>And so much for what brings none.</summary>
    private const double TrifleShare = 0.02;

    /// <summary>A step that brings less than this part of what the first one brought for the same coins is another deal.</summary>
    private const double WorstShare = 0.25;

    /// <summary>The coins a minute that came with the first step under this finger, for each coin; nothing before that.</summary>
    private double? firstWorth;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public Prospects Prospects { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public UpgradesSaleRvBonusService Sale { get; set; } = null!;

    [Inject]
    public RewardItemModel Counters { get; set; } = null!;

    private double Worth => row.Offer is { } unit ? Prospects.GainOf(unit) / unit.UpgradeCost : 0;

    protected override void Wake()
    {
        var price = row.Button.Control;
        price.Clicked.Add(OnBuyClicked);
        price.OnPointerUp.Add(_ => firstWorth = null);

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

        var (feast, isNew) = (Income.Feasts.OfPrice(unit.UpgradeCost), row.State == RowState.New);

        // A tap, which buys only when it ends, has let go by then.
        if (row.Button.Control.State == ControlState.Pressed)
        {
            firstWorth ??= Worth;
        }

        if (unit.Buy(spendMoney: true))
        {
            OnUpgradeBought();
            row.Celebrate(feast, unit.Level, isNew);
        }
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);

    private void Judge()
    {
        // All rows hear of each purchase, and only one of them is held.
        if (firstWorth == null)
        {
            return;
        }

        var worth = Worth;
        var share = worth == 0 ? TrifleShare : worth < WorstShare * firstWorth ? EasyShare : double.PositiveInfinity;

        if (row.Offer?.UpgradeCost > share * Player.Coins)
        {
            row.Button.Control.LetGo();
            SoundManager.Instance?.PlaySound(Sounds.Notice);
            row.TellNextLevel();
        }
    }
}
