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
/// A finger that stays on a price buys on for as long as that shines or costs him next to nothing. Of anything else it gets a single level,
/// and something new that takes much of his coins is for him to press again. If only they have run out, the next ones buy on.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
internal sealed class HeldPrice(UpgradeRow row) : View
{
    /// <summary>Who has so many times a price hardly feels it.</summary>
    private const double SmallChange = 100;

    /// <summary>So calm that the player can stop at any level.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Calm = new()
    {
        StartFromSecond = 0.35, DelayMinSec = 0.25, DelayMaxSec = 0.25, ClicksWhenLetGo = false,
    };

    /// <summary>What changes with each purchase has to be read.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Slow = Calm with { DelayMinSec = 0.8, DelayMaxSec = 0.8 };

    /// <summary>
    /// Nobody wants to think about the levels of which he could buy dozens, and after a night there are a thousand of them.
    /// </summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Quick = Calm with
    {
        DelayMinSec = 0.1, DelayMaxSec = 0.02, SpeedUpDurationSec = 1.5,
    };

    /// <summary>The finger that is down on the price.</summary>
    private Pointer? finger;

    /// <summary>Whether that has bought here. A tap, which buys only when it ends, has let go by then.</summary>
    private bool hasBought;

    /// <summary>What that was.</summary>
    private (UnitModel?, UnitModel?) bought;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public RewardItemModel Counters { get; set; } = null!;

    private double Lack => row.Price - Player.Coins;

    private bool IsHardlyFelt => row.Price * SmallChange <= Player.Coins;

    private bool IsSame => bought == (row.Offer, row.With);

    private bool IsWelcome => IsHardlyFelt || (row.Button.IsHelpful && (IsSame || !row.IsDear));

    protected override void Wake()
    {
        row.Button.Control.OnPointerDown.Add(Begin);
        row.Button.Control.OnPointerUp.Add(_ => End());
        row.Sold.Add(() => (hasBought, bought, row.IsAwaited) = (finger != null, (row.Offer, row.With), false));
        Follow(Income.Update, _ => Judge());
    }

    private void Begin(Pointer pressed)
    {
        finger = pressed;
        SetPace();

        if (Lack > 0)
        {
            finger.ForgoClick();
        }

        StartRoutine(BuyOnWithNextCoins());
    }

    private void End()
    {
        (finger, hasBought, row.IsAwaited) = (null, false, false);
        StopRoutines();
    }

    /// <summary>Lets nobody buy on by mistake what does not help him: the row knows by now what the next level brings.</summary>
    private void Judge()
    {
        SetPace();

        if (!hasBought || (row.Offer != null && IsWelcome))
        {
            return;
        }

        finger!.LetGo();
        hasBought = false;
        SoundManager.Instance?.PlaySound(Sounds.Notice);

        if (!IsSame)
        {
            row.PointOut();
        }
        else if (row.Offer != null)
        {
            row.Tell(new Reason(Localization.GetTranslation("upgrade_next_level", row.Button.Reason?.Text ?? AbilityText.PerMinute(0))));
        }
    }

    private void SetPace() => row.Button.Control.HoldRepetitiveConfigs = IsHardlyFelt ? Quick : row.IsBrief ? Slow : Calm;

    /// <summary>The button sells by itself until his coins run out.</summary>
    private IEnumerator<Wait> BuyOnWithNextCoins()
    {
        while (Lack <= 0)
        {
            yield return Wait.NextFrame;
        }

        row.Button.Shake();
        Counters.CoinsLacked.Raise();

        while (true)
        {
            if (Lack <= 0)
            {
                row.Button.Control.Click();
                yield return Wait.Seconds(row.Button.Control.HoldRepetitiveConfigs.DelayMinSec);
                continue;
            }

            row.IsAwaited = true;

            if (Income.IncomePerSecond > 0)
            {
                row.Tell(new Reason(CountdownText.Brief(Income.SecondsToEarn(Lack)), Icons.Clock));
            }

            yield return Wait.Seconds(Calm.DelayMinSec);
        }
    }
}
