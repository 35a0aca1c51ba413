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
/// Goes near to each vehicle that grows, since it is small from afar, and goes straight on from one to the next. Other things are seen from near
/// once while he buys on, if a window or a counter hides them. All that waits until the player has lifted his finger and a vehicle is in the
/// open; whoever holds the price of one drives along with it.
/// </summary>
internal sealed class PurchaseSight : StartedView, IUpdate
{
    private const double SecondsToGo = 0.3;
    private const double SecondsToLook = 1.3;
    private const double SecondsBack = 0.5;

    /// <summary>Whoever taps one price after the other would only get dizzy if the view went on sooner.</summary>
    private const double SecondsBetweenVehicles = 1;

    /// <summary>A vehicle that drives behind something by then is gone before anybody has found it.</summary>
    private const double SecondsToNotice = 0.6;

    /// <summary>Whoever buys again within this time buys on.</summary>
    private const double SecondsOfRun = 4;

    private const float NearestView = 28;

    /// <summary>How much of the canvas around its middle is to be free.</summary>
    private static readonly Vector2 Room = new(100, 80);

    private IImproved? thing;
    private IImproved? latest;
    private Action? greet;
    private double greetTime = double.PositiveInfinity;
    private double lookTime = double.NegativeInfinity;
    private double endOfLook;
    private double endOfRun;
    private bool hasLooked;
    private bool isGrowing;
    private bool isMissed;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public HandleCloseWindowSignal HandleCloseWindowSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Whether he neither buys on nor has yet to see something new.</summary>
    private static bool IsPlayerFree =>
        Host.Current.Input.Touches.Count == 0 && Host.Current.Scene.First<ArrivalSight>() is not { IsGreeting: true };

    /// <summary>Upon a window stands what the purchase brings.</summary>
    private Area SeenSite => WindowService.IsSiteAboveWindow && Host.Current.Scene.First<IncomeSum>() is { } sum
        ? sum.FreeSite
        : WindowService.SeenSite;

    /// <param name="better">What has become better.</param>
    /// <param name="unit">What the player has bought for it.</param>
    /// <param name="rejoice">Lets it rejoice once more when the view has come.</param>
    public void Watch(IImproved better, UnitModel unit, Action rejoice)
    {
        var buysOn = Now < endOfRun;
        var isSame = buysOn && better == latest;
        hasLooked &= buysOn;

        // What a whole fleet has learnt can be seen on all its vehicles.
        isGrowing = Fleet.WithSize(unit.Type) != null;
        (latest, endOfRun, isMissed) = (better, Now + SecondsOfRun, isGrowing);
        var isLeft = better.Closeness == Closeness.House || (hasLooked && !isGrowing);
        (thing, greet, greetTime) = (isLeft ? null : better, rejoice, double.PositiveInfinity);

        if (CameraPilot.I is not { } camera || TutorialService.IsRunning || (camera.IsFlying && Now >= endOfLook))
        {
            return;
        }

        if (isSame && isGrowing)
        {
            Look(camera, better);
        }
        else if (camera.IsFlying && !isGrowing && !IsSeenWell(better))
        {
            // From near something else he would not see it.
            (greetTime, endOfLook) = (Now + SecondsBack, 0);
            camera.Fly(Leg.Exactly(camera.Ahead, SecondsBack));
        }
    }

    public void Update()
    {
        if (Now >= greetTime)
        {
            greetTime = double.PositiveInfinity;
            greet?.Invoke();
        }

        if (thing is Component { IsRunning: true } && CameraPilot.I is { } camera && IsPlayerFree)
        {
            isMissed |= !IsSeenWell(thing);

            if (isGrowing && Now < lookTime + SecondsBetweenVehicles)
            {
                return;
            }

            if (!isMissed || (!isGrowing && camera is { IsFlying: true, IsStaying: false }) || TutorialService.IsRunning || Now >= endOfRun)
            {
                // A view that leaves something near would only turn round.
                hasLooked |= camera.IsFlying;
                thing = null;
            }
            else if (IsInTheOpen(thing, SecondsToGo) && IsInTheOpen(thing, SecondsToGo + SecondsToNotice))
            {
                Look(camera, thing);
                greetTime = Now + SecondsToGo;
            }
        }
    }

    protected override void InitHandler() => Follow(HandleCloseWindowSignal, window =>
    {
        if (window is TierWindowView)
        {
            thing = null;

            // The view goes back to where the player was.
            if (Now < endOfLook)
            {
                CameraPilot.I?.Land();
            }
        }
    });

    private void Look(CameraPilot camera, IImproved seen)
    {
        var (here, close) = (camera.Ahead, new CloseView(camera, WindowService, NearestView));
        (thing, hasLooked, lookTime, endOfLook) = (null, true, Now, Now + SecondsToGo + SecondsToLook + SecondsBack);
        camera.Fly(
            Leg.With(() => close.Of((seen.PlaceIn(0), seen.PlaceIn(0))), SecondsToGo, SecondsToLook), Leg.Exactly(here, SecondsBack));
    }

    private bool IsSeenWell(IImproved better) => IsFree(better, 0) && IsFree(better, SecondsToNotice);

    /// <summary>Whether nothing will cover a thing. What stands still has its own plates above it.</summary>
    private bool IsFree(IImproved better, double seconds)
    {
        if (Camera.Main is not { } camera)
        {
            return true;
        }

        var box = Area.Around(Host.Current.Canvas.FromWorld(better.PlaceIn(seconds), camera), Room);
        return box.WayInto(SeenSite) == Vector2.Zero
            && (better is not VehiclesJoy || SignMap.FindAt(box, [SignRank.Plate, SignRank.Button]) == null)
            && IsInTheOpen(better, seconds);
    }

    /// <summary>Whether no house will stand before a vehicle, from wherever the player looks. None stands before other things.</summary>
    private static bool IsInTheOpen(IImproved better, double seconds) =>
        better is not VehiclesJoy
        || Camera.Main is not { } camera
        || Host.Current.Contacts.Cast(camera.RayThrough(camera.ToScreen(better.PlaceIn(seconds))))?.Collider.SceneObject
            is not (TappedBuilding or Smelter);
}
