using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Engine.Input;
using Shaftwell.Production;
using Shaftwell.Sound;

namespace Shaftwell.Upgrades;

/// <summary>
/// Leads the player on when what he buys brings no coins any more: the row shows where there are some. A held price stops
/// there. Who presses anew wants it all the same, but keeps what the better purchase costs, and half of his coins. The first
/// level of each press is always sold.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="sold">What it sells now, if anything.</param>
internal sealed class EndOfCoins(UpgradeRow row, Func<UnitModel?> sold) : View
{
    /// <summary>Whether he has bought nothing else since he bought this.</summary>
    private bool isLatest;

    /// <summary>Holds the price. A tap, which buys only when it ends, has let go by then.</summary>
    private Pointer? holder;

    private bool hasHolderBought;
    private bool wantsCoins;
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
        row.Button.Control.OnPointerUp.Add(_ => holder = null);
        Follow(Income.Update, _ =>
        {
            Refresh();
            GoOnOrStop();
        });
        Follow(Advice.Changed, Refresh);
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => isLatest = false);
    }

    private void BeginHold(Pointer pointer) =>
        (holder, hasHolderBought, wantsCoins, coinsBefore) = (pointer, false, row.BringsCoins, Player.Coins);

    private void Refresh()
    {
        if (isLatest && !IsWorthIt && Advice.Best is { } best && !IsShownBeside(best))
        {
            row.Better.Show(FindPicture(best), TipText.Of(best, Tiers));
        }
        else
        {
            row.Better.Active = false;
        }
    }

    /// <summary>What is sold out needs no word about another row of its list: that bears the arrow itself.</summary>
    private bool IsShownBeside(Tip best) => row.State == RowState.Complete && best.Building.Group == Tiers.CurrentUpgradeGroup;

    private void GoOnOrStop()
    {
        if (holder == null || !hasHolderBought || sold() is not { } next)
        {
            return;
        }

        if (!IsWorthIt && Advice.Best is { } best && (wantsCoins || Player.Coins - next.UpgradeCost < ToKeep(best)))
        {
            holder.LetGo();
            row.Better.Call();
            SoundManager.Instance?.PlaySound(Sounds.Notice);
        }
        else if (Player.Coins < next.UpgradeCost)
        {
            holder.LetGo();
            row.ShowLack();
        }

        wantsCoins |= row.BringsCoins;
    }

    private double ToKeep(Tip best) =>
        Math.Max(coinsBefore / 2, best.Unit?.UpgradeCost ?? Tiers.GetNextTierPrice(best.Building.Group));

    /// <summary>The building that has some, or the upgrade itself if it is in the same list.</summary>
    private Sprite? FindPicture(Tip best) => best.Unit is { } unit && unit.Group == sold()?.Group
        ? UpgradeIcons.Of(unit)
        : BuildingLook.Of(best.Building.Group).Icon;
}
