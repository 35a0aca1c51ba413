namespace Shaftwell.Scene;

/// <summary>
/// All ways of the island, each in the file of its line. No two meet on the ground, so a queue never blocks another line.
/// Whoever moves one changes the time between its ends, which the income figures rely on; the land follows by itself.
/// </summary>
public static partial class HaulRoads
{
    public static IReadOnlyList<HaulRoad> All => field ??= [.. SiteLine.All.SelectMany(static line => line.Roads)];

    /// <summary>Whether anybody drives on the ground so near to a spot of the map.</summary>
    public static bool PassNear(Vector2 spot, float distance) =>
        All.Any(road => road.HasKerbs && road.DistanceTo(spot) < distance);
}
