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
/// Brings the best purchase to the player's finger, which stays where it is: the window turns to that building, and its best
/// price comes to lie below the finger.
/// </summary>
/// <param name="window">Sells there.</param>
/// <param name="list">Its rows.</param>
internal sealed class ArrowFollower(TierWindowView window, UpgradeList list) : View
{
    /// <summary>In which he sees what the last purchase has brought.</summary>
    private const double SecondsToSee = 0.3;

    private const double SpringSeconds = 0.25;

    /// <summary>Who has so many times a price hardly feels it.</summary>
    private const double SmallChange = 100;

    private Animation? spring;

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public IMiningPlayerModel Player { get; set; } = null!;

    [Inject]
    public ITutorialService Tutorials { get; set; } = null!;

    /// <summary>Whether he has had the time to see what lies below his finger now.</summary>
    public bool IsSettled => spring is null or { IsOver: true };

    /// <summary>Whether the arrow is at something that he can pay now, and that brings coins or is small change.</summary>
    public bool HasAim =>
        !window.IsLeaving
        && !Tutorials.IsRunning
        && Advice.Best is { Unit: { } unit } best
        && ((best.Gain > 0 && unit.CanBuy()) || IsSmallChange(unit));

    /// <summary>Whether he hardly feels the price.</summary>
    public bool IsSmallChange(UnitModel unit) => unit.UpgradeCost * SmallChange <= Player.Coins;

    /// <summary>
    /// Takes a finger along that is still down, but holds nothing any more. If he can't pay anything, it buys on with the next coins.
    /// </summary>
    /// <returns>Whether there is anything to buy for it now.</returns>
    public bool Lead(Pointer finger)
    {
        StartRoutine(Follow(finger));
        return HasAim;
    }

    /// <summary>Brings the best price to a finger. If that stays down, it buys there.</summary>
    public void Turn(Pointer finger)
    {
        window.ShowBest();
        SoundManager.Instance?.PlaySound(Sounds.Click);

        if (list.Best is { } best)
        {
            list.LayBelow(Host.Current.Canvas.FromScreen(finger.Position).Y, best);
            Present(best);
            StartRoutine(PassOn(finger, best));
        }
    }

    /// <summary>Lets something new spring up below his finger.</summary>
    public void Present(Element news) =>
        spring = news.AnimateScale(1).From(new Vector3(0.9f)).Over(SpringSeconds).With(Ease.OutBack);

    private IEnumerator<Wait> Follow(Pointer finger)
    {
        var turn = Host.Current.Clock.Time + SecondsToSee;
        yield return Wait.Until(() => !finger.IsDown || (Host.Current.Clock.Time >= turn && HasAim));

        if (finger.IsDown)
        {
            Turn(finger);
        }
    }

    private IEnumerator<Wait> PassOn(Pointer finger, UpgradeRow best)
    {
        // It begins with the first frame that shows the row.
        yield return Wait.Until(() => !finger.IsDown || spring!.Time > 0 || IsSettled);

        // He may have moved away from the prices, or another window lies before this one.
        if (finger.IsDown && HasAim && best.Button.IsAtOrAbove(Host.Current.Pointers.Find(finger.Position)))
        {
            finger.PassTo(best.Button);
        }
    }
}
