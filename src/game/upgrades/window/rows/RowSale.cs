using Contexts.Injection;
using Contexts.Views;
using Engine;
using Shaftwell.Boosters;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>Sells a step of what a row offers with each tap on its price.</summary>
internal sealed class RowSale(UpgradeRow row) : View
{
    /// <summary>What takes no more than this part of the player's coins is a trifle.</summary>
    private const double TrifleShare = 0.01;

    /// <summary>For one thing he spends no more than this part of them without a second thought: more for what he has chosen himself.</summary>
    private const double DearShare = 0.5;
    private const double DearShareForTip = 0.3;

    /// <summary>A step that brings less than this part of what the last one brought for the same coins is another deal.</summary>
    private const double WorstShare = 0.25;

    /// <summary>In which he sees that the price is another one. A tap so soon was meant for the last one.</summary>
    private const double SecondsToSee = 0.8;

    /// <summary>Between the taps of somebody who doesn't look at all.</summary>
    private const double SecondsOfBurst = 0.35;

    /// <summary>What he saw here last: he bought it, or it gave way to something better.</summary>
    private RowOffer last;

    /// <summary>When he has seen what stands here now.</summary>
    private double seenTime;

    /// <summary>What is left of that for what stands here.</summary>
    private double budget;

    /// <summary>The coins a minute that came with his last step here, for each coin.</summary>
    private double lastWorth;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public Prospects Prospects { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public UpgradesSaleRvBonusService Sale { get; set; } = null!;

    /// <summary>
    /// Whether somebody who buys on, without a look at the price, surely wants the next step as well. What brings him nothing, what is
    /// dear, and a tier are for him to choose. After that he wants to see first what he has built.
    /// </summary>
    public bool IsWelcome =>
        row.Offer.Grows == null && last.Grows == null
        && (IsTrifle || (row.Button.Shines && !HasFaded && row.Offer.Price <= budget));

    /// <summary>Whether the same thing suddenly brings much less than before. Nobody would have come for that.</summary>
    public bool HasFaded => !row.IsBestBuy && Worth < WorstShare * lastWorth;

    private static double Now => Host.Current.Clock.Time;

    private double Worth => row.Offer.Unit is { } unit ? Prospects.GainOf(unit) / row.Offer.Price : 0;

    /// <summary>Whether the price is next to nothing for him.</summary>
    private bool IsTrifle => row.Offer.Price <= TrifleShare * Player.Coins;

    protected override void Wake()
    {
        row.Button.Control.Clicked.Add(OnBuyClicked);
        row.Button.Control.OnPointerDown.Add(_ =>
        {
            SetBudget();
            lastWorth = 0;
        });
        row.OfferChanged.Add(before =>
        {
            (last, seenTime) = (before, Now + SecondsToSee);
            SetBudget();
        });
    }

    private void OnBuyClicked()
    {
        // The first purchase may change what is offered here.
        var (offer, price, isNew) = (row.Offer, row.Offer.Price, row.State == RowState.New);

        if (Player.Coins < price)
        {
            return;
        }

        // He is told what comes next. Only whoever taps on at once has not looked.
        if (Now < seenTime && !IsWelcome)
        {
            seenTime = Now + SecondsOfBurst;
            row.Button.Answer();
            row.TellNextLevel();
            return;
        }

        if (!IsWelcome)
        {
            SetBudget();
        }

        if (offer.Grows != null)
        {
            // Whatever comes next is offered at once.
            row.Sold.Raise();
            offer.Other!();
        }
        else if (offer.Unit is not { } unit)
        {
            row.Button.Control.LetGo();
            offer.Other?.Invoke();
        }
        else if ((Income.Feasts.OfPrice(price), Worth) is var (feast, worth) && unit.Buy(spendMoney: true))
        {
            lastWorth = worth;
            offer.With?.Buy(spendMoney: true);
            budget -= price;
            OnUpgradeBought(offer.With == null ? 1 : 2);

            // Whoever buys what brings no coins wants it anyway, and may go on at once.
            (last, seenTime) = (offer, row.Button.BringsCoins ? Now + SecondsToSee : 0);
            row.Celebrate(feast, unit.Level, isNew);
        }
    }

    private void SetBudget() => budget = (row.IsBestBuy ? DearShareForTip : DearShare) * Player.Coins;

    /// <summary>The sale counts two together, or it might end between them and make the second one dearer.</summary>
    private void OnUpgradeBought(int levels) => Sale.TryConsume(levels);
}
