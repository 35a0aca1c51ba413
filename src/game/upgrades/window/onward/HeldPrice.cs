using Contexts.Injection;
using Contexts.Views;
using Engine.Input;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// A finger that stays on a price buys on there and nowhere else: so calmly at first that the player can stop at any level, and then
/// the faster the more it helps him. It stops when it brings no more of what he began it for, so that nobody holds his coins away.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="follower">Knows whether he can mean what lies below his finger.</param>
internal sealed class HeldPrice(UpgradeRow row, ArrowFollower follower) : View
{
    /// <summary>Who has so many times a price hardly feels it.</summary>
    private const double SmallChange = 100;

    /// <summary>What brings nothing yet stays as calm as it begins.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Calm = new()
    {
        StartFromSecond = 0.35, DelayMinSec = 0.25, DelayMaxSec = 0.25, ClicksWhenLetGo = false,
    };

    /// <summary>What brings coins sells ever faster.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Eager = Calm with { DelayMaxSec = 0.065, SpeedUpDurationSec = 2.5 };

    /// <summary>
    /// Nobody wants to think about the levels of which he could buy dozens, and after a night there are a thousand of them.
    /// </summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Quick = Eager with
    {
        DelayMinSec = 0.1, DelayMaxSec = 0.02, SpeedUpDurationSec = 1.5,
    };

    /// <summary>Has bought here and is still down. A tap, which buys only when it ends, has let go by then.</summary>
    private Pointer? buyer;

    /// <summary>Whether he holds it for its coins, and not for a mission or the next tier.</summary>
    private bool isForCoins;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    private bool IsTooDear => row.Offer?.UpgradeCost > Player.Coins;

    private bool IsHardlyFelt => row.Offer?.UpgradeCost * SmallChange <= Player.Coins;

    private bool IsInVain => isForCoins ? !row.Button.BringsCoins : !IsHardlyFelt && row.Button.Reason is not { IsGoal: true };

    protected override void Wake()
    {
        Pointer? holder = null;
        row.Sold.Add(() => buyer = holder);
        row.Button.Control.OnPointerDown.Add(finger =>
        {
            holder = finger;
            Begin(finger);
        });
        row.Button.Control.OnPointerUp.Add(_ => buyer = holder = null);
        Follow(Advice.Changed, SetPace);
        Follow(Income.Update, _ =>
        {
            SetPace();
            StopInVain();
        });
        SetPace();
    }

    private void SetPace() => row.Button.Control.HoldRepetitiveConfigs =
        IsHardlyFelt ? Quick : row.Button.IsHelpful ? Eager : Calm;

    /// <summary>What he can't pay says so at once.</summary>
    private void Begin(Pointer finger)
    {
        isForCoins = row.Button.BringsCoins;

        if (IsTooDear)
        {
            row.ShowLack();
        }

        if (IsTooDear || !follower.IsMeant(row, finger))
        {
            finger.ForgoClick();
        }
    }

    private void StopInVain()
    {
        if (buyer == null)
        {
            return;
        }

        if (IsTooDear)
        {
            buyer.LetGo();
            row.ShowLack();
        }
        else if (IsInVain)
        {
            buyer.LetGo();
            row.Button.EndHold();
            SoundManager.Instance?.PlaySound(Sounds.Notice);
        }
    }
}
