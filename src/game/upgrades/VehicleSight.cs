using System.Numerics;
using Contexts.Injection;
using Engine;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Scene;
using Shaftwell.Site;
using Shaftwell.Ui;
using Shaftwell.Vehicles;

namespace Shaftwell.Upgrades;

/// <summary>
/// Goes near to a vehicle that the player has made better, if he would not see it well: a window, a counter or a house may hide it. That
/// happens once while he buys on, and waits until he has lifted his finger.
/// </summary>
internal sealed class VehicleSight : StartedView, IUpdate
{
    private const double SecondsToGo = 0.3;
    private const double SecondsToLook = 1.3;
    private const double SecondsBack = 0.5;

    /// <summary>A vehicle that drives behind something by then is gone before anybody has found it.</summary>
    private const double SecondsToNotice = 0.6;

    /// <summary>Whoever buys again within this time buys on.</summary>
    private const double SecondsOfRun = 4;

    private const float NearestView = 28;

    /// <summary>How much of the canvas around its middle is to be free.</summary>
    private static readonly Vector2 Room = new(100, 80);

    private VehiclesJoy? vehicle;
    private Action? greet;
    private double greetTime = double.PositiveInfinity;
    private double endOfLook;
    private double endOfRun;
    private bool hasLooked;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public HandleCloseWindowSignal HandleCloseWindowSignal { get; set; } = null!;

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Upon a window stands what the purchase brings.</summary>
    private Area SeenSite => WindowService.IsSiteAboveWindow && Host.Current.Scene.First<IncomeSum>() is { } sum
        ? sum.FreeSite
        : WindowService.SeenSite;

    /// <param name="better">What has become better.</param>
    /// <param name="rejoice">Lets it rejoice once more when the view has come.</param>
    public void Watch(IImproved better, Action rejoice)
    {
        hasLooked &= Now < endOfRun;
        endOfRun = Now + SecondsOfRun;
        (vehicle, greet, greetTime) = (hasLooked ? null : better as VehiclesJoy, rejoice, double.PositiveInfinity);
    }

    public void Update()
    {
        if (Now >= greetTime)
        {
            greetTime = double.PositiveInfinity;
            greet?.Invoke();
        }

        if (vehicle is { IsRunning: true } && CameraPilot.I is { IsFlying: false } camera && Host.Current.Input.Touches.Count == 0)
        {
            if (!TutorialService.IsRunning && !(IsSeenWell(vehicle.Middle) && IsSeenWell(vehicle.PlaceIn(SecondsToNotice))))
            {
                Look(camera, vehicle);
            }

            vehicle = null;
        }
    }

    protected override void InitHandler() => Follow(HandleCloseWindowSignal, window =>
    {
        if (window is TierWindowView)
        {
            vehicle = null;

            // The view goes back to where the player was.
            if (Now < endOfLook)
            {
                CameraPilot.I?.Land();
            }
        }
    });

    private void Look(CameraPilot camera, VehiclesJoy seen)
    {
        var (here, close) = (camera.Ahead, new CloseView(camera, WindowService, NearestView));
        (hasLooked, greetTime, endOfLook) = (true, Now + SecondsToGo, Now + SecondsToGo + SecondsToLook + SecondsBack);
        camera.Fly(
            Leg.With(() => close.Of((seen.Middle, seen.Middle)), SecondsToGo, SecondsToLook), Leg.Exactly(here, SecondsBack));
    }

    /// <summary>Whether nothing covers a vehicle there.</summary>
    private bool IsSeenWell(Vector3 spot)
    {
        if (Camera.Main is not { } camera)
        {
            return true;
        }

        var canvas = Host.Current.Canvas;
        var place = canvas.FromWorld(spot, camera);
        var box = Area.Around(place, Room);
        return box.WayInto(SeenSite) == Vector2.Zero
            && SignMap.FindAt(box, [SignRank.Plate, SignRank.Button]) == null
            && Host.Current.Contacts.Cast(camera.RayThrough(canvas.ToScreen(place)))?.Collider.SceneObject is not TappedBuilding;
    }
}
