namespace Shaftwell.Scene;

/// <summary>What gathers in one place and never gets less.</summary>
internal static class Hoards
{
    /// <summary>
    /// Pieces come one by one until there is no more room. Then each purchase makes another one richer, the oldest first.
    /// </summary>
    /// <param name="count">All that ever came.</param>
    /// <param name="most">So many there is room for.</param>
    /// <returns>The place of each, from 0, and how often it has become richer.</returns>
    public static IEnumerable<(int Place, int Riches)> Gather(int count, int most) =>
        Enumerable.Range(0, Math.Clamp(count, 0, most)).Select(place => (place, (count - 1 - place) / most));
}
