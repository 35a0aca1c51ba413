using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Engine.Time;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Upgrades;

/// <summary>
/// When a price shines no more after what the player has just bought, it gives way to a button that leads to the best purchase. So
/// whoever taps on in one place earns more with each tap. What was pale before he bought it stays for sale, and who waits can go on
/// buying here.
/// </summary>
/// <param name="row">The row. It says first what it brings.</param>
/// <param name="follower">Takes him there.</param>
internal sealed class WayOn(UpgradeRow row, ArrowFollower follower) : View
{
    /// <summary>Whoever taps on has done so by then.</summary>
    private const double SecondsToFollow = 4;

    /// <summary>Whether his latest purchase was here, and helped him.</summary>
    private bool hasHelped;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel Income { get; set; } = null!;

    [Inject]
    public ITutorialService Tutorials { get; set; } = null!;

    protected override void Wake()
    {
        // Each purchase is told before its row has answered, and what it brings then is told at the end of the frame.
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => hasHelped = false);
        row.Sold.Add(() => hasHelped = row.Button.IsHelpful || row.State == RowState.Complete);
        Follow(Income.Update, _ => Refresh());
        Follow(Advice.Changed, Refresh);
        Follow(Tutorials.OnTutorialBeginEvent, _ => Refresh());
        row.Better.Control.OnPointerDown.Add(finger =>
        {
            if (follower.IsSettled && Advice.Best is { } best)
            {
                // As long as it leads to another row of this list, it stays: taps below a finger that stays there cost nothing.
                hasHelped = best.Building.Group == Tiers.CurrentUpgradeGroup;
                Refresh();
                follower.Show(best, finger);
            }
        });
    }

    private void Refresh()
    {
        // A finger that is still on the price buys on there.
        var isOver = hasHelped && !row.Button.IsHelpful && row.Button.Control.State != ControlState.Pressed;
        var best = isOver && !Tutorials.IsRunning ? Advice.Best : null;

        if (best != null)
        {
            row.Better.Show(best, Tiers);
        }

        if (row.LeadsOn != (best != null))
        {
            row.LeadsOn = best != null;
            follower.Present(best != null ? row.Better : row.Button);
            StopRoutines();

            if (best != null)
            {
                StartRoutine(GiveBackPrice());
            }
        }
    }

    private IEnumerator<Wait> GiveBackPrice()
    {
        yield return Wait.Seconds(SecondsToFollow);
        hasHelped = false;
        Refresh();
    }
}
