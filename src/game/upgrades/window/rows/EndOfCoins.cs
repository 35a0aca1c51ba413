using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Engine.Input;
using Shaftwell.Production;
using Shaftwell.Sound;

namespace Shaftwell.Upgrades;

/// <summary>
/// Leads the player on when what he buys brings no coins any more: a held price is let go, and the row shows where there are
/// some.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="sold">What it sells now, if anything.</param>
internal sealed class EndOfCoins(UpgradeRow row, Func<UnitModel?> sold) : View
{
    /// <summary>Whether he has bought nothing else since he bought this.</summary>
    private bool isLatest;

    /// <summary>Holds the price for the sake of the coins that it brings.</summary>
    private Pointer? holder;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    protected override void Wake()
    {
        row.Sold.Add(() => isLatest = true);
        row.Button.Control.OnPointerDown.Add(BeginHold);
        row.Button.Control.OnPointerUp.Add(_ => holder = null);
        Follow(Income.Update, _ => Refresh());
        Follow(Advice.Changed, Refresh);
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => isLatest = false);
    }

    private void Refresh()
    {
        if (isLatest && row is { BringsCoins: false, IsAdvised: false } && Advice.Best is { } best)
        {
            row.Better.Show(FindPicture(best), TipText.Of(best, Tiers));
        }
        else
        {
            row.Better.Active = false;
        }

        // Of what is sold out nothing more can be bought anyway.
        if (!row.BringsCoins && sold() != null)
        {
            EndHold();
        }
    }

    private void BeginHold(Pointer pointer)
    {
        if (row.BringsCoins)
        {
            (holder, isLatest) = (pointer, false);
        }
    }

    /// <summary>
    /// Otherwise a held price would spend on nothing what he has for something better. Who presses anew wants it. A tap, which
    /// buys only when it ends, is left alone.
    /// </summary>
    private void EndHold()
    {
        if (holder != null && isLatest)
        {
            holder.LetGo();
            SoundManager.Instance?.PlaySound(Sounds.Back);
        }
    }

    /// <summary>The building that has some, or the upgrade itself if it is in the same list.</summary>
    private Sprite? FindPicture(Tip best) => best.Unit is { } unit && unit.Group == sold()?.Group
        ? UpgradeIcons.Of(unit)
        : BuildingLook.Of(best.Building.Group).Icon;
}
