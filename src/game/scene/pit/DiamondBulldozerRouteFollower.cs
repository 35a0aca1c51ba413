using Shaftwell.Scene.Waypoints;

namespace Shaftwell.Scene;

/// <summary>Drives the bulldozer. It turns on the spot, then it speeds up. It is paused when it has nothing to do.</summary>
public sealed class DiamondBulldozerRouteFollower : RouteFollower
{
    private const float DegreesPerSpeed = 20;

    /// <summary>With less than this many degrees to turn it drives while it turns.</summary>
    private const float TurnWhileDriving = 5;

    private float moveSpeedCurrent;
    private double standsUntil;

    /// <summary>Units of the world in a second.</summary>
    public float MoveSpeed { get; set; } = 2.5f;

    /// <summary>Puts it at the beginning of its route, without anything to do.</summary>
    public void Restart(DiamondBulldozerRoute route)
    {
        IsPaused = true;
        standsUntil = 0;
        moveSpeedCurrent = 0;
        PutOn(route);

        // The ramp begins there, but it stands on level ground.
        SceneObject.Yaw = SceneObject.Yaw;
    }

    /// <summary>Keeps it where it is for some seconds.</summary>
    public void Stand(double seconds) => standsUntil = Host.Current.Clock.Time + seconds;

    protected override float Steer(Vector3 way, float seconds)
    {
        if (Host.Current.Clock.Time < standsUntil)
        {
            return 0;
        }

        var turn = way.Yaw() - SceneObject.WorldForward.Yaw();
        var isTurning = Math.Abs(MathF.IEEERemainder(turn, 360)) > TurnWhileDriving;
        SceneObject.WorldRotation = Looking.Towards(
            SceneObject.WorldRotation, Looking.Along(way), seconds * MoveSpeed * DegreesPerSpeed);
        moveSpeedCurrent = isTurning ? 0 : Math.Min(moveSpeedCurrent + (MoveSpeed * seconds), MoveSpeed);
        return moveSpeedCurrent * seconds;
    }
}
