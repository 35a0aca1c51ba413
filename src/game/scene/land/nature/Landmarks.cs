namespace Shaftwell.Scene;

/// <summary>What nature put there, and how much room around it stays bare.</summary>
internal static class Landmarks
{
    public static readonly Vector2 SkatingPond = new(-16.5f, -137);

    public static readonly Vector2 EmeraldPool = new(139, -73);

    /// <summary>Circles that the lawns and hills keep out of.</summary>
    public static readonly IReadOnlyList<(Vector2 Middle, float Room)> Rooms =
    [
        .. SiteLine.Pits.Select(static quarry => (quarry.Middle, quarry.Radius + 3.2f)),
        .. Enumerable.Range(-2, 5).Select(static i => (GoldYard.Verge + new Vector2(4 * i, 0), 2.5f)),

        // The lighthouse on the beach.
        (new(-67.5f, -32), 3),

        // The further cells of the ore troughs.
        (new(-25.5f, -52.5f), 7),
        (new(46, -93), 6),

        // The hill of the mini mine.
        (new(-3, -86), 9),
        (new(-3, -76), 9.5f),
        (new(-4, -64), 10),
        (new(-4, -54), 7),

        (SkatingPond, 5.5f),

        // The red mesas.
        (new(109.6f, -23), 14),
        (new(104, -10), 9),
    ];
}
