namespace Shaftwell.Scene;

/// <summary>
/// Chimneys that rise with what is bought. Each purchase brings one of them, and when all stand, each is replaced in turn by a higher one, and in
/// the end by a more precious one. So the player sees a whole new thing come down, and never only a ring more.
/// </summary>
internal static class Chimneys
{
    /// <summary>Later ones are no larger: they would hide what drives behind them.</summary>
    private const int Sizes = 5;

    /// <summary>How much higher and wider each is than the one before it in its place.</summary>
    private const float HeightStep = 0.8f;

    private const float RadiusStep = 0.06f;

    /// <summary>How much higher each stands than the one that came before it, as in an organ.</summary>
    private const float NextHigher = 0.4f;

    /// <param name="places">Of their feet, in the order in which they come.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="height">Of the very first.</param>
    /// <param name="radius">Of the first in each place.</param>
    public static IEnumerable<Extra> Of(IEnumerable<Vector3> places, Palette palette, float height, float radius) =>
        places.Select((place, index) => new Extra(
            index + 1,
            int.MaxValue,
            Extra.Storeys(Draw, () => (palette.OfRank, height + (index * NextHigher), radius)),
            place,
            isStanding: true)
        {
            IsReplaced = true, Room = new Vector3(0, 0.1f, 0),
        });

    private static void Draw(MeshBuilder foot, (Palette Palette, float Height, float Radius) key, int turn)
    {
        var palette = key.Palette;
        ReadOnlySpan<(Ink Wall, Ink Rings)> looks =
        [
            (palette.Wall, palette.Cool), (palette.Wall, palette.Warm), (palette.Wall, palette.Noble), (palette.Noble, Paint.Gold),
            (Paint.Gold, Paint.White),
        ];
        var (wall, rings) = turn <= looks.Length ? looks[turn - 1] : (Splendour.Of(turn - looks.Length), Paint.Gold);
        var size = Math.Min(turn, Sizes) - 1;
        foot.Stack(key.Height + (size * HeightStep), wall, rings, key.Radius + (size * RadiusStep));
    }
}
