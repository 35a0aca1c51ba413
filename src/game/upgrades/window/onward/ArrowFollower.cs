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
/// Leads the player's finger to the next purchase: the window turns to that building, and for a finger that stays down the list
/// glides until the price lies below it. No row ever leaves its place among the others.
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

    /// <summary>Shows a purchase to a finger that has gone down for that. If it stays, it is taken along from there.</summary>
    public void Show(Tip aim, Pointer finger)
    {
        if (TurnTo(aim) is { } row)
        {
            Lead(finger, row);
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

        if (next?.Unit is { } unit && IsFree && !savings.StopBefore(unit) && TurnTo(next) is { } price)
        {
            StartRoutine(PassOn(finger, price));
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

    private UpgradeRow? TurnTo(Tip aim)
    {
        window.Show(aim.Building);
        SoundManager.Instance?.PlaySound(Sounds.Click);
        var row = list.Find(aim.Unit);

        if (row != null)
        {
            list.LayOut();
            Present(row);
        }

        return row;
    }

    private IEnumerator<Wait> PassOn(Pointer finger, UpgradeRow row)
    {
        if (row.Offer?.CanBuy() == false)
        {
            row.ShowLack();
        }

        spring = list.Bring(row, finger);

        // He may have moved away from the prices, or another window may lie before this one.
        yield return Wait.Until(() => !finger.IsDown
            || (IsFree && row.Offer?.CanBuy() != false && row.Button.IsAtOrAbove(Host.Current.Pointers.Find(finger.Position))));

        if (finger.IsDown)
        {
            finger.PassTo(row.Button);
        }
    }
}
