using Engine.Picture;

namespace Shaftwell.Cameras;

/// <summary>
/// The camera with all that moves it. The places that scripts name are those of its root, which hovers over what is seen
/// in the middle.
/// </summary>
public sealed class CameraRig : SceneObject
{
    /// <summary>The middle of the map's bounds.</summary>
    public static readonly Vector3 Middle = new(47, 0, -57);

    /// <summary>Degrees by which it looks down to the ground.</summary>
    public const float Tilt = 50;

    /// <summary>From what is seen in the middle up to the root.</summary>
    private static readonly Vector3 OverGround = new(0, 2, 0);

    public CameraRig()
        : base("Camera")
    {
        Camera = new Camera();
        var eye = new SceneObject("MainCamera") { Camera };
        eye.Rotation = Camera.LookingDown(Tilt);
        Camera.LookAt(-OverGround);
        Root = new SceneObject("CameraRoot") { eye }.At(Middle + OverGround);

        var zoom = new CameraMobilePinchZoom { Camera = Camera };
        var mover = new CameraMovementByFingerInsideBounds
        {
            Camera = Camera,
            CameraRoot = Root,
            CameraMobilePinchZoom = zoom,
        };
        var pilot = new CameraPilot { Mover = mover, Zoom = zoom };
        Add(Root);
        Add(new SceneObject("MapBounds")
        {
            zoom,
            mover,
            pilot,
            new CameraLoan { Pilot = pilot },
            new CameraState { CameraMobilePinchZoom = zoom, CameraMover = mover },
        }.At(OverGround));
    }

    public SceneObject Root { get; }

    public Camera Camera { get; }
}
