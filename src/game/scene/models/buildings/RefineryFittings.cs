namespace Shaftwell.Scene;

/// <summary>What the house of a refinery gets while it learns to work faster and to sell more. The next house keeps all of it.</summary>
internal static class RefineryFittings
{
    private const int MostStoreys = 4;

    /// <summary>How high the ridge of each house is, and its left end.</summary>
    private static readonly Vector2[] Ridges = [new(-4, 5), new(-5.6f, 8.4f), new(-5.6f, 9.2f), new(-5.8f, 9.8f)];

    /// <summary>The corner of its plot next to the player.</summary>
    private static readonly Vector3 FlagPlace = new(6.6f, Houses.PlinthHeight, 4.8f);

    private static readonly Action<MeshBuilder, (Palette Palette, Vector2 Ridge), int>[] Parts = [DrawTank, DrawTurret, DrawChimneys];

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
    }).Append(Equipment.GoldFlag(FlagPlace, 4));

    /// <summary>In front of the wall, beside the door.</summary>
    private static void DrawTank(MeshBuilder site, (Palette Palette, Vector2 Ridge) key, int storeys)
    {
        var tank = site.At(2.2f, 0, 4.2f);
        tank.Cylinder(1.5f, 1.4f + storeys, key.Palette.Warm, segments: 14);
        tank.At(0, 1.4f + storeys, 0).Dome(1.65f, 1, Paint.White);
    }

    /// <summary>Over the left end of the ridge, for the master of the works.</summary>
    private static void DrawTurret(MeshBuilder site, (Palette Palette, Vector2 Ridge) key, int storeys) => site
        .At(key.Ridge.X, key.Ridge.Y - 1.6f, -0.8f).Floors(storeys, 2.4f, key.Palette.Noble)
        .PyramidRoof(2.1f, 2, key.Palette.Cool);

    /// <summary>They stand behind the house, and look over it.</summary>
    private static void DrawChimneys(MeshBuilder site, (Palette Palette, Vector2 Ridge) key, int storeys)
    {
        foreach (var place in site.At(key.Ridge.X + 4.6f, 0, -4.9f).Row(2, 3))
        {
            place.Chimney(key.Ridge.Y + (storeys * 1.4f), key.Palette.Cool, Paint.White, 0.9f);
        }
    }
}
