namespace Shaftwell.Scene;

/// <summary>
/// What the house of a refinery gets while it learns to work faster and to sell more: chimneys and a silo, in turn. The next house keeps all
/// of it.
/// </summary>
internal static class RefineryFittings
{
    /// <summary>How much farther the first chimneys rise than the ridge. They stand behind the house, and look over it.</summary>
    private const float OverRidge = 1.5f;

    /// <summary>Higher ones would hide who drives behind them.</summary>
    private const int MostStoreys = 3;

    private const float StoreyHeight = 2;

    /// <summary>How high the ridge of each house is.</summary>
    private static readonly float[] Ridges = [5, 8.5f, 9.5f, 10.1f];

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static IEnumerable<Extra> Of(Palette palette, int tier)
    {
        var ridge = Ridges[tier - 1];
        var ink = palette.OfGear(tier);
        return
        [
            .. Chimneys.Of(
                [new(-2.1f, Houses.PlinthHeight, -4.9f), new(0.9f, Houses.PlinthHeight, -4.9f)], () => ink, ridge + OverRidge, radius: 1),
            new(3, Extra.Storeys(DrawSilo, () => (palette.OfRank, ink)), new Vector3(5.4f, Houses.PlinthHeight, -1), isStanding: true)
            {
                IsReplaced = true, Room = new Vector3(0, 0.1f, 0),
            },
            Equipment.GoldFlag(new Vector3(2.2f, ridge, -0.8f), 2),
        ];
    }

    private static void DrawSilo(MeshBuilder silo, (Palette Palette, Ink Ink) key, int turn)
    {
        var height = Math.Min(turn, MostStoreys) * StoreyHeight;
        silo.Cylinder(1.9f, height, key.Ink, segments: 16);
        silo.At(0, height, 0).Cylinder(2.1f, 0.4f, Paint.White, segments: 16);
        silo.At(0, height + 0.4f, 0).Pinnacle(Pinnacles.Star, turn);
    }
}
