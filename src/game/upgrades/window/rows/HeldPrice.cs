using Contexts.Injection;
using Contexts.Views;
using Engine.Input;
using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// How a price sells while a finger holds it: so calmly at first that the player can stop at any level, and then the faster the
/// more it helps him. Who holds it for its coins buys on where the arrow is when they end. Any other held price stops, after its
/// first level at the earliest. Who has read that it brings nothing and presses anew wants it all the same: then it sells on, but
/// he keeps what the better purchase costs, and half of his coins. What he hardly feels is sold without all that.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="sold">What it sells now, if anything.</param>
/// <param name="follower">Takes his finger along to the arrow.</param>
internal sealed class HeldPrice(UpgradeRow row, Func<UnitModel?> sold, ArrowFollower follower) : View
{
    /// <summary>Who has so many times a price hardly feels it.</summary>
    private const double SmallChange = 100;

    /// <summary>What brings nothing yet stays as calm as it begins.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Calm = new()
    {
        StartFromSecond = 0.35, DelayMinSec = 0.25, DelayMaxSec = 0.25, ClicksWhenLetGo = false,
    };

    /// <summary>What brings coins sells ever faster.</summary>
    private static readonly SWUIButtonHoldRepetitiveConfigs Eager = Calm with { DelayMaxSec = 0.065 };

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
    private bool isMeant;
    private bool isForCoins;

    /// <summary>Whether he relies on the arrow. A price of his own choice stays his as long as it brings coins.</summary>
    private bool followsArrow;

    private double coinsBefore;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    private bool IsHardlyFelt => sold() is { } next && IsSmallChange(next.UpgradeCost, Player.Coins);

    public static bool IsSmallChange(double price, double coins) => price * SmallChange <= coins;

    protected override void Wake()
    {
        row.Sold.Add(() => hasHolderBought = true);
        row.Button.Control.OnPointerDown.Add(Begin);
        row.Button.Control.OnPointerUp.Add(End);
        Follow(Advice.Changed, SetPace);
        Follow(Income.Update, _ =>
        {
            SetPace();
            GoOnOrStop();
        });
        SetPace();
    }

    private void SetPace() =>
        row.Button.Control.HoldRepetitiveConfigs = IsHardlyFelt ? Quick : row.Button.IsHelpful ? Eager : Calm;

    private void Begin(Pointer pointer)
    {
        (holder, hasHolderBought, coinsBefore) = (pointer, false, Player.Coins);
        (isMeant, isForCoins, followsArrow) = (row.Button.IsInVain, row.Button.IsHelpful, row.IsAdvised);
    }

    /// <summary>What is sold out goes away below the finger.</summary>
    private void End(Pointer pointer)
    {
        if (holder != null && pointer.IsDown && isForCoins && row.State == RowState.Complete)
        {
            follower.Lead(pointer);
        }

        holder = null;
    }

    private void GoOnOrStop()
    {
        if (holder == null || !hasHolderBought || sold() is not { } next)
        {
            return;
        }

        if (!IsHardlyFelt && Advice.Best is { } best && (HasArrowLeft(next) || (!row.Button.IsHelpful && !MayBuyInVain(next, best))))
        {
            LetGo(otherwise: () =>
            {
                row.Button.EndHold();
                SoundManager.Instance?.PlaySound(Sounds.Notice);
            });
        }
        else if (Player.Coins < next.UpgradeCost)
        {
            LetGo(otherwise: row.ShowLack);
        }

        isMeant &= !row.Button.BringsCoins;
    }

    private bool HasArrowLeft(UnitModel next) => followsArrow && follower.HasAim && Advice.IsFarBetterThan(next);

    private bool MayBuyInVain(UnitModel next, Tip best) => isMeant && Player.Coins - next.UpgradeCost >= ToKeep(best);

    private double ToKeep(Tip best) =>
        Math.Max(coinsBefore / 2, best.Unit?.UpgradeCost ?? Tiers.GetNextTierPrice(best.Building.Group));

    private void LetGo(Action otherwise)
    {
        var finger = holder!;
        holder = null;
        finger.LetGo();

        if (!isForCoins || !follower.Lead(finger))
        {
            otherwise();
        }
    }
}
