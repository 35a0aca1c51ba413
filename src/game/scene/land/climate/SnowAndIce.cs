using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What winter builds, and what it makes of the water.</summary>
internal static class SnowAndIce
{
    public static readonly Ink ClearIce = new(0xBFE6F6, Surface.Gem);

    private const float IceLevel = Sea.Level + 0.4f;

    private static readonly Ink IceEdge = 0x9CC9E8;
    private static readonly Ink Joint = 0xB9D3EE;

    /// <summary>A house of snow; its tunnel looks along +z.</summary>
    public static void Igloo(MeshBuilder mesh)
    {
        mesh.Lathe(
            [
                (2.3f, 0), (2.25f, 0.7f), (2.16f, 0.76f), (1.95f, 1.35f), (1.85f, 1.42f), (1.3f, 2), (1.2f, 2.05f),
                (0, 2.4f),
            ],
            band => band % 2 == 1 ? Joint : Paint.Snow,
            14);
        mesh.At(0, 0, 2).Plate(Openings.Arch(1.05f, 0.5f), 1.6f, Paint.Snow);
        mesh.At(0, 0, 2.85f).Plate(Openings.Arch(0.7f, 0.4f), 0.1f, 0x4A5E8C, rim: 0);
        mesh.At(1.7f, 0, 2.6f).Flag(Palette.Gold.Warm, 2.6f);
    }

    /// <summary>Three penguins on a plate of ice, who wait for somebody.</summary>
    public static void Penguins(MeshBuilder mesh)
    {
        mesh.Slab(Outlines.Blob(0, 0.2f, 3.4f, 1.6f, 4, 0.08f), 0, 0.12f, ClearIce, rim: 0.03f);

        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-2.2f, 0), (0, 0.7f), (2.1f, -0.1f)])
        {
            mesh.At(x, 0, z, yaw: -10 - (18 * x)).Attach(static () => new Penguin());
        }
    }

    /// <summary>Ice to skate on, with people who have the day off.</summary>
    public static void Rink(MeshBuilder mesh)
    {
        const float height = 0.08f;
        mesh.Slab(Outlines.Round(19.4f, 2.6f, 1.25f, 6), 0, height, ClearIce, rim: 0.02f);

        // Blades have left their marks.
        foreach (var (x, radius) in (ReadOnlySpan<(float, float)>)[(-4.6f, 4.2f), (3.2f, 5.5f), (6, 2)])
        {
            var mark = Outlines.Blob(x, 0, radius, 0.5f + (0.1f * radius), 3);
            mesh.Sweep(
                [.. mark.Select(spot => SiteMap.Ground(spot, height))],
                [(-0.05f, 0.01f), (0.05f, 0.01f)],
                _ => Paint.Snow,
                closed: true);
        }

        foreach (var (i, shirt) in ((Ink[])[Palette.Gold.Warm, Palette.Gold.Noble, Palette.Gold.Cool]).Index())
        {
            mesh.At(0, height, (i - 1) * 0.6f).Attach(() => new Skater(shirt, 7.6f, 9 + (i * 2.4f)));
        }
    }

    /// <summary>Ice holds on to the shore, and floes drift before it.</summary>
    public static void Floes(MeshBuilder mesh)
    {
        var random = new Random(6);
        var edge = Coast.Shore.Widen(spot => 5.6f + (3.2f * Terrain.Wobble(spot * 1.3f)));
        var ice = new Ink(0xDCEBFA, Surface.Snow);
        mesh.Slab(edge, IceLevel - 0.8f, IceLevel, ice, IceEdge, cuts: [Coast.Shore.Widen(_ => 1.5f)]);
        var way = new Track([.. Coast.Shore.Widen(_ => 13).Select(spot => SiteMap.Ground(spot))], isClosed: true);
        var crowd = new Crowd();

        for (var distance = 0f; distance < way.Length; distance += 2.5f)
        {
            var size = 1 + (1.4f * random.NextSingle());
            var spot = way.PositionAt(distance) + (new Vector3(random.NextSingle(), 0, random.NextSingle()) * 8);
            var place = new Vector2(spot.X - 4, spot.Z - 4);

            if (Waters.AreFree(place) && crowd.TryTake(place, 4))
            {
                var floe = Outlines.Blob(place.X, place.Y, size * 1.3f, size, random.Next(99), 0.2f, 9);
                mesh.Slab(floe, IceLevel - 0.8f, IceLevel - 0.05f, Paint.Snow, IceEdge, 0.14f);
            }
        }
    }
}
