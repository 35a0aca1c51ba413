using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What travellers in the desert bring, and where they rest.</summary>
internal static class Caravan
{
    private static readonly Ink Fur = 0xB97A4C;
    private static readonly Ink Bone = 0xFFF3DC;
    private static readonly Ink WetSand = 0xDB9A66;
    private static readonly Ink Shallows = new(0x43D2CA, Surface.Gem);
    private static readonly Ink Depths = new(0x26AEB8, Surface.Gem);

    public static void Camel(MeshBuilder mesh)
    {
        mesh.At(0, 1.65f, 0).Lump(0.66f, 0.6f, 1.15f, Fur, 0.03f, 0.2f);
        mesh.At(0, 2.2f, -0.1f).Lump(0.44f, 0.55f, 0.52f, Fur.Shade(1.06f), 0.03f, 0.2f);
        mesh.At(0, 1.5f, -0.1f).Box(1.42f, 0.75f, 0.9f, Palette.Gold.Warm, 0.2f, topWidth: 0.72f);
        mesh.At(0, 1.48f, -0.1f).Box(1.46f, 0.16f, 0.94f, Paint.Helmet, 0);
        mesh.At(0, 1.2f, -1.15f, pitch: 14).Cylinder(0.07f, 0.7f, Fur.Shade(0.8f), segments: 5);

        foreach (var leg in mesh.Corners(0.36f, 0.74f))
        {
            leg.Lathe([(0.19f, 0), (0.15f, 0.2f), (0.16f, 0.7f), (0.24f, 1.5f)], Fur.Shade(0.9f), 6, 80);
        }

        mesh.At(0, 1.7f, 1).Attach(static () => new CamelNeck(Fur));
    }

    /// <summary>A round tent of striped cloth; its door looks along +z.</summary>
    public static void Tent(MeshBuilder mesh, Ink ink)
    {
        Vector2[] door = [new(-0.62f, 0), new(0.62f, 0), new(0.1f, 1.5f), new(-0.1f, 1.5f)];
        mesh.StripedCloth(ink, (2.7f, 0), (2.5f, 1.5f), (2.8f, 1.45f), (2.75f, 1.65f), (1.1f, 2.85f), (0.1f, 4.1f));
        mesh.At(0, 0, 2.5f).Plate(door, 0.2f, Paint.Charcoal, rim: 0);
        mesh.At(0, 3.6f, 0).Flag(Palette.Gold.Noble, 1.7f);
    }

    /// <summary>Water under three palms.</summary>
    public static void Oasis(MeshBuilder mesh)
    {
        var random = new Random(2);
        mesh.Pool(3.4f, 1.9f);

        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-3.9f, -1), (3.7f, -1.2f), (-3.1f, 1.6f)])
        {
            Plants.Palm.Grow(mesh.At(x, 0, z), random, 1.05f);
        }
    }

    /// <summary>The same as a strip, for the middle of a road.</summary>
    public static void LongPool(MeshBuilder mesh)
    {
        var random = new Random(2);
        mesh.Pool(5.6f, 1.15f);

        foreach (var x in (ReadOnlySpan<float>)[-8.6f, -7.4f, 7.2f, 8.6f])
        {
            DryPlants.Agave.Grow(mesh.At(x, 0, MathF.Sin(x)), random, 0.85f);
        }
    }

    /// <summary>Somebody large who did not find the water.</summary>
    public static void Bones(MeshBuilder mesh)
    {
        for (var i = 0; i < 4; i++)
        {
            var size = 1.5f - (0.16f * i);
            mesh.At(0, 0, i * -0.9f, scale: size).Tube(
                [new(-1, -0.07f, 0), new(-0.9f, 0.8f, 0), new(0, 1.25f, 0), new(0.9f, 0.8f, 0), new(1, -0.07f, 0)],
                0.1f,
                Bone,
                6);
        }

        mesh.At(0, 0.55f, 1.5f).Lump(0.62f, 0.5f, 0.8f, Bone, 0.05f, 0.4f);
    }

    private static void Pool(this MeshBuilder mesh, float radiusX, float radiusZ)
    {
        Sheet(radiusX + 0.45f, radiusZ + 0.4f, 0.06f, WetSand);
        Sheet(radiusX, radiusZ, 0.1f, Shallows);
        Sheet(radiusX * 0.66f, radiusZ * 0.6f, 0.12f, Depths);

        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = GoldenAngle.SinCos(i);
            mesh.At(cos * (radiusX + 0.3f), 0.1f, sin * (radiusZ + 0.25f), yaw: i * 50)
                .Lump(0.3f, 0.22f, 0.26f, 0xD9A27C, 0.15f, 0.5f);
        }

        void Sheet(float x, float z, float height, Ink ink) =>
            mesh.Slab(Outlines.Blob(0, 0, x, z, 5, 0.08f), 0, height, ink, rim: 0.01f);
    }
}
