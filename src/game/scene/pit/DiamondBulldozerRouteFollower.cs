using System.Numerics;
using Engine;
using Engine.Events;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>Drives the bulldozer from point to point. It turns on the spot, then it speeds up.</summary>
public sealed class DiamondBulldozerRouteFollower : Component, IUpdate
{
    private const float TurnsPerSpeed = 20;

    /// <summary>With less than this many degrees to turn it drives while it turns.</summary>
    private const float TurnWhileDriving = 5;

    private const float Arrived = 0.001f;

    private int movingTowardsWayPointIndex;
    private float moveSpeedCurrent;
    private double standingSeconds;

    public DiamondBulldozerRoute Route { get; } = new();

    /// <summary>Units a second.</summary>
    public float MoveSpeed { get; set; } = 2.5f;

    /// <summary>Whether it has nothing to do.</summary>
    public bool IsPaused { get; set; } = true;

    public Event<int> ReachedWayPointIndexAction { get; } = new();

    public Event ReachedPathEndAction { get; } = new();

    /// <summary>Puts it at the beginning of its route, looking along it, without anything to do.</summary>
    public void Restart()
    {
        IsPaused = true;
        standingSeconds = 0;
        moveSpeedCurrent = 0;
        movingTowardsWayPointIndex = 1;
        SceneObject.WorldPosition = Route.WayPoints[0];
        SceneObject.WorldRotation = Looking.Along((Route.WayPoints[1] - Route.WayPoints[0]) with { Y = 0 });
    }

    /// <summary>Keeps it where it is for a while.</summary>
    public void Stand(double seconds) => standingSeconds = seconds;

    public void Update()
    {
        var seconds = Host.Current.Clock.Delta;

        if (standingSeconds > 0)
        {
            standingSeconds -= seconds;
        }
        else if (!IsPaused)
        {
            Drive(seconds);
        }
    }

    private void Drive(float seconds)
    {
        var target = Route.WayPoints[movingTowardsWayPointIndex];
        var way = target - SceneObject.WorldPosition;
        var distance = way.Length();

        if (distance < Arrived)
        {
            ReachWayPoint();
            return;
        }

        if (IsTurning(way, seconds))
        {
            moveSpeedCurrent = 0;
            return;
        }

        moveSpeedCurrent = Math.Min(moveSpeedCurrent + (MoveSpeed * seconds), MoveSpeed);
        var step = moveSpeedCurrent * seconds;
        SceneObject.WorldPosition = step < distance ? SceneObject.WorldPosition + (way * step / distance) : target;
    }

    /// <summary>Turns it towards its way.</summary>
    /// <returns>Whether it looked elsewhere until now.</returns>
    private bool IsTurning(Vector3 way, float seconds)
    {
        var (now, wanted) = (SceneObject.WorldRotation, Looking.Along(way));
        var ahead = SceneObject.WorldForward;
        var difference = MathF.Atan2(way.X, way.Z) - MathF.Atan2(ahead.X, ahead.Z);
        SceneObject.WorldRotation = Looking.Towards(now, wanted, seconds * MoveSpeed * TurnsPerSpeed);
        return Math.Abs(MathF.IEEERemainder(difference, MathF.Tau)) > float.DegreesToRadians(TurnWhileDriving);
    }

    private void ReachWayPoint()
    {
        var reached = movingTowardsWayPointIndex;
        movingTowardsWayPointIndex = (reached + 1) % Route.WayPoints.Count;
        ReachedWayPointIndexAction.Raise(reached);

        if (movingTowardsWayPointIndex == 0)
        {
            ReachedPathEndAction.Raise();
        }
    }
}
