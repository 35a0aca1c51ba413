namespace Shaftwell.Scene;

/// <summary>What the house of a refinery gets while it learns to work faster and to sell more. The next house keeps all of it.</summary>
internal static class RefineryFittings
{
    private const int MostStoreys = 4;

    /// <summary>How high the ridge of each house is, and its left end.</summary>
    private static readonly Vector2[] Ridges = [new(-4, 5), new(-5, 8.4f), new(-5, 9.2f), new(-5.2f, 9.8f)];

    private static readonly Action<MeshBuilder, (Palette Palette, Vector2 Ridge), int>[] Parts =
        [DrawTanks, DrawTurret, DrawChimneys, DrawDormers];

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
    });

    /// <summary>A row of them in front of the wall, as far as the door.</summary>
    private static void DrawTanks(MeshBuilder site, (Palette Palette, Vector2 Ridge) key, int tanks)
    {
        var palette = key.Palette;
        ReadOnlySpan<Ink> inks = [palette.Cool, palette.Warm, palette.Noble, palette.Bright];

        for (var i = 0; i < tanks; i++)
        {
            var tank = site.At(2.5f - (i * 1.75f), 0, 3.9f);
            tank.Cylinder(0.85f, 2.2f + (i * 0.3f), inks[i], segments: 12);
            tank.At(0, 2.2f + (i * 0.3f), 0).Dome(0.95f, 0.6f, Paint.White);
        }
    }

    /// <summary>Over the left end of the ridge, for the master of the works.</summary>
    private static void DrawTurret(MeshBuilder site, (Palette Palette, Vector2 Ridge) key, int storeys) => site
        .At(key.Ridge.X, key.Ridge.Y - 1.2f, -0.8f).Floors(storeys, 2, key.Palette.Noble)
        .PyramidRoof(1.9f, 1.8f, key.Palette.Cool);

    /// <summary>They stand behind the house, and look over it.</summary>
    private static void DrawChimneys(MeshBuilder site, (Palette Palette, Vector2 Ridge) key, int storeys)
    {
        foreach (var place in site.At(key.Ridge.X + 2.5f, 0, -4.9f).Row(2, 2))
        {
            place.Chimney(key.Ridge.Y + (storeys * 1.4f), key.Palette.Cool, Paint.White);
        }
    }

    /// <summary>In the roof, where they think of something new.</summary>
    private static void DrawDormers(MeshBuilder site, (Palette Palette, Vector2 Ridge) key, int rooms)
    {
        for (var i = 0; i < rooms; i++)
        {
            var room = site.At(1.9f - (i * 1.7f), key.Ridge.Y - 2, 1.4f);
            room.Box(1.3f, 1.8f, 1.8f, Paint.White, 0.08f);
            room.At(0, 0.7f, 0.9f).Window(0.8f, 0.8f);
            room.At(0, 1.8f, 0).Box(1.6f, 0.3f, 2.2f, i % 2 == 0 ? key.Palette.Noble : key.Palette.Warm, 0.08f);
        }
    }
}
