using System.Numerics;

namespace Shaftwell.Cameras;

/// <summary>What the player has seen of the site at some time, so that the view can go back there.</summary>
/// <param name="Place">Where the camera's root was.</param>
/// <param name="Zoom">Half the height of what was seen.</param>
public sealed record Viewpoint(Vector3 Place, float Zoom)
{
    /// <summary>Units that the view may have moved by itself, such as at the edge of the map.</summary>
    private const float Slack = 2;

    public static Viewpoint? Now =>
        CameraMovementByFingerInsideBounds.I is { } camera && CameraMobilePinchZoom.I is { } zoom
            ? new Viewpoint(camera.CameraRoot.WorldPosition, float.Lerp(zoom.MinZoom, zoom.MaxZoom, zoom.ZoomShare))
            : null;

    /// <summary>Whether the view is still there.</summary>
    public bool IsNear => Now is { } now && Vector3.Distance(now.Place, Place) < Slack;

    public void Return(float speed, float zoomSpeed)
    {
        CameraMovementByFingerInsideBounds.I?.MoveTo(Place, speed, worldPosition: false);
        CameraMobilePinchZoom.I?.ZoomTo(Zoom, zoomSpeed);
    }
}
