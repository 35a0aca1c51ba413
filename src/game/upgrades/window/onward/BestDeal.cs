using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Engine.Input;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// When a price has no more coins to give after what the player has just bought, the best purchase of the whole site is for sale in its
/// place, for as long as he stays there. So whoever taps on earns more with each tap, and walks nowhere for it.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="window">Leads him to what can't be bought from here.</param>
internal sealed class BestDeal(UpgradeRow row, TierWindowView window) : View
{
    /// <summary>Whether his latest purchase was here, for its coins or for nothing. What he buys for a goal stays for sale.</summary>
    private bool wantsCoins;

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

    protected override void Wake()
    {
        // Each purchase is told before its row has answered, and what it brings then is told at the end of the frame.
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => wantsCoins = false);
        row.Sold.Add(() => wantsCoins = row.Button.IsHelpful || !row.IsAskedFor);
        Follow(Income.Update, _ => Refresh());
        Follow(Advice.Changed, Refresh);
        Follow(Player.Update, nameof(Player.Coins), Refresh);
        Follow(Tutorials.OnTutorialBeginEvent, _ => Refresh());
        row.BestPrice.Control.OnPointerDown.Add(down => finger = down);
        row.BestPrice.Control.Clicked.Add(Buy);
        row.BestPrice.Control.OnPointerExit.Add(_ =>
        {
            wantsCoins = false;
            Refresh();
        });
    }

    private void Refresh()
    {
        // A finger that is still on the price buys on there.
        var isOver = wantsCoins && !row.Button.IsHelpful && row.Button.Control.State != ControlState.Pressed;
        var best = isOver && !Tutorials.IsRunning ? Advice.Best : null;

        if (best != null)
        {
            row.BestPrice.Show(best);
        }

        row.SellsBest = best != null;
    }

    private void Buy()
    {
        if (Advice.Best is not { } best || !row.IsSettled)
        {
            return;
        }

        if (best.Unit is not { } unit)
        {
            window.Show(best.Building);
        }
        else if (!unit.CanBuy())
        {
            finger?.LetGo();
            row.BestPrice.Shake();
            Counters.CoinsLacked.Raise();
            row.TellWait(Income.SecondsToEarn(unit.UpgradeCost - Player.Coins));
        }
        else if (unit.Buy(spendMoney: true))
        {
            row.BestPrice.Answer();
            wantsCoins = true;
        }
    }
}
