using Shaftwell.Cameras;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>Shows the player the mine that he has just bought, and its refinery, before the view goes back to where he was.</summary>
/// <param name="mine">The mine, which opens meanwhile.</param>
internal sealed class MineTour(BuildingModel mine) : View
{
    private const float SpeedToMine = 30;
    private const float SpeedToFactory = 15;

    /// <summary>Seconds in which there is nothing new to see: a long way is flown faster.</summary>
    private const float LongestFlight = 2;

    /// <summary>Seconds that the camera stays at the mine while that is opened, and then at its refinery, or until the first train leaves.</summary>
    private const double TimeAtMine = 3;

    private const double TimeAtFactory = 1.6;

    private const float ZoomSpeed = 5;

    /// <summary>How much more height an upright screen needs to show as much from side to side.</summary>
    private const float UprightShare = 1.5f;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public Premiere Premiere { get; set; } = null!;

    protected override void Wake()
    {
        if (CameraMovementByFingerInsideBounds.I is { } camera)
        {
            Premiere.Begin(this);
            CameraLoan.I?.Borrow(this);
            camera.MoveTo(mine.CameraPosOverMine, SpeedToMine, LongestFlight);

            var size = SiteLine.Of(mine.Mine).SizeOverMine * (WideScreen.HasSides ? 1 : UprightShare);

            if (camera.CameraMobilePinchZoom is { } zoom && zoom.Target > size)
            {
                zoom.ZoomTo(size, ZoomSpeed);
            }

            StartRoutine(LookOn(camera));
        }
    }

    private IEnumerator<Wait> LookOn(CameraMovementByFingerInsideBounds camera)
    {
        var hasFactory = mine.CameraPosOverFactory != Vector3.Zero;
        yield return Premiere.ShowUntil(() => !camera.IsGliding);
        var overMine = CameraPilot.I?.Here;
        yield return Premiere.Show(hasFactory ? TimeAtMine : TimeAtMine + TimeAtFactory);

        // Whoever has gone elsewhere or come nearer, or is about to, wants to stay there; behind a window he would miss it.
        if (hasFactory
            && !Premiere.IsSeen
            && camera is { IsMovingNow: false, IsGliding: false }
            && CameraPilot.I?.Here == overMine
            && WindowService.GetOpenWindowsCount(WindowLayers.All) == 0)
        {
            camera.MoveTo(mine.CameraPosOverFactory, SpeedToFactory, LongestFlight);
            yield return Premiere.ShowUntil(() => !camera.IsGliding);
            yield return Premiere.Show(TimeAtFactory);
        }

        camera.Halt();
        CameraLoan.I?.Return(this);
        Premiere.End(this);
        Destroy();
    }
}
