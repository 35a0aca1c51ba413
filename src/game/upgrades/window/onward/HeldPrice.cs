using Contexts.Injection;
using Contexts.Views;
using Engine.Input;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// A finger that stays on a price buys what it has chosen, so calmly at first that the player can stop at any level, and then the
/// faster the more it helps him. When that has nothing more to give, it buys on elsewhere.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="follower">Takes the finger along to what comes next.</param>
internal sealed class HeldPrice(UpgradeRow row, ArrowFollower follower) : View
{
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

    /// <summary>Holds the price. A tap, which buys only when it ends, has let go by then.</summary>
    private Pointer? holder;

    private bool hasHolderBought;

    /// <summary>Whether he leaves to us what he buys. A price of his own choice stays his as long as it helps.</summary>
    private bool isLed;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    private bool IsTooDear => row.Offer is { } next && next.UpgradeCost > Player.Coins;

    private bool SellsOn => row.Offer is { } next
        && !IsTooDear
        && (IsHardlyFelt || (isLed ? follower.GoesOnWith(next) : row.Button.IsHelpful));

    private bool IsHardlyFelt => row.Offer is { } next && follower.IsSmallChange(next);

    protected override void Wake()
    {
        row.Sold.Add(() => hasHolderBought = true);
        row.Button.Control.OnPointerDown.Add(Begin);
        row.Button.Control.OnPointerUp.Add(End);
        Follow(Advice.Changed, SetPace);
        Follow(Income.Update, _ =>
        {
            SetPace();
            GoOnOrLeave();
        });
        SetPace();
    }

    private void SetPace() =>
        row.Button.Control.HoldRepetitiveConfigs = IsHardlyFelt ? Quick : row.Button.IsHelpful ? Eager : Calm;

    /// <summary>What he can't pay says so at once. What he has not seen yet isn't what he has tapped.</summary>
    private void Begin(Pointer pointer)
    {
        (holder, hasHolderBought, isLed) = (pointer, false, row.IsAdvised || follower.Next?.Unit == row.Offer);

        if (IsTooDear)
        {
            row.ShowLack();
        }

        if (IsTooDear || !follower.IsSettled)
        {
            pointer.ForgoClick();
        }
    }

    /// <summary>What is sold out goes away below the finger.</summary>
    private void End(Pointer pointer)
    {
        if (holder != null && pointer.IsDown && row.State == RowState.Complete)
        {
            follower.Lead(pointer, row);
        }

        holder = null;
    }

    private void GoOnOrLeave()
    {
        if (holder is not { } finger || !hasHolderBought || SellsOn)
        {
            return;
        }

        holder = null;
        finger.LetGo();
        follower.Lead(finger, row);
    }
}
