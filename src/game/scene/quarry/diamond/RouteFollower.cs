namespace Shaftwell.Scene.Waypoints;

/// <summary>Drives its object from waypoint to waypoint, round and round. How it turns and speeds up is up to derived classes.</summary>
public abstract class RouteFollower : View, IUpdate
{
    /// <summary>Raised with the index of each waypoint that it reaches, before it steers for the next one.</summary>
    public Event<int> ReachedWayPointIndexAction { get; } = new();

    /// <summary>It has reached the last waypoint.</summary>
    public Event ReachedPathEndAction { get; } = new();

    /// <summary>Raised with the old index and the new one.</summary>
    public Event<int, int> CurrentWayPointIdChanged { get; } = new();

    /// <summary>Without one it stands.</summary>
    public Route? CurrentRoute { get; private set; }

    public virtual bool IsPaused { get; set; }

    /// <summary>The waypoint that it steers for.</summary>
    public int CurrentWayPointID
    {
        get;
        set
        {
            var before = field;
            field = value;
            CurrentWayPointIdChanged.Raise(before, value);
        }
    }

    /// <summary>A waypoint counts as reached so far away from it.</summary>
    public float ReachDistance { get; init; } = 0.001f;

    /// <summary>Puts it on a waypoint, where it looks at the next one and steers for it.</summary>
    public void PutOn(Route route, int wayPoint = 0)
    {
        CurrentRoute = route;
        var next = (wayPoint + 1) % route.WayPoints.Count;
        SceneObject.WorldPosition = route.WayPoints[wayPoint].WorldPosition;
        SceneObject.WorldRotation = Looking.Along(route.WayPoints[next].WorldPosition - SceneObject.WorldPosition);
        CurrentWayPointID = next;
    }

    public void Update()
    {
        if (!IsPaused && CurrentRoute != null)
        {
            Drive(CurrentRoute, Host.Current.Clock.Delta);
        }
    }

    /// <summary>Turns it a little.</summary>
    /// <param name="way">From here to the waypoint; never nothing.</param>
    /// <param name="seconds">Since the last frame.</param>
    /// <returns>How far it drives in this frame.</returns>
    protected abstract float Steer(Vector3 way, float seconds);

    private void Drive(Route route, float seconds)
    {
        var reached = CurrentWayPointID;
        var target = route.WayPoints[reached].WorldPosition;
        var way = target - SceneObject.WorldPosition;
        var distance = way.Length();

        if (distance > 0)
        {
            var step = Steer(way, seconds);
            SceneObject.WorldPosition = step < distance ? SceneObject.WorldPosition + step / distance * way : target;
        }

        if (distance > ReachDistance)
        {
            return;
        }

        ReachedWayPointIndexAction.Raise(reached);

        if (reached + 1 < route.WayPoints.Count)
        {
            CurrentWayPointID = reached + 1;
            return;
        }

        CurrentWayPointID = 0;
        ReachedPathEndAction.Raise();
    }
}
