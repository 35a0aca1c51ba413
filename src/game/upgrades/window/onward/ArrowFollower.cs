using System.Numerics;
using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Canvas;
using Engine.Input;
using Engine.Motion;
using Engine.Time;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Sound;

namespace Shaftwell.Upgrades;

/// <summary>
/// Brings the next purchase to the player's finger, which stays where it is: the window turns to that building, and the price
/// comes to lie below the finger.
/// </summary>
/// <param name="window">Sells there.</param>
/// <param name="list">Its rows.</param>
internal sealed class ArrowFollower(TierWindowView window, UpgradeList list) : View
{
    /// <summary>In which he sees what the last purchase has brought.</summary>
    private const double SecondsToSee = 0.3;

    /// <summary>In which he sees also what a whole run has brought, before the view leaves the building.</summary>
    private const double SecondsToLeave = 0.6;

    private const double SpringSeconds = 0.25;

    /// <summary>Who has so many times a price hardly feels it.</summary>
    private const double SmallChange = 100;

    private readonly MissionSavings savings = new();
    private Animation? spring;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public ITutorialService Tutorials { get; set; } = null!;

    /// <summary>Whether he has had the time to see what lies below his finger now.</summary>
    public bool IsSettled => spring is null or { IsOver: true };

    /// <summary>What a finger that stays down buys next, as long as something brings coins or is small change.</summary>
    public Tip? Next => !IsFree ? null
        : Advice.FindNext() ?? (Advice.Best is { Unit: { } unit } best && IsSmallChange(unit) ? best : null);

    private bool IsFree => !window.IsLeaving && !Tutorials.IsRunning;

    /// <summary>Whether a finger that is led on stays with a purchase.</summary>
    public bool GoesOnWith(UnitModel unit) => Next?.Unit == unit && !savings.AreTouchedBy(unit);

    /// <summary>Whether he hardly feels the price.</summary>
    public bool IsSmallChange(UnitModel unit) => unit.UpgradeCost * SmallChange <= Player.Coins;

    /// <summary>Takes a finger along that is still down on a row, but holds nothing any more.</summary>
    public void Lead(Pointer finger, UpgradeRow row) => StartRoutine(Follow(finger, row));

    /// <summary>Brings a price to a finger. If that stays down, it buys there as soon as he has the coins.</summary>
    public void Turn(Pointer finger, Tip aim)
    {
        window.Show(aim.Building);
        SoundManager.Instance?.PlaySound(Sounds.Click);

        if (list.Find(aim.Unit) is { } row)
        {
            list.LayBelow(Host.Current.Canvas.FromScreen(finger.Position).Y, row);
            Present(row);
            StartRoutine(PassOn(finger, row));
        }
    }

    /// <summary>Lets something new spring up below his finger.</summary>
    public void Present(Element news) =>
        spring = news.AnimateScale(1).From(new Vector3(0.9f)).Over(SpringSeconds).With(Ease.OutBack);

    protected override void Wake() => SceneObject.Add(savings);

    private IEnumerator<Wait> Follow(Pointer finger, UpgradeRow row)
    {
        yield return Pause(SecondsToSee);
        var next = Next;

        if (next != null && !window.Shows(next.Building))
        {
            yield return Pause(SecondsToLeave);
        }

        if (!finger.IsDown)
        {
            yield break;
        }

        if (next?.Unit is { } unit && IsFree && !savings.StopBefore(unit))
        {
            Turn(finger, next);
        }
        else
        {
            row.Button.EndHold();
            SoundManager.Instance?.PlaySound(Sounds.Notice);
        }

        Wait Pause(double seconds)
        {
            var end = Host.Current.Clock.Time + seconds;
            return Wait.Until(() => !finger.IsDown || Host.Current.Clock.Time >= end);
        }
    }

    private IEnumerator<Wait> PassOn(Pointer finger, UpgradeRow row)
    {
        if (row.Offer?.CanBuy() == false)
        {
            row.ShowLack();
        }

        // It begins with the first frame that shows the row.
        yield return Wait.Until(() => !finger.IsDown || ((spring!.Time > 0 || IsSettled) && row.Offer?.CanBuy() != false));

        // He may have moved away from the prices, or another window lies before this one.
        if (finger.IsDown && IsFree && row.Button.IsAtOrAbove(Host.Current.Pointers.Find(finger.Position)))
        {
            finger.PassTo(row.Button);
        }
    }
}
