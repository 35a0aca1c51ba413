using Contexts.Injection;
using Contexts.Views;
using Engine.Input;
using Shaftwell.Production;
using Shaftwell.Sound;

namespace Shaftwell.Upgrades;

/// <summary>
/// Leads the player on when what he buys brings no coins, or none any more: the row says so and shows where there are some. Who
/// holds a price for its coins buys on there. Any other held price stops, after its first level at the earliest. Who has read that
/// and presses anew wants it all the same: then it sells on, but he keeps what the better purchase costs, and half of his coins.
/// What he hardly feels is sold without all that.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="sold">What it sells now, if anything.</param>
/// <param name="follower">Takes his finger along.</param>
internal sealed class EndOfCoins(UpgradeRow row, Func<UnitModel?> sold, ArrowFollower follower) : View
{
    /// <summary>Whether he has bought nothing else since he bought this.</summary>
    private bool isLatest;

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

    /// <summary>Whether there is nothing better to buy.</summary>
    private bool IsWorthIt => row.BringsCoins || row.IsAdvised;

    protected override void Wake()
    {
        row.Sold.Add(() => isLatest = hasHolderBought = true);
        row.Button.Control.OnPointerDown.Add(BeginHold);
        row.Button.Control.OnPointerUp.Add(EndHold);
        Follow(Income.Update, _ =>
        {
            Refresh();
            GoOnOrStop();
        });
        Follow(Advice.Changed, Refresh);
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => isLatest = false);
    }

    private void BeginHold(Pointer pointer)
    {
        (holder, hasHolderBought, coinsBefore) = (pointer, false, Player.Coins);
        (isMeant, isForCoins, followsArrow) = (row.IsInVain, IsWorthIt, row.IsAdvised);
    }

    /// <summary>What is sold out goes away below the finger.</summary>
    private void EndHold(Pointer pointer)
    {
        if (holder != null && pointer.IsDown && isForCoins && row.State == RowState.Complete)
        {
            follower.Lead(pointer);
        }

        holder = null;
    }

    /// <summary>What helps more in the same list bears the arrow itself.</summary>
    private void Refresh()
    {
        var best = Advice.Best?.Building;
        row.IsInVain = isLatest && !IsWorthIt && best != null;

        if (row.IsInVain && best!.Group != Tiers.CurrentUpgradeGroup)
        {
            var isNear = best.Line == Building.Of(Tiers.CurrentUpgradeGroup).Line;
            row.Better.Show(best.Look.Icon, isNear ? best.Look.TabText : best.Look.Title);
        }
        else
        {
            row.Better.Active = false;
        }
    }

    private void GoOnOrStop()
    {
        if (holder == null || !hasHolderBought || sold() is not { } next)
        {
            return;
        }

        if (!row.IsSmallChange && Advice.Best is { } best && (HasArrowLeft(next) || (!IsWorthIt && !MayBuyInVain(next, best))))
        {
            LetGo(otherwise: () =>
            {
                row.EndHold();
                SoundManager.Instance?.PlaySound(Sounds.Notice);
            });
        }
        else if (Player.Coins < next.UpgradeCost)
        {
            LetGo(otherwise: row.ShowLack);
        }

        isMeant &= !row.BringsCoins;
    }

    private bool HasArrowLeft(UnitModel next) => followsArrow && follower.HasAim && Advice.IsFarBetterThan(next);

    private bool MayBuyInVain(UnitModel next, Tip best) => isMeant && Player.Coins - next.UpgradeCost >= ToKeep(best);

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

    private double ToKeep(Tip best) =>
        Math.Max(coinsBefore / 2, best.Unit?.UpgradeCost ?? Tiers.GetNextTierPrice(best.Building.Group));
}
