using Engine.Input;
using Engine.Picture;
using Shaftwell.Core;

namespace Shaftwell.Cameras;

/// <summary>
/// Drags the land under one finger and flies to places, always inside the bounds of the map. Its object stands as high
/// as the camera's root over the ground.
/// </summary>
public sealed class CameraMovementByFingerInsideBounds : View, IUpdate
{
    /// <summary>How closely the view follows the finger.</summary>
    private const float LerpSpeed = 25;

    /// <summary>Units that a drag may move the view and still be a tap, at the ends of the zoom.</summary>
    private static readonly (float Closest, float Widest) LockSensitivityMeters = (2, 5);

    private Vector2 fingerStart;
    private Vector3 dragStart;
    private Vector3 grabbed;

    /// <summary>Where the player or a lesson wants to be. A wide view may have to stay away from it for a while.</summary>
    private Vector3 chosen;

    /// <summary>
    /// What was seen when it was chosen, from the middle of the bounds. That much may be seen again, or the land would jump
    /// when the view changes its size after a flight to the coast.
    /// </summary>
    private SeenGround chosenSight;

    /// <summary>The size of the view when it was last seen.</summary>
    private float lastSize;

    private Vector3 glideStart;
    private Vector3 glideEnd;
    private double glideStartTime;
    private float glideDuration;

    public static CameraMovementByFingerInsideBounds? I => Host.Current.Scene.FirstRunning<CameraMovementByFingerInsideBounds>();

    [Inject] public ITutorialService TutorialService { get; set; } = null!;

    /// <summary>The object that is moved; the camera hangs below it.</summary>
    public required SceneObject CameraRoot { get; init; }

    public required Camera Camera { get; init; }

    public required CameraMobilePinchZoom CameraMobilePinchZoom { get; init; }

    /// <summary>How far the bounds reach from their middle, along x and z.</summary>
    public Vector2 MapBoundsHalfSize { get; } = new(134, 125);

    /// <summary>A finger drags the land.</summary>
    public bool IsMovingNow { get; private set; }

    /// <summary>It is on a flight.</summary>
    public bool IsGliding { get; private set; }

    /// <summary>The last drag was a real one, and so the release of its finger is no tap.</summary>
    public bool WasMovedRecently { get; private set; }

    /// <summary>The place on the land that is seen in the middle, or is about to be.</summary>
    public Vector3 Spot => (IsGliding ? glideEnd : CameraRoot.WorldPosition) - SceneObject.WorldPosition;

    /// <summary>Raised while the player moves the map.</summary>
    public Event Dragged { get; } = new();

    /// <summary>Raised when a flight has arrived.</summary>
    public Event OnMoveToFinishedEvent { get; } = new();

    public UpdateOrder Order => UpdateOrder.Camera;

    /// <summary>How far all that stands on the land will have moved on the canvas when a place of it is seen in the middle.</summary>
    public Vector2 DriftTo(Vector3 place) => SeenAt(CameraRoot.WorldPosition) - SeenAt(place + SceneObject.WorldPosition);

    /// <summary>Flies in a straight line until a place is seen in the middle.</summary>
    /// <param name="place">The place on the land.</param>
    /// <param name="speed">Units a second.</param>
    /// <param name="longest">Seconds after which it is there in any case.</param>
    public void ShowInMiddle(Vector3 place, float speed, float longest = float.MaxValue) =>
        MoveTo(place + SceneObject.WorldPosition, speed, longest);

    /// <summary>Flies in a straight line.</summary>
    /// <param name="root">Where the camera's root shall be.</param>
    /// <param name="speed">Units a second.</param>
    /// <param name="longest">Seconds after which it is there in any case.</param>
    public void MoveTo(Vector3 root, float speed, float longest = float.MaxValue)
    {
        glideStart = CameraRoot.WorldPosition;
        glideEnd = root;
        glideStartTime = Host.Current.Clock.Time;
        glideDuration = MathF.Min(Vector3.Distance(glideStart, glideEnd) / speed, longest);
        IsGliding = true;
        IsMovingNow = false;
    }

    /// <summary>Puts the camera's root somewhere at once.</summary>
    public void SetPosition(Vector3 position)
    {
        CameraRoot.WorldPosition = chosen = position;
        chosenSight = Sight();
    }

    public void Update()
    {
        // What the finger taps next counts, wherever the view is on its way to.
        WasMovedRecently &= !Host.Current.Input.WasPressed(Key.MouseLeft);

        if (IsGliding)
        {
            Glide();
        }

        // Whoever heard of the arrival may have sent it on.
        if (IsGliding)
        {
            return;
        }

        if (CameraPilot.I is { IsFlying: true })
        {
            IsMovingNow = false;
            return;
        }

        var touches = Host.Current.Input.Touches;

        if (touches.Count != 1)
        {
            IsMovingNow = false;
        }
        else if (IsMovingNow)
        {
            Drag(touches[0].Position);
        }
        else
        {
            TryBeginDrag(touches[0].Position);
        }
    }

    protected override void Wake()
    {
        chosen = CameraRoot.WorldPosition;
        lastSize = Camera.Size;
        Follow(CameraMobilePinchZoom.UpdateZoom, FollowZoom);
    }

    private void Glide()
    {
        var share = (float)((Host.Current.Clock.Time - glideStartTime) / glideDuration);

        if (share < 1)
        {
            CameraRoot.WorldPosition = Vector3.Lerp(glideStart, glideEnd, share);
            return;
        }

        SetPosition(glideEnd);
        IsGliding = false;
        OnMoveToFinishedEvent.Raise();
    }

    private void TryBeginDrag(Vector2 finger)
    {
        if (TutorialService.LeadsPlayer || UiDetector.IsPointerOverUiObject)
        {
            return;
        }

        IsMovingNow = true;
        fingerStart = finger;
        grabbed = GroundAt(finger / Host.Current.Screen.Size);
        dragStart = CameraRoot.WorldPosition;
    }

    private void Drag(Vector2 finger)
    {
        var position = CameraRoot.WorldPosition;
        var ground = GroundAt(finger / Host.Current.Screen.Size);
        var target = ClampCameraPosition(position + grabbed - ground, Sight());
        var next = Vector3.Lerp(position, target, Math.Min(1, LerpSpeed * Host.Current.Clock.Delta));
        SetPosition(next);

        // At the edge of the map the finger slides over the land and grabs it anew.
        grabbed = ground + target - position;

        // Below a finger that only taps, a view that was nearer than the player can go still draws back, and moves the land with that.
        WasMovedRecently |= Vector2.Distance(finger, fingerStart) > Host.Current.Pointers.DragThreshold
            && Vector3.Distance(next, dragStart) > LockDistance();

        if (WasMovedRecently)
        {
            Dragged.Raise();
        }
    }

    private Vector2 SeenAt(Vector3 place) => Host.Current.Canvas.FromWorld(place, Camera);

    private float LockDistance() => float.Lerp(
        LockSensitivityMeters.Closest, LockSensitivityMeters.Widest, CameraMobilePinchZoom.ZoomShare);

    private void FollowZoom()
    {
        if (!IsGliding && CameraMobilePinchZoom.Pivot is { } pivot)
        {
            // From the middle everything moves as much as the view grows or shrinks.
            var way = GroundAt(pivot) - GroundAt(new Vector2(0.5f));
            chosen = ClampCameraPosition(CameraRoot.WorldPosition + (way * ((lastSize / Camera.Size) - 1)), chosenSight);
            CameraRoot.WorldPosition = chosen;
        }
        else if (!IsGliding)
        {
            CameraRoot.WorldPosition = ClampCameraPosition(chosen, chosenSight);
        }

        lastSize = Camera.Size;
    }

    /// <summary>The place of the root nearest to this one from which nothing beyond the bounds is seen.</summary>
    /// <param name="position">The place that is wanted.</param>
    /// <param name="known">What may be seen although it lies beyond them, so that no press alone moves the land.</param>
    private Vector3 ClampCameraPosition(Vector3 position, SeenGround known) =>
        position + Sight().MovedBy(position - CameraRoot.WorldPosition).WayInside(MapBoundsHalfSize, known);

    private SeenGround Sight() =>
        new(GroundAt(Vector2.Zero) - CameraRig.Middle, GroundAt(Vector2.One) - CameraRig.Middle);

    /// <summary>The ground that is seen at a point of the view, in shares from its top left corner.</summary>
    private Vector3 GroundAt(Vector2 share)
    {
        var ray = Camera.RayThroughShare(share);
        return ray.At(-ray.Origin.Y / ray.Direction.Y);
    }
}
