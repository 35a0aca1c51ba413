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

    /// <summary>Seconds that the camera stays at the mine while that is opened, and then at its refinery.</summary>
    private const double TimeAtMine = 3;

    private const double TimeAtFactory = 1.6;

    private const float ZoomSpeed = 5;

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public Premiere Premiere { get; set; } = null!;

    protected override void Wake()
    {
        if (CameraMovementByFingerInsideBounds.I is { } camera)
        {
            Premiere.Begin(this);
            CameraLoan.I?.Borrow(this);
            Fly(camera, mine.CameraPosOverMine, SpeedToMine);

            // From afar a mine is small on a wide screen.
            if (WideScreen.HasSides && camera.CameraMobilePinchZoom is { Target: > Premiere.SizeOfMine } zoom)
            {
                zoom.ZoomTo(Premiere.SizeOfMine, ZoomSpeed);
            }

            StartRoutine(LookOn(camera));
        }
    }

    private static void Fly(CameraMovementByFingerInsideBounds camera, Vector3 end, float speed)
    {
        var way = Vector3.Distance(camera.CameraRoot.WorldPosition, end);
        camera.MoveTo(end, MathF.Max(speed, way / LongestFlight));
    }

    private IEnumerator<Wait> LookOn(CameraMovementByFingerInsideBounds camera)
    {
        yield return Premiere.ShowUntil(() => !camera.IsGliding);
        var overMine = CameraPilot.I?.Here;
        yield return Premiere.Show(TimeAtMine);

        // Whoever has gone elsewhere or come nearer, or is about to, wants to stay there; behind a window he would miss it.
        if (mine.CameraPosOverFactory != Vector3.Zero
            && !Premiere.IsSeen
            && camera is { IsMovingNow: false, IsGliding: false }
            && CameraPilot.I?.Here == overMine
            && WindowService.GetOpenWindowsCount(WindowLayers.All) == 0)
        {
            Fly(camera, mine.CameraPosOverFactory, SpeedToFactory);
            yield return Premiere.ShowUntil(() => !camera.IsGliding);
            yield return Premiere.Show(TimeAtFactory);
        }

        camera.Halt();
        CameraLoan.I?.Return(this);
        Premiere.End(this);
        Destroy();
    }
}
