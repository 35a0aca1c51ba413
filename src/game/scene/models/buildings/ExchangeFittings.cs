namespace Shaftwell.Scene;

/// <summary>
/// What an exchange gets while its prices rise. A stall becomes a small market hall, and that stays around each larger house. When all of it
/// is there, it rises storey by storey.
/// </summary>
internal static class ExchangeFittings
{
    /// <summary>So high it can become.</summary>
    private const int Storeys = 4;

    private static readonly Action<MeshBuilder, Palette, int>[] OfStall =
    [
        (site, palette, storeys) => DrawWing(site.At(-4.7f, 0, -0.9f), palette.Cool, storeys),
        DrawCarpet,
        (site, palette, storeys) => DrawWing(site.At(4.7f, 0, -0.9f), palette.Noble, storeys),
        (site, palette, storeys) => DrawTurrets(site.At(0, 3.2f, -1.3f), palette, 4.2f, storeys),
        (site, palette, storeys) => DrawTreasure(site.At(0, 0, 3.6f), palette, 7.8f, storeys),
        DrawTrim,
    ];

    private static readonly Action<MeshBuilder, Palette, int>[][] OfTiers =
    [
        OfStall,
        OfHall(new(3.7f, 6.9f, 1.8f), -0.8f, -2.3f),
        OfHall(new(4.5f, 5.9f, 3.7f), 0.1f, -3),
        OfHall(new(5.5f, 6.6f, 4.2f), 0.1f, 1),
    ];

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public static IEnumerable<Extra> Of(Palette palette, int tier) => OfTiers[tier - 1].Select((draw, index) => new Extra(
        index + 1,
        Storeys,
        Extra.Storeys(draw, () => palette.OfRank),
        new Vector3(0, Houses.PlinthHeight, -0.6f),
        isStanding: true)
    {
        // A higher roof would hide the coin over it.
        Room = Vector3.Zero,
    });

    /// <summary>No more than are bought before the first hall stands. So it has them all, whichever of them the rank begins with.</summary>
    /// <param name="corner">Of its roof, at the front on the right.</param>
    /// <param name="middle">Of its roof, from the back to the front.</param>
    /// <param name="turrets">Where there is room for them on the roof, from its back to the front.</param>
    private static Action<MeshBuilder, Palette, int>[] OfHall(Vector3 corner, float middle, float turrets) =>
    [
        (site, palette, storeys) => DrawWing(site.At(-4.5f, 0, -0.9f, scale: 1.2f), palette.Cool, storeys),
        (site, palette, storeys) => DrawCarpet(site.At(0, 0, 1), palette, storeys),
        (site, palette, storeys) => DrawWing(site.At(4.5f, 0, -0.9f, scale: 1.2f), palette.Noble, storeys),
        (site, palette, storeys) => DrawTurrets(site.At(0, corner.Y - 0.4f, turrets), palette, corner.X * 1.7f, storeys),
        (site, palette, storeys) => DrawTreasure(site.At(0, 0, 4.7f), palette, 9, storeys),
        (site, palette, storeys) =>
        {
            DrawFlags(site.At(0, corner.Y, corner.Z), palette, corner.X * 2, storeys);

            foreach (var banner in site.At(0, corner.Y - 0.4f, corner.Z + 0.4f).Row(2, corner.X * 1.7f))
            {
                banner.Banner(palette.Noble);
            }
        },
        DrawLamps,
        (site, palette, storeys) => site.At(0, corner.Y - 0.4f, middle)
            .Box((corner.X * 2) + 0.4f, 0.3f * storeys, ((corner.Z - middle) * 2) + 0.6f, palette.Noble, 0.08f),
    ];

    /// <summary>Another counter under a roof of its own, and rooms above it.</summary>
    private static void DrawWing(MeshBuilder wing, Ink roof, int storeys)
    {
        const float height = 2.7f;

        for (var i = 0; i < storeys; i++)
        {
            var storey = wing.At(0, i * height, 0);
            storey.Box(2.8f, 2.5f, 3, i == 0 ? Paint.Wood.Shade(1.1f) : Paint.White, 0.1f);
            storey.At(0, 2.55f, 1.4f).Awning(3.2f, 2.1f, roof, 5);

            if (i > 0)
            {
                storey.At(0, 0.9f, 1.5f).Window(1.8f, 1.1f);
            }
        }

        wing.At(0, 1.2f, 1.7f).Box(2.5f, 0.22f, 0.9f, Paint.White, 0.08f);
        wing.At(0, ((storeys - 1) * height) + 2.5f, -0.5f).Box(3.1f, 0.35f, 2.3f, roof.Shade(0.9f));
    }

    /// <summary>Beams around the roof, and flags at its ends.</summary>
    private static void DrawTrim(MeshBuilder site, Palette palette, int storeys)
    {
        site.At(0, 2.72f, 2.2f).Box(6.9f, 0.6f, 0.6f, palette.Noble, 0.1f);
        site.At(0, 3.2f, -0.2f).Box(6.9f, 0.6f, 0.7f, palette.Noble, 0.1f);
        site.At(0, 2.95f, -2.5f).Box(6.9f, 0.7f, 0.6f, palette.Noble, 0.1f);
        DrawFlags(site.At(0, 2.8f, -2), palette, 11, storeys);
    }

    /// <summary>Leads to the door, and later through golden gates.</summary>
    private static void DrawCarpet(MeshBuilder site, Palette palette, int gates)
    {
        site.At(0, 0.36f, 2).Box(2.2f, 0.08f, 1.5f, Paint.Red, 0);
        site.At(0, 0, 4.2f).Box(2.2f, 0.1f, 3, Paint.Red, 0);

        foreach (var side in site.At(0, 0, 4.2f).BothSides())
        {
            foreach (var z in (ReadOnlySpan<float>)[-1, 1.2f])
            {
                side.At(1.6f, 0, z).Cylinder(0.2f, 1.2f, palette.Treasure, segments: 8);
                side.At(1.6f, 1.3f, z).Ball(0.32f, palette.Treasure, 6, 4);
            }

            side.At(1.6f, 0.85f, 0.1f).Box(0.16f, 0.16f, 2.2f, Paint.Red, 0);
        }

        for (var i = 1; i < gates; i++)
        {
            var gate = site.At(0, 0, 5.6f - (i * 1.1f));

            foreach (var post in gate.Row(2, 3.2f))
            {
                post.Box(0.36f, 2.4f, 0.36f, palette.Treasure, 0);
            }

            gate.At(0, 2.4f, 0).Box(4.2f, 0.36f, 0.5f, Paint.Red, 0.08f);
        }
    }

    /// <summary>Rooms over the roof, one on each side of the coin.</summary>
    private static void DrawTurrets(MeshBuilder roof, Palette palette, float distance, int storeys)
    {
        foreach (var turret in roof.Row(2, distance))
        {
            for (var i = 0; i < storeys; i++)
            {
                var storey = turret.At(0, i * 2.3f, 0);
                storey.Box(1.9f, 1.7f, 1.9f, Paint.White);
                storey.At(0, 0.4f, 0.95f).Window(0.8f, 0.9f);
                storey.At(0, 1.7f, 0).PyramidRoof(1.75f, 1.7f, palette.Warm);
            }
        }
    }

    /// <summary>Nobody has time to put it away.</summary>
    private static void DrawTreasure(MeshBuilder front, Palette palette, float distance, int storeys)
    {
        foreach (var table in front.Row(2, distance))
        {
            table.Box(3, 1, 2.6f, palette.Cool, 0);
            table.At(-0.8f, 1, -0.6f, scale: 1.8f).CoinPiles(palette, 1 + (storeys * 4), storeys * 2);
        }
    }

    private static void DrawFlags(MeshBuilder roof, Palette palette, float distance, int storeys)
    {
        foreach (var side in roof.Row(2, distance))
        {
            for (var i = 0; i < storeys; i++)
            {
                side.At(0, 0, -i * 1.3f).Flag(palette.Treasure, 3 + (i * 1.2f));
            }
        }
    }

    /// <summary>So that one finds the way in at night.</summary>
    private static void DrawLamps(MeshBuilder site, Palette palette, int pairs)
    {
        for (var i = 0; i < pairs; i++)
        {
            foreach (var lamp in site.At(0, 0, 6 - (i * 0.2f), scale: 1.2f).Row(2, 4.4f + (i * 2)))
            {
                lamp.Box(0.6f, 0.4f, 0.6f, palette.Treasure, 0);
                lamp.Box(0.24f, 2 + (i * 0.5f), 0.24f, palette.Treasure, 0);
                lamp.At(0, 2.3f + (i * 0.5f), 0).Ball(0.5f, Paint.Lamp, 8, 4);
            }
        }
    }
}
