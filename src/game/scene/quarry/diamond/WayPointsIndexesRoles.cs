namespace Shaftwell.Scene;

/// <summary>The waypoints at which the bulldozer has something to do, by their place on its route.</summary>
public enum WayPointsIndexesRoles
{
    /// <summary>It takes a chunk and raises its blade.</summary>
    LoadRocksToBulldozer = 2,

    /// <summary>It drops the chunk and lowers its blade.</summary>
    UnloadRocksFromBulldozer = 5,
}
