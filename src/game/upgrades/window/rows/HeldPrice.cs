using Contexts.Injection;
using Contexts.Views;
using Engine.Input;
using Engine.Time;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// A finger that stays on a price buys on for as long as the player surely wants the next step as well. If only his coins have run out, the
/// next ones buy on.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="sale">Sells its steps.</param>
internal sealed class HeldPrice(UpgradeRow row, RowSale sale) : View
{
    /// <summary>So calm that the player can stop at any level.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Calm = new()
    {
        StartFromSecond = 0.35, DelayMinSec = 0.25, DelayMaxSec = 0.25, ClicksWhenLetGo = false,
    };

    /// <summary>So that he can still let go of something dear that he has not chosen.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Patient = Calm with { DelayMinSec = 1.6, DelayMaxSec = 1.6 };

    /// <summary>What changes with each purchase has to be read.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Slow = Calm with { DelayMinSec = 0.8, DelayMaxSec = 0.8 };

    /// <summary>
    /// Nobody wants to think about the levels of which he could buy dozens, and after a night there are a thousand of them.
    /// </summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Quick = Calm with
    {
        DelayMinSec = 0.1, DelayMaxSec = 0.02, SpeedUpDurationSec = 1.5,
    };

    /// <summary>Whether a finger is down on the price.</summary>
    private bool isHeld;

    /// <summary>Whether that has bought something. A tap, which buys only when it ends, has let go by then.</summary>
    private bool hasBought;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public RewardItemModel Counters { get; set; } = null!;

    private double Lack => row.Offer.Price - Player.Coins;

    protected override void Wake()
    {
        row.Button.Control.OnPointerDown.Add(Begin);
        row.Button.Control.OnPointerUp.Add(_ => End());
        row.Button.Control.OnPointerExit.Add(_ => End());
        row.Sold.Add(() =>
        {
            (hasBought, row.IsAwaited) = (isHeld, false);
            row.Button.ShowSavings();
        });
        Follow(Advice.Changed, Judge);
    }

    private void Begin(Pointer finger)
    {
        isHeld = true;
        SetPace();

        if (Lack > 0)
        {
            finger.ForgoClick();
        }

        StartRoutine(BuyOnWithNextCoins());
    }

    private void End()
    {
        (isHeld, hasBought, row.IsAwaited) = (false, false, false);
        row.Button.ShowSavings();
        StopRoutines();
    }

    /// <summary>Lets nobody buy on by mistake what does not help him: the row knows by now what the next level brings.</summary>
    private void Judge()
    {
        SetPace();

        if (!hasBought || (row.Offer.Price > 0 && sale.IsWelcome))
        {
            return;
        }

        if (row.Offer.Price == 0 || !row.Button.Shines)
        {
            Stop();
        }
        else if (Lack <= 0)
        {
            row.Button.Control.HoldRepetitiveConfigs = Patient;
            row.Button.Fill(Patient.DelayMinSec);
        }
    }

    private void Stop()
    {
        row.Button.Control.LetGo();
        SoundManager.Instance?.PlaySound(Sounds.Notice);
        row.TellNextLevel();
    }

    private void SetPace() => row.Button.Control.HoldRepetitiveConfigs = sale.IsTrifle ? Quick : row.IsBestBuy ? Slow : Calm;

    /// <summary>The button sells by itself until his coins run out.</summary>
    private IEnumerator<Wait> BuyOnWithNextCoins()
    {
        while (Lack <= 0)
        {
            yield return Wait.NextFrame;
        }

        row.Button.Shake();
        Counters.CoinsLacked.Raise();
        row.Tell(new Reason(Income.TellWait(Lack), Icons.Clock));

        while (true)
        {
            if (Lack <= 0)
            {
                row.Button.Control.Click();

                // By then the pace fits what comes next.
                yield return Wait.NextFrame;
                yield return Wait.Seconds(row.Button.Control.HoldRepetitiveConfigs.DelayMinSec);
            }
            else
            {
                row.IsAwaited = true;
                yield return Wait.Seconds(Calm.DelayMinSec);
            }
        }
    }
}
