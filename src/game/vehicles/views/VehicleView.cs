using Engine.Contacts;
using Shaftwell.Scene;
using Wicker.Models;

namespace Shaftwell.Vehicles;

/// <summary>
/// A vehicle that drives its path round and round and keeps behind the vehicle in front. Missions count how often it hurries.
/// </summary>
public class VehicleView : TruckBase, IVehicleView, IContactEnter, IContactStay, IFixedUpdate
{
    /// <summary>Seconds until a driver follows the vehicle in front; without them queues would stutter.</summary>
    private const double DriversPause = 0.14;

    // The vehicle in front lies within 70 degrees of the way ahead and drives within 135 degrees of the same direction.
    private const float AheadCosine = 0.34202015f;
    private const float SameWayCosine = -0.70710677f;

    /// <summary>As if it came from where the player is. So others keep a larger distance, too.</summary>
    private const float HangingSize = 1.4f;

    private const double SecondsToRush = 0.6;
    private const float SeenRush = 18;

    private TrackMotion? motion;
    private Balloons? balloons;
    private double blockedUntil;
    private Animation? rush;

    [Inject] public ITriggerService TriggerService { get; set; } = null!;

    /// <summary>Whether the player has bought it and it has not brought anything yet.</summary>
    public bool IsNew { get; set; }

    /// <summary>How far along its way it is.</summary>
    public float Distance => motion?.Distance ?? 0;

    /// <summary>How long its way is, once round.</summary>
    public float RoadLength => motion?.Track.Length ?? 0;

    /// <summary>Lets it hang over a free place of a path. Others stop before that as if it stood there.</summary>
    /// <param name="path">The one that it is for.</param>
    /// <param name="distance">How far along it the place is.</param>
    public void HangOver(VehiclePath path, float distance)
    {
        IsNew = true;
        Hold(HoldReasons.Delivery, true);
        SetRoute(path);
        GoToTimePosition(distance / HaulRoad.UnitsPerSpeed);
        SceneObject.Scale *= HangingSize;
        balloons = new Balloons(Carriage);
    }

    /// <summary>Lets it drive from the beginning of a path. If it hangs over one, it drops and drives on from there.</summary>
    public void Initialize(VehiclePath path)
    {
        if (balloons == null)
        {
            SetRoute(path);
        }
        else
        {
            SceneObject.AnimateScale(SceneObject.Scale / HangingSize).Over(Balloons.SecondsToSink);
            balloons.SetDown(Carriage, SetOff);
        }
    }

    /// <summary>Jumps to a second of its path, as driven at speed 1.</summary>
    public void GoToTimePosition(float time) => motion?.JumpTo(time);

    /// <summary>How far it has to drive to a place of its road.</summary>
    public float WayTo(float distance) => motion is { Track.Length: var length } ? (distance - Distance + length) % length : 0;

    /// <summary>
    /// Comes to a place of its road in a moment, unless somebody is still there. Only the end of the way is seen: a view that went along would
    /// fly to and fro.
    /// </summary>
    public void RushTo(float distance)
    {
        rush = this.Animate("rush", () => MathF.Min(WayTo(distance), SeenRush), Approach, 0)
            .Over(SecondsToRush).With(Ease.OutQuad).By(AnimationClock.Fixed);
        Approach(MathF.Min(WayTo(distance), SeenRush));

        void Approach(float left)
        {
            var length = motion!.Track.Length;
            GoToTimePosition((distance - left + length) % length / HaulRoad.UnitsPerSpeed);
        }
    }

    /// <summary>Shows it and lets it drive, or hides and holds it.</summary>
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

    protected override void Wake()
    {
        base.Wake();
        Pace.AccelerationVisuallyNoticeable.Add(OnAccelerationVisuallyNoticeable);
    }

    protected override void ToggleMovement()
    {
        motion?.IsPaused = !IsDriving;
        base.ToggleMovement();
    }

    private void OnAccelerationVisuallyNoticeable() => TriggerService.Track(TriggerType.Use, VehicleType.ToString());

    private void SetOff()
    {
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
            rush?.Stop();
        }
    }

    private bool AmIBehindTarget(SceneObject target)
    {
        var forward = SceneObject.WorldForward;
        var way = Vector3.Normalize(target.WorldPosition - SceneObject.WorldPosition);
        return Vector3.Dot(forward, way) >= AheadCosine && Vector3.Dot(forward, target.WorldForward) > SameWayCosine;
    }
}
