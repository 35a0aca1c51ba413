using Shaftwell.Scene;

namespace Shaftwell.Returning;

/// <summary>Where a flight begins.</summary>
public enum Phase
{
    Flying = 0,

    /// <summary>At the helipad.</summary>
    LandingOrTakingOff = 1,
}

/// <summary>Moves the helicopter along a way through the air. Nothing can stop it before it has arrived.</summary>
public abstract class HelicopterFlyController(Helicopter helicopter, Track track, VIPBonusConfig config)
{
    /// <summary>How quickly it turns to where it shall look.</summary>
    private const float Turning = 5;

    /// <summary>So far ahead it sees a bend, and leans into it.</summary>
    private const float SteerDistance = 20;

    /// <summary>How far the rotor pulls its nose down, in radians.</summary>
    private const float NoseDown = 0.16f;

    public bool IsWorking { get; private set; }

    protected Helicopter Helicopter { get; } = helicopter;

    protected Track Track { get; } = track;

    protected VIPBonusConfig Config { get; } = config;

    public void Do(Phase startPhase, Action arrived)
    {
        IsWorking = true;
        Prepare();
        Plan(Helicopter.Sequence(), startPhase).Then(() =>
        {
            Helicopter.PropellersOff();
            IsWorking = false;
            arrived();
        });
    }

    protected abstract void Prepare();

    /// <summary>Adds all parts of the flight.</summary>
    protected abstract Sequence Plan(Sequence flight, Phase startPhase);

    /// <summary>Flies at one speed, its nose ahead.</summary>
    protected Animation FlyingAnim(float fromDistance, float toDistance) =>
        Along("flight", fromDistance, toDistance, distance =>
        {
            var (position, direction, steer) = GetPosAndDirections(distance);
            var bend = MathF.Atan2(
                (direction.Z * steer.X) - (direction.X * steer.Z), (direction.X * steer.X) + (direction.Z * steer.Z));
            var lean = Quaternion.CreateFromYawPitchRoll(0, NoseDown, -bend / 2);
            Helicopter.WorldPosition = position;
            TurnTo(Looking.Along(direction) * lean);
        }).Over(Config.FlightTime).With(Ease.Linear);

    /// <summary>Floats between the air and the helipad while it turns.</summary>
    protected ValueAnimation<float> SlideAnim(float fromDistance, float toDistance, Quaternion target) =>
        Along("slide", fromDistance, toDistance, distance =>
        {
            Helicopter.WorldPosition = Track.PositionAt(distance);
            TurnTo(target);
        }).Over(Config.SlideTime);

    private (Vector3 Position, Vector3 Direction, Vector3 Steer) GetPosAndDirections(float distance) =>
        (Track.PositionAt(distance), Track.DirectionAt(distance), Track.DirectionAt(distance + SteerDistance));

    private ValueAnimation<float> Along(string part, float from, float to, Action<float> move) =>
        Helicopter.Animate(part, () => from, move, to);

    private void TurnTo(Quaternion target) => Helicopter.WorldRotation = Quaternion.Slerp(
        Helicopter.WorldRotation, target, Math.Min(1, Turning * Host.Current.Clock.Delta));
}
