using Engine.Picture;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Site;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Upgrades;

/// <summary>
/// Goes near to each vehicle that grows, since it is small from afar, and to other things that a window or a counter hides. It stays there for as
/// long as the player buys on for the same thing, and goes straight on to the next.
/// </summary>
internal sealed class PurchaseSight : StartedView
{
    private const double SecondsToGo = 0.3;
    private const double SecondsBack = 0.5;

    /// <summary>Whoever taps calmly would see it go to and fro if it went sooner.</summary>
    private const double SecondsToLook = 2;

    /// <summary>The guide takes the view from there when she goes on.</summary>
    private const double SecondsInLesson = 5;

    /// <summary>Whoever taps one price after the other would only get dizzy if the view went on sooner.</summary>
    private const double SecondsBetweenThings = 1;

    /// <summary>A vehicle that drives behind something by then is gone before anybody has found it.</summary>
    private const double SecondsToNotice = 0.6;

    /// <summary>By then he has forgotten what he bought.</summary>
    private const double Patience = 4;

    /// <summary>How much of the canvas around its middle is to be free.</summary>
    private static readonly Vector2 Room = new(100, 80);

    /// <summary>Waits until his latest purchase can be seen.</summary>
    private Routine? way;

    /// <summary>What the view has gone to, and from when until when.</summary>
    private (IImproved? Thing, double Start, double End) visit;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public HandleOpenWindowSignal HandleOpenWindowSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Upon a window stands what the purchase brings.</summary>
    private Area SeenSite =>
        WindowService.IsSiteAboveWindow ? new IncomeSumPlace(WindowService).FreeSite : WindowService.SeenSite;

    /// <param name="better">What has become better.</param>
    /// <param name="unit">What the player has bought for it.</param>
    /// <param name="rejoice">Lets it rejoice once more when the view has come.</param>
    public void Watch(IImproved better, UnitModel unit, Action rejoice)
    {
        way?.Stop();

        if (CameraPilot.I is not { } camera || better.Closeness == Closeness.House)
        {
            return;
        }

        if (better == visit.Thing && Now < visit.End)
        {
            Look(camera, better);
        }
        else
        {
            way = StartRoutine(GoTo(camera, better, Fleet.WithSize(unit.Type) != null, rejoice));
        }
    }

    protected override void InitHandler() => Follow(HandleOpenWindowSignal, window =>
    {
        if (window is TierWindowView)
        {
            window.Leaving.Add(LookAway);
        }
    });

    /// <summary>Whoever closes the window goes back to where he was, and taps there at once.</summary>
    private void LookAway()
    {
        if (!TutorialService.IsRunning)
        {
            way?.Stop();

            if (Now < visit.End)
            {
                CameraPilot.I?.Land();
            }
        }
    }

    private IEnumerator<Wait> GoTo(CameraPilot camera, IImproved better, bool isGrowing, Action rejoice)
    {
        var end = Now + Patience;
        yield return Wait.Until(() => Now >= end || (IsFree() && IsInTheOpen(better)));

        if (Now >= end || (!isGrowing && IsSeen(better)))
        {
            yield break;
        }

        Look(camera, better);
        yield return Wait.Seconds(SecondsToGo);
        rejoice();

        if (TutorialService.IsRunning)
        {
            // The guide closes the window, and then there is more room for what he has bought.
            yield return Wait.Until(() => Now >= visit.End || !WindowService.IsWindowOpened(typeof(TierWindowView)));

            if (Now < visit.End)
            {
                Look(camera, better);
                yield return Wait.Seconds(SecondsToGo);
                rejoice();
            }
        }

        // Whether something is hidden is known only when the view has come to rest.
        bool IsFree() => Now >= visit.Start + SecondsBetweenThings
            && Host.Current.Scene.First<ArrivalSight>() is not { IsGreeting: true }
            && (isGrowing || !camera.IsFlying || camera.IsStaying);
    }

    private void Look(CameraPilot camera, IImproved thing)
    {
        var (here, close) = (camera.Ahead, new CloseView(camera, WindowService));
        var seconds = TutorialService.IsRunning ? SecondsInLesson : SecondsToLook;
        visit = (thing, Now, Now + SecondsToGo + seconds + SecondsBack);
        camera.Fly(
            Leg.With(() => close.Of((thing.PlaceIn(0), thing.PlaceIn(0))), SecondsToGo, seconds), Leg.Exactly(here, SecondsBack));
    }

    private bool IsSeen(IImproved thing) => Camera.Main is not { } camera
        || Area.Around(Host.Current.Canvas.FromWorld(thing.PlaceIn(0), camera), Room).WayInto(SeenSite) == Vector2.Zero;

    /// <summary>Whether no house will stand before a vehicle when the view has come. None stands before other things.</summary>
    private static bool IsInTheOpen(IImproved thing) => thing is not VehiclesJoy || Camera.Main is not { } camera
        || Array.TrueForAll([SecondsToGo, SecondsToGo + SecondsToNotice], seconds =>
            Host.Current.Contacts.Cast(camera.RayThrough(camera.ToScreen(thing.PlaceIn(seconds))))?.Collider.SceneObject
                is not (TappedBuilding or Smelter));
}
