namespace Shaftwell.Scene;

/// <summary>
/// All ways of the island, each in the file of its line. No two meet on the ground, so a queue never blocks another line.
/// Whoever moves one changes the time between its ends, which the income figures rely on; the land follows by itself.
/// </summary>
public static partial class HaulRoads
{
    public static IReadOnlyList<HaulRoad> All => field ??= [.. SiteLine.All.SelectMany(static line => line.Roads)];

    public static HaulRoad Named(string name) =>
        All.FirstOrDefault(road => road.Name == name)
        ?? throw new ArgumentException($"The island has no road \"{name}\".", nameof(name));
}
