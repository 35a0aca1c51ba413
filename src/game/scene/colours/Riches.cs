namespace Shaftwell.Scene;

/// <summary>
/// The ladder that each thing climbs with what is bought for it: white, silver, gold. Its pieces climb one after the other, the outermost first, and
/// whatever is golden stays so. What can get no richer is set with gems.
/// </summary>
internal static class Riches
{
    private static readonly Ink[] Ladder = [Paint.White, Paint.Silver, Paint.Gold];

    /// <param name="plain">What it is made of at first.</param>
    /// <param name="turns">How often the whole thing has become richer. Less than once is the same as never.</param>
    /// <param name="piece">Which of its pieces it is, from 0. Each waits until the one before is golden.</param>
    public static Ink Enriched(this Ink plain, int turns, int piece = 0)
    {
        var rung = Math.Min(turns - (piece * Ladder.Length), Ladder.Length);
        return rung > 0 ? Ladder[rung - 1] : plain;
    }

    /// <summary>The pieces of a thing that is covered by them one after the other.</summary>
    /// <param name="turns">How often the whole thing has become richer.</param>
    /// <param name="most">How many pieces there can be.</param>
    public static IEnumerable<Ink> Pieces(int turns, int most) =>
        Enumerable.Range(0, most).Where(piece => turns > piece * Ladder.Length).Select(piece => Paint.White.Enriched(turns, piece));

    /// <summary>How many turns there have been since all of its pieces are golden. Each of them brings a gem, or whatever else is small and fine.</summary>
    /// <param name="turns">How often the whole thing has become richer.</param>
    /// <param name="pieces">How many it has.</param>
    public static int TurnsInGold(int turns, int pieces) => Math.Max(0, turns - (pieces * Ladder.Length));

    public static void SetWithGems(this IEnumerable<MeshBuilder> places)
    {
        foreach (var place in places)
        {
            place.Lathe([(0.26f, 0), (0, 0.3f)], Paint.Gem, 5);
        }
    }
}
