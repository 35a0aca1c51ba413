using Engine.Picture;

namespace Shaftwell.Cameras;

/// <summary>
/// The camera with all that moves it. The places that scripts name are those of its root; what is seen in the middle
/// lies at the root minus <see cref="Middle"/>, on the ground.
/// </summary>
public sealed class CameraRig : SceneObject
{
    /// <summary>The middle of the map's bounds. It stays where it is when the view moves.</summary>
    public static readonly Vector3 Middle = new(23.5f, 2, -28.5f);

    /// <summary>Degrees by which it looks down to the ground.</summary>
    public const float Tilt = 50;

    public CameraRig()
        : base("Camera")
    {
        Camera = new Camera();
        var eye = new SceneObject("MainCamera") { Camera };
        eye.Rotation = Camera.LookingDown(Tilt);
        Camera.LookAt(-Middle);
        Root = new SceneObject("CameraRoot") { eye }.At(Middle);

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
        }.At(Middle));
    }

    public SceneObject Root { get; }

    public Camera Camera { get; }
}
