using Contexts.Injection;
using Contexts.Views;
using Engine;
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
    /// <summary>
    /// In the beginning he sees what each step improves. It gets faster little by little, since after a night he can pay a thousand of them.
    /// </summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Rhythm = new()
    {
        StartFromSecond = 0.35, DelayMinSec = 0.5, DelayMaxSec = 0.02, SpeedUpDurationSec = 10, ClicksWhenLetGo = false,
    };

    /// <summary>So that he can still let go of something dear that he has not chosen.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Patient = Rhythm with { DelayMinSec = 1.6, DelayMaxSec = 1.6 };

    /// <summary>After so long it says again how long he still waits, though nothing has changed.</summary>
    private const double SecondsToTell = 2;

    private double pressTime;

    /// <summary>How long he still waits, as he was told last, and when that was.</summary>
    private (string Text, double Time) told;

    /// <summary>Whether a finger is down on the price.</summary>
    private bool isHeld;

    /// <summary>Whether that has bought something. A tap, which buys only when it ends, has let go by then.</summary>
    private bool hasBought;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public Deliveries Deliveries { get; set; } = null!;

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
        pressTime = Host.Current.Clock.Time;
        row.Button.Control.HoldRepetitiveConfigs = Rhythm;

        // It may still shine because he can pay at last.
        row.Button.ShowSavings();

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
        if (!hasBought)
        {
            return;
        }

        // Whatever is new on the site is worth a press of its own. What he has waited for is his choice already.
        if (row.IsBestBuy && row.Offer.IsNewOnSite && Lack <= 0)
        {
            row.Button.Control.LetGo();
            row.Button.Answer();
            return;
        }

        var isWelcome = row.Offer.Price > 0 && sale.IsWelcome;

        if (!isWelcome && (row.Offer.Price == 0 || !row.Button.Shines || sale.HasFaded))
        {
            Stop();
        }
        else if (Lack <= 0)
        {
            var pace = isWelcome ? Rhythm : Patient;
            row.Button.Control.HoldRepetitiveConfigs = pace;
            row.Button.Fill(pace.DelayAt(Host.Current.Clock.Time - pressTime), isDear: !isWelcome);
        }
    }

    private void Stop()
    {
        row.Button.Control.LetGo();
        SoundManager.Instance?.PlaySound(Sounds.Notice);
        row.TellNextLevel();
    }

    /// <summary>The button sells by itself until his coins run out.</summary>
    private IEnumerator<Wait> BuyOnWithNextCoins()
    {
        while (Lack <= 0)
        {
            yield return Wait.NextFrame;
        }

        row.Button.Shake();
        Counters.CoinsLacked.Raise();
        told = default;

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
                TellWait();
                yield return Wait.NextFrame;
            }
        }
    }

    /// <summary>The seconds go by below his finger.</summary>
    private void TellWait()
    {
        var (text, now) = (Deliveries.TellWait(Lack), Host.Current.Clock.Time);

        if (text != told.Text || now > told.Time + SecondsToTell)
        {
            told = (text, now);
            row.Tell(new Reason(text, Icons.Clock));
        }
    }
}
