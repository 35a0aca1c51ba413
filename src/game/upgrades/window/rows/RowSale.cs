using Shaftwell.Boosters;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Sells the next level of what a row offers: one for each tap on its price, and one after the other to a finger that stays there, ever faster.
/// What brings no coins resists that finger, the longer the more of them it costs: he spends none unawares, and gets whatever he wants.
/// </summary>
internal sealed class RowSale(UpgradeRow row) : View, IUpdate
{
    /// <summary>The part of his coins that the player does not miss.</summary>
    private const double NextToNothing = 0.05;

    /// <summary>Long enough to let go.</summary>
    private const double LeastResistance = 0.8;

    /// <summary>What resists never takes more than a tenth of his coins in a second.</summary>
    private const double ResistanceOfAllCoins = 10;

    /// <summary>While only a few purchases cost less, he wants to choose them.</summary>
    private const double ResistanceInSale = 0.7;

    /// <summary>A slow tap only wants one level.</summary>
    private const double SecondsUntilFelt = 0.3;

    private const float NodScale = 0.9f;
    private const double NodSeconds = 0.12;

    /// <summary>When the finger that lies on the price has last bought something, if it has.</summary>
    private double? saleTime;

    private bool isAtPeak;

    /// <summary>What the site earned in a minute when the finger came down.</summary>
    private double incomeBefore;

    [Inject] public IMiningPlayerModel Player { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Sale { get; set; } = null!;
    [Inject] public RewardItemModel Counters { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public Prospects Prospects { get; set; } = null!;
    [Inject] public RowPeakSignal RowPeakSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    public void Update()
    {
        var seconds = FindResistance();
        var isFelt = seconds > 0 && Now > saleTime + SecondsUntilFelt;
        row.Button.Effort = isFelt ? (Now - saleTime!.Value) / seconds : 0;

        if (isFelt && !isAtPeak && !row.Button.Shines)
        {
            isAtPeak = true;
            ShowPeak(row.Offer!);
        }
    }

    protected override void Wake()
    {
        var button = row.Button.Control;
        button.Resistance = FindResistance;
        button.OnPointerDown.Add(_ => (saleTime, isAtPeak, incomeBefore) = (null, false, Income.TotalPerMinute));
        button.Clicked.Add(OnBuyClicked);

        // A new vehicle wants to be seen before it gets larger.
        row.OfferChanged.Add(button.LetGo);
    }

    /// <summary>How many seconds a finger has to stay before it gets the next level; none if that does not resist.</summary>
    private double FindResistance()
    {
        if (saleTime == null
            || row.Button.Control.State != ControlState.Pressed
            || row.Offer is not { } unit
            || unit.UpgradeCost > Player.Coins)
        {
            return 0;
        }

        var share = unit.UpgradeCost / Player.Coins;
        return !row.Button.Shines && share > NextToNothing ? LeastResistance + (ResistanceOfAllCoins * share)
            : Sale.IsBoosterActivated ? ResistanceInSale
            : 0;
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

        // Once it is bought, the row speaks of the next level.
        var (joy, isNew) = (row.Button.Joy, row.State == RowState.New);

        if (unit.Buy(spendMoney: true))
        {
            saleTime = Now;
            OnUpgradeBought();
            row.Celebrate(joy, unit.Level, isNew);

            if (row.State == RowState.Complete)
            {
                StartRoutine(CrownSoon(unit));
            }
        }
    }

    /// <summary>Here he would best leave off. The price says how little the next level brings.</summary>
    private void ShowPeak(UnitModel unit)
    {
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
        var gain = Income.TotalPerMinute - incomeBefore;
        row.Crown(gain);
        RowPeakSignal.Dispatch(unit, row.State == RowState.Complete ? Feast.Huge : Income.Feasts.OfGain(gain));
    }

    private void OnUpgradeBought() => Sale.TryConsume(1);
}
