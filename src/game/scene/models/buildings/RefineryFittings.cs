namespace Shaftwell.Scene;

/// <summary>What the house of a refinery gets while it learns to work faster and to sell more. The next house keeps all of it.</summary>
internal static class RefineryFittings
{
    private static readonly Rings ChimneyRings = new(Most: 3, Height: 2);
    private static readonly Rings SiloRings = new(Most: 4, Height: 2.2f);

    /// <summary>How high the ridge of each house is.</summary>
    private static readonly float[] Ridges = [5, 8.5f, 9.5f, 10.1f];

    private static readonly Action<MeshBuilder, (Palette Palette, float Ridge), int>[] Parts = [DrawChimneys, DrawSilo];

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static IEnumerable<Extra> Of(Palette palette, int tier) => Parts.Select(draw => new Extra(
        1,
        int.MaxValue,
        Extra.Storeys(draw, () => (palette.OfRank, Ridges[tier - 1])),
        new Vector3(0, Houses.PlinthHeight, 0),
        isStanding: true)
    {
        Room = new Vector3(0.1f),
    }).Append(Equipment.GoldFlag(new Vector3(2.2f, Ridges[tier - 1], -0.8f), 2));

    /// <summary>They stand behind the house, and look over it.</summary>
    private static void DrawChimneys(MeshBuilder site, (Palette Palette, float Ridge) key, int purchases)
    {
        foreach (var place in site.At(-0.6f, 0, -4.9f).Row(2, 3))
        {
            place.Cylinder(1.1f, key.Ridge, key.Palette.Wall);
            ChimneyRings.Chimney(place.At(0, key.Ridge, 0), purchases, key.Palette.Cool, 1.1f).Smoke(1.6f);
        }
    }

    private static void DrawSilo(MeshBuilder site, (Palette Palette, float Ridge) key, int purchases)
    {
        var top = SiloRings.Pile(site.At(5.4f, 0, -1), purchases, key.Palette.Warm, static (ring, ink) =>
            ring.Cylinder(1.9f, SiloRings.Height, ink, segments: 16));
        top.Dome(2.2f, 1.3f, key.Palette.Cool);
    }
}
