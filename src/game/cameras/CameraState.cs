namespace Shaftwell.Cameras;

/// <summary>Keeps the end of a drag or a pinch from being taken for a tap.</summary>
public sealed class CameraState : Component
{
    public static CameraState? I => Host.Current.Scene.FirstRunning<CameraState>();

    public required CameraMobilePinchZoom CameraMobilePinchZoom { get; init; }

    public required CameraMovementByFingerInsideBounds CameraMover { get; init; }

    /// <summary>Whether taps on the world do not count now.</summary>
    public bool WasMovingOrZoomingRecently => WasZoomedRecently || CameraMover.WasMovedRecently;

    private bool WasZoomedRecently => CameraMobilePinchZoom.ZoomChangedRecently;
}
