using Shaftwell.Scene.Waypoints;

namespace Shaftwell.Scene;

/// <summary>Drives the bulldozer. It turns on the spot, then it speeds up. It is paused when it has nothing to do.</summary>
public sealed class DiamondBulldozerRouteFollower : RouteFollower
{
    private const float DegreesPerSpeed = 20;

    /// <summary>With less than this many degrees to turn it drives while it turns.</summary>
    private const float TurnWhileDriving = 5;

    /// <summary>How much faster it is at first out of zeal, and how long that takes to wear off.</summary>
    private const float Zeal = 9;

    private const double ZealSeconds = 7;

    private float zeal;
    private float moveSpeedCurrent;
    private double standsUntil;

    /// <summary>Units of the world in a second.</summary>
    public float MoveSpeed { get; set; } = 2.5f;

    private float PresentSpeed => MoveSpeed + zeal;

    /// <summary>Races off, whatever it has stood for.</summary>
    public void ShowZeal()
    {
        standsUntil = 0;
        moveSpeedCurrent = MoveSpeed;
        this.Animate("zeal", () => zeal, value => zeal = value, 0).From(Zeal).Over(ZealSeconds).With(Ease.InQuad);
    }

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
            SceneObject.WorldRotation, Looking.Along(way), seconds * PresentSpeed * DegreesPerSpeed);
        moveSpeedCurrent = isTurning ? 0 : Math.Min(moveSpeedCurrent + (PresentSpeed * seconds), PresentSpeed);
        return moveSpeedCurrent * seconds;
    }
}
