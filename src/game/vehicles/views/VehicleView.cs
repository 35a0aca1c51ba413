using Engine.Contacts;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>A vehicle that drives its path round and round and keeps behind the vehicle in front.</summary>
public class VehicleView : TruckBase, IVehicleView, IContactEnter, IContactStay, IFixedUpdate
{
    /// <summary>Seconds until a driver follows the vehicle in front; without them queues would stutter.</summary>
    private const double DriversPause = 0.14;

    // The vehicle in front lies within 70 degrees of the way ahead and drives within 135 degrees of the same direction.
    private const float AheadCosine = 0.34202015f;
    private const float SameWayCosine = -0.70710677f;

    /// <summary>So high that the player sees its road below it, and whatever drives there. Towards him, or a house could stand before it.</summary>
    private static readonly Vector3 Hanging = new(0, 13, 4);

    /// <summary>As if it came from where the player is.</summary>
    private const float HangingSize = 1.4f;

    private const float HangingDistance = 12;

    /// <summary>So far to each side, in degrees.</summary>
    private const float Sway = 7;

    private const double SecondsToSway = 0.8;
    private const double SecondsToMoveUp = 0.4;
    private const double SecondsToSink = 0.5;

    private TrackMotion? motion;
    private Balloons? balloons;
    private double blockedUntil;

    /// <summary>Whether the player has bought it and it has not brought anything yet.</summary>
    public bool IsNew { get; set; }

    /// <summary>How far along its way it is.</summary>
    public float Distance => (float)(motion?.Time ?? 0) * HaulRoad.UnitsPerSpeed;

    public void HangOver(VehiclePath path, int row)
    {
        var before = SceneObject.Position;
        Hold(HoldReasons.Delivery, true);
        SetRoute(path);
        GoToTimePosition((path.Begin - (row * HangingDistance)) / HaulRoad.UnitsPerSpeed);
        SceneObject.Position += Hanging;

        if (balloons == null)
        {
            IsNew = true;
            SceneObject.Scale *= HangingSize;
            Carriage.Add(balloons = new Balloons());
            Carriage.AnimateRoll(Sway).From(-Sway).Over(SecondsToSway).With(Ease.InOutQuad).BackAndForth();
        }
        else
        {
            SceneObject.AnimatePosition(SceneObject.Position).From(before).Over(SecondsToMoveUp).With(Ease.InOutQuad);
        }
    }

    public void Initialize(VehiclePath path)
    {
        SetRoute(path);

        // Its balloons set it down on the road, and it drives off from there.
        if (balloons != null)
        {
            SceneObject.AnimateScale(SceneObject.Scale / HangingSize).Over(SecondsToSink);
            Carriage.AnimateRoll(0).Over(SecondsToSink);
            Carriage.AnimatePosition(Vector3.Zero)
                .From(Vector3.Transform(Hanging, Quaternion.Inverse(SceneObject.Rotation)) / SceneObject.Scale)
                .Over(SecondsToSink).With(Ease.InOutQuad).Then(SetOff);
        }
    }

    public void GoToTimePosition(float time) => motion?.JumpTo(time);

    public void CheckForTutorial(bool isActive)
    {
        Hold(HoldReasons.Tutorial, !isActive);
        SceneObject.Active = isActive;
    }

    public void ContactEntered(Collider other) => KeepBehind(other);

    public void ContactStays(Collider other) => KeepBehind(other);

    public void FixedUpdate() => Hold(HoldReasons.Traffic, Host.Current.Clock.FixedTime < blockedUntil);

    public override Vector3 WayAhead(float distance) => motion is { Track: var road }
        ? road.PositionAt(Distance + distance) - road.PositionAt(Distance)
        : base.WayAhead(distance);

    public override void ApplyNewSpeed() => motion?.Speed = Pace.Speed;

    protected override void ToggleMovement()
    {
        motion?.IsPaused = !IsDriving;
        base.ToggleMovement();
    }

    private void SetOff()
    {
        balloons?.FlyAway(SceneObject.Parent);
        balloons = null;
        Land();
        Hold(HoldReasons.Delivery, false);
    }

    private void SetRoute(VehiclePath path)
    {
        motion?.Stop();
        motion = SceneObject.Follow(path.Track, HaulRoad.UnitsPerSpeed).Repeat().By(AnimationClock.Fixed);
        motion.TurnsLevel = true;
        motion.JumpTo(path.Begin / HaulRoad.UnitsPerSpeed);
        ToggleMovement();
        ApplyNewSpeed();
    }

    private void KeepBehind(Collider other)
    {
        if (Of(other) is { SceneObject: var vehicle } && AmIBehindTarget(vehicle))
        {
            blockedUntil = Host.Current.Clock.FixedTime + DriversPause;
        }
    }

    private bool AmIBehindTarget(SceneObject target)
    {
        var forward = SceneObject.WorldForward;
        var way = Vector3.Normalize(target.WorldPosition - SceneObject.WorldPosition);
        return Vector3.Dot(forward, way) >= AheadCosine && Vector3.Dot(forward, target.WorldForward) > SameWayCosine;
    }
}
