namespace Shaftwell.Scene.Waypoints;

/// <summary>
/// A way without a road: places that a vehicle steers for, one after another. They may move while somebody drives.
/// </summary>
public class Route(string name) : SceneObject(name)
{
    private readonly List<SceneObject> wayPoints = [];

    /// <summary>In the order in which they are driven to.</summary>
    public IReadOnlyList<SceneObject> WayPoints => wayPoints;

    /// <summary>Adds the next one.</summary>
    /// <param name="place">Relative to what carries it.</param>
    /// <param name="root">What carries it, and may move several at once; without one the route itself does.</param>
    public SceneObject AddWayPoint(Vector3 place, SceneObject? root = null)
    {
        var wayPoint = new SceneObject($"WayPoint{wayPoints.Count}") { Position = place };
        (root ?? this).Add(wayPoint);
        wayPoints.Add(wayPoint);
        return wayPoint;
    }
}
