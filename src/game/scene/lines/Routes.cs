namespace Shaftwell.Scene;

/// <summary>
/// All ways of the island, each in the file of its line. No two meet on the ground, so a queue never blocks another line.
/// Whoever moves one changes the time between its ends, which the income figures rely on; the land follows by itself.
/// </summary>
public static partial class Routes
{
    public static IReadOnlyList<Route> All => field ??= [.. SiteLine.All.SelectMany(static line => line.Ways)];

    public static Route Named(string name) =>
        All.FirstOrDefault(route => route.Name == name)
        ?? throw new ArgumentException($"The island has no route \"{name}\".", nameof(name));
}
