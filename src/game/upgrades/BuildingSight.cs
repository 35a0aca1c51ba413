using Shaftwell.Cameras;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Shows the building whose window is open, in what the window leaves free. While that closes, the view goes back to where the
/// player was: a site that moves later would slip away under his finger.
/// </summary>
/// <param name="buildings">Knows the buildings that can be improved.</param>
public sealed class BuildingSight(TiersView buildings) : StartedView
{
    private const double SecondsToGo = 0.4;

    /// <summary>From nearer one would not see where the building stands. Above a sheet there is less room for it than beside a panel.</summary>
    private static float SmallestZoom => WideScreen.HasSides ? 22 : 40;

    /// <summary>Half of it on each side of their middles.</summary>
    private const float RoomForHouses = 10;

    [Inject] public TiersModel TiersModel { get; set; } = null!;
    [Inject] public ITutorialService TutorialService { get; set; } = null!;
    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public HandleOpenWindowSignal HandleOpenWindowSignal { get; set; } = null!;
    [Inject] public HandleCloseWindowSignal HandleCloseWindowSignal { get; set; } = null!;

    /// <summary>Draws back from whatever the player has bought last, so that he sees all of it.</summary>
    public void Show()
    {
        if (!TutorialService.LeadsPlayer
            && CameraPilot.I is { } camera
            && buildings.BuildingsUpgradeButtons.Find(button => button.UpgradeGroup == TiersModel.CurrentUpgradeGroup) is { } button)
        {
            CameraLoan.I?.Borrow(this);

            // Whoever has come here from far away, by a mission or a tab, does not want to be taken back there.
            CameraLoan.I?.ReturnTo(button.Building.SceneObject.WorldPosition, button.Building.Top);
            camera.Fly(Leg.Exactly(See(button.Building, camera), SecondsToGo));
        }
    }

    protected override void InitHandler()
    {
        Follow(TiersModel.OnGroupUpdate, Show);
        Follow(Host.Current.Screen.Resized, ShowAgain);
        Follow(HandleOpenWindowSignal, window =>
        {
            // Whoever opens the same building once more may have come from elsewhere.
            if (window is TierWindowView tiers)
            {
                Show();
                tiers.Leaving.Add(LookAway);
            }
            else if (window.WindowLayer == WindowLayers.Window)
            {
                // It has come in place of the one that he was about to see.
                CameraLoan.I?.Return(this);
            }
        });
        Follow(HandleCloseWindowSignal, window =>
        {
            if (window is TierWindowView)
            {
                CameraLoan.I?.Return(this);
            }
        });
    }

    /// <summary>Whatever the view shows just now, who closes the window wants to go on, and taps there at once.</summary>
    private void LookAway()
    {
        if (!TutorialService.LeadsPlayer)
        {
            CameraPilot.I?.Land();
        }

        CameraLoan.I?.Return(this);
    }

    private void ShowAgain()
    {
        if (WindowService.TierWindow != null)
        {
            Show();
        }
    }

    /// <summary>
    /// What the camera has to see for a building to lie beside the window, with all that belongs to it: so the player has before his eyes what he is
    /// about to buy.
    /// </summary>
    private static Viewpoint See(UpgradedBuilding building, CameraPilot camera)
    {
        var part = FreeCanvas.BesideWindow;
        var grounds = BuildingGrounds.Of(building);
        var (width, height) = (grounds.Size.X + RoomForHouses, (grounds.Size.Z * camera.Slant) + RoomForHouses);
        var wanted = MathF.Max(width / part.Size.X, height / part.Size.Y) / camera.Zoom.UnitAt(1);
        var size = Math.Clamp(wanted, SmallestZoom, camera.Zoom.MaxZoom);
        var way = camera.WayPast(part.Centre, size);
        var seaBeside = MathF.Max(0, CameraPilot.EasternEdge - grounds.Middle.X - (size * camera.Mover.Camera.Aspect));
        return new Viewpoint(grounds.Middle + way with { X = MathF.Min(way.X, seaBeside) }, size);
    }
}
