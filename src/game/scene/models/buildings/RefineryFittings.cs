namespace Shaftwell.Scene;

/// <summary>What the house of a refinery gets while it learns to work faster and to sell more. The next house keeps all of it.</summary>
internal static class RefineryFittings
{
    private const int MostStoreys = 9;

    /// <summary>How high the ridge of each house is.</summary>
    private static readonly float[] Ridges = [5, 8.5f, 9.5f, 10.1f];

    private static readonly Action<MeshBuilder, (Palette Palette, float Ridge), int>[] Parts = [DrawChimneys, DrawSilo];

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static IEnumerable<Extra> Of(Palette palette, int tier) => Parts.Select((draw, index) => new Extra(
        index + 1,
        MostStoreys,
        Extra.Storeys(draw, () => (palette.OfRank, Ridges[tier - 1])),
        new Vector3(0, Houses.PlinthHeight, 0),
        isStanding: true)
    {
        Room = new Vector3(0.1f),
    }).Append(Equipment.GoldFlag(new Vector3(2.2f, Ridges[tier - 1], -0.8f), 2));

    /// <summary>They stand behind the house, and look over it.</summary>
    private static void DrawChimneys(MeshBuilder site, (Palette Palette, float Ridge) key, int storeys)
    {
        foreach (var place in site.At(-0.6f, 0, -4.9f).Row(2, 3))
        {
            place.Chimney(key.Ridge + (storeys * 0.8f), key.Palette.Cool, Paint.White, 0.9f);
        }
    }

    private static void DrawSilo(MeshBuilder site, (Palette Palette, float Ridge) key, int storeys)
    {
        var silo = site.At(5.4f, 0, -1);
        var height = 2.4f + (storeys * 0.8f);
        silo.Cylinder(1.9f, height, key.Palette.Warm, segments: 16);
        silo.At(0, height, 0).Dome(2.1f, 1.3f, Paint.White);
    }
}
