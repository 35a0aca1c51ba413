namespace Shaftwell.Scene;

/// <summary>The way of the digger on one layer of the diamond pit.</summary>
/// <param name="Track">From its first point to the first one of the next layer.</param>
/// <param name="WayPointIndexesForRockChunks">The points at which a chunk drops off behind the digger.</param>
/// <param name="WaitForBulldozerWayPointIndex">
/// The point, after all chunks, at which it waits until the bulldozer has nothing left to do.
/// </param>
public sealed record DiamondDiggerPath(
    Track Track, IReadOnlyList<int> WayPointIndexesForRockChunks, int WaitForBulldozerWayPointIndex);
