using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Input;
using Engine.Time;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// When a price has no more coins to give after what the player has just bought, the best purchase of the whole site is for sale in its
/// place, for as long as he stays there. So whoever taps on earns more with each tap, and walks nowhere for it. A finger that stays down
/// gets one after the other.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="window">Leads him to what can't be bought from here.</param>
internal sealed class BestDeal(UpgradeRow row, TierWindowView window) : View
{
    /// <summary>In which a finger that stays can read what it buys next.</summary>
    private const double SecondsToRead = 0.4;

    /// <summary>The same for what costs much. A tap so soon was meant for what lay there before.</summary>
    private const double SecondsToDecide = 1;

    /// <summary>Whether his latest purchase was here, for its coins or for nothing. What he buys for a goal stays for sale.</summary>
    private bool wantsCoins;

    /// <summary>What is for sale. It stays until something is bought: no coin that comes in may change it below his finger.</summary>
    private Tip? offer;

    private double offered;
    private Pointer? finger;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public RewardItemModel Counters { get; set; } = null!;

    [Inject]
    public ITutorialService Tutorials { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    private bool IsDear => offer?.Unit is { } unit && Income.Feasts.OfPrice(unit.UpgradeCost) > Feast.Small;

    protected override void Wake()
    {
        // Each purchase is told before its row has answered, and what it brings then is told at the end of the frame.
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => (wantsCoins, offer) = (false, null));
        row.Sold.Add(() => wantsCoins = row.Button.IsHelpful || !row.IsAskedFor);
        Follow(Income.Update, _ => Refresh());
        Follow(Advice.Changed, Refresh);
        Follow(Tutorials.OnTutorialBeginEvent, _ => Refresh());
        Follow(Player.Update, nameof(Player.Coins), () => row.BestPrice.IsAffordable = offer?.Unit?.CanBuy() != false);
        row.Button.Control.OnPointerDown.Add(Hold);
        row.BestPrice.Control.OnPointerDown.Add(Hold);
        row.BestPrice.Control.Clicked.Add(Tap);
        row.BestPrice.Control.OnPointerExit.Add(_ =>
        {
            // A row that is sold out has no price of its own.
            wantsCoins &= row.State == RowState.Complete;
            Refresh();
        });
    }

    private void Refresh()
    {
        // A finger that is still on the row's own price buys on there. What that has let go of gets the best one, however good it is.
        var isOver = wantsCoins && row.Button.Control.State != ControlState.Pressed && (finger != null || !row.Button.IsHelpful);

        // In the frame of a purchase the advice may still change.
        var next = !isOver || Tutorials.IsRunning ? null : Now > offered && offer != null ? offer : Advice.Best;

        if (offer != next)
        {
            (offer, offered) = (next, Now);
        }

        if (offer != null)
        {
            row.BestPrice.Show(offer);
        }

        row.SellsBest = offer != null;
    }

    private void Tap()
    {
        if (offer?.Unit?.CanBuy() == false)
        {
            row.BestPrice.Shake();
            Counters.CoinsLacked.Raise();
            TellWait();
        }
        else if (!IsDear || Now >= offered + SecondsToDecide)
        {
            Buy();
        }
    }

    private void Buy()
    {
        if (offer is { Unit: null })
        {
            window.Show(offer.Building);
        }
        else if (offer?.Unit?.Buy(spendMoney: true) == true)
        {
            row.BestPrice.Answer();
            wantsCoins = true;
        }
    }

    private void Hold(Pointer down)
    {
        finger = down;
        StopRoutines();
        StartRoutine(BuyOn(down));
    }

    private IEnumerator<Wait> BuyOn(Pointer down)
    {
        var start = Now;

        while (down.IsDown && Area.Of(row).Covers(Host.Current.Canvas.FromScreen(down.Position)))
        {
            if (row.SellsBest && Now >= Math.Max(start, offered) + (IsDear ? SecondsToDecide : SecondsToRead))
            {
                down.ForgoClick();

                if (offer?.Unit?.CanBuy() == true)
                {
                    Buy();
                }
                else if (offer?.Unit != null)
                {
                    TellWait();
                }
            }

            yield return Wait.NextFrame;
        }

        finger = null;
        Refresh();
    }

    private void TellWait() => row.TellWait(Income.SecondsToEarn(offer!.Unit!.UpgradeCost - Player.Coins));
}
