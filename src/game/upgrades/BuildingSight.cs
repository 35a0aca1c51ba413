using Contexts.Injection;
using Engine;
using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Shows the building whose window is open, in what the window leaves free. Afterwards the view goes back to where the player
/// was, as soon as he has seen what he bought.
/// </summary>
/// <param name="buildings">Knows the buildings that can be improved.</param>
public sealed class BuildingSight(TiersView buildings) : StartedView
{
    private const float CameraSpeed = 150;
    private const float CameraZoom = 50;

    /// <summary>Beside a window there is room for a single building, and so it is seen from nearer.</summary>
    private const float ZoomBesideWindow = 40;

    private const float ZoomSpeed = 5;

    /// <summary>Beyond it there is nothing but water.</summary>
    private const float EndOfSea = 186;

    /// <summary>In which the site answers purchases: new vehicles need the longest.</summary>
    private const double SecondsOfJoy = 3.5;

    /// <summary>When he last bought something for the building, if he did.</summary>
    private double? boughtAt;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public ITutorialService TutorialService { get; set; } = null!;

    [Inject]
    public HandleOpenWindowSignal HandleOpenWindowSignal { get; set; } = null!;

    [Inject]
    public HandleCloseWindowSignal HandleCloseWindowSignal { get; set; } = null!;

    /// <summary>How long there is still something new to see when the window has gone. Beside it he has seen most already.</summary>
    private double JoyLeft => boughtAt switch
    {
        null => 0,
        { } time when WideScreen.HasSides => Math.Max(0, time + SecondsOfJoy - Host.Current.Clock.Time),
        _ => SecondsOfJoy,
    };

    private static float Zoom => WideScreen.HasSides ? ZoomBesideWindow : CameraZoom;

    protected override void InitHandler()
    {
        Follow(TiersModel.OnGroupUpdate, Show);
        Follow(TiersModel.OnTierLevelChange, _ => boughtAt = Host.Current.Clock.Time);
        Follow(TemporaryEventProvider.OnBuyUnitModelEvent, _ => boughtAt = Host.Current.Clock.Time);
        Follow(HandleOpenWindowSignal, window =>
        {
            // Whoever opens the same building once more may have come from elsewhere.
            if (window is TierWindowView)
            {
                boughtAt = null;
                Show();
            }
        });
        Follow(HandleCloseWindowSignal, window =>
        {
            if (window is TierWindowView)
            {
                CameraPilot.I?.Return(this, after: JoyLeft);
            }
        });
    }

    private void Show()
    {
        if (!TutorialService.IsRunning
            && buildings.BuildingsUpgradeButtons.Find(button => button.UpgradeGroup == TiersModel.CurrentUpgradeGroup)
                is { } button)
        {
            var spot = button.Building.SceneObject.WorldPosition + button.OffsetFromLocation;
            spot.X += WayBesideWindow(spot.X);
            CameraPilot.I?.Borrow(this);
            CameraMovementByFingerInsideBounds.I?.MoveTo(spot, CameraSpeed, true);
            CameraMobilePinchZoom.I?.ZoomTo(Zoom, ZoomSpeed);
        }
    }

    /// <summary>How far the camera looks past a building on a wide screen, so that it stands in the free part.</summary>
    private static float WayBesideWindow(float x)
    {
        var toEndOfSea = EndOfSea - x - (Zoom * Host.Current.Screen.Width / Host.Current.Screen.Height);
        return Math.Clamp(toEndOfSea, 0, SidePlace.ShiftOfSight * 2 * Zoom);
    }
}
