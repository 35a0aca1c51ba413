namespace Shaftwell.Cameras;

/// <summary>Keeps the end of a drag or a pinch from being taken for a tap.</summary>
public sealed class CameraState : Component, IUpdate
{
    private const int LockedFrames = 3;

    private int framesLeft;

    public static CameraState? I => Host.Current.Scene.FirstRunning<CameraState>();

    public required CameraMobilePinchZoom CameraMobilePinchZoom { get; init; }

    public required CameraMovementByFingerInsideBounds CameraMover { get; init; }

    /// <summary>Whether taps on the world do not count now.</summary>
    public bool WasMovingOrZoomingRecently => WasZoomedRecently || CameraMover.WasMovedRecently;

    private bool WasZoomedRecently => framesLeft > 0;

    public UpdateOrder Order => UpdateOrder.Camera;

    public void Update()
    {
        framesLeft = CameraMobilePinchZoom.ZoomChangedRecently ? LockedFrames : Math.Max(0, framesLeft - 1);
        CameraMobilePinchZoom.ZoomChangedRecently = false;
    }
}
