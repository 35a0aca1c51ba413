namespace Shaftwell.Scene;

/// <summary>Walls, roofs and the ground they stand on.</summary>
internal static class Houses
{
    /// <summary>How far a building stands above the ground.</summary>
    public const float PlinthHeight = 0.35f;

    /// <summary>The stone slab below a building; gives the place on top of it.</summary>
    public static MeshBuilder Plinth(
        this MeshBuilder mesh, Palette palette, float width, float depth, float corner = 1.5f)
    {
        mesh.Slab(Outlines.Round(width, depth, corner), 0, PlinthHeight, palette.Plinth, palette.PlinthSide, 0.15f);
        return mesh.At(0, PlinthHeight, 0);
    }

    /// <summary>Four walls with a coloured foot under a gable roof, whose ridge runs along x.</summary>
    public static void House(
        this MeshBuilder mesh,
        float width,
        float height,
        float depth,
        Ink wall,
        Ink foot,
        Ink roof,
        float roofHeight,
        int ribs = 5)
    {
        mesh.Box(width, height, depth, wall, 0.18f);
        mesh.Box(width + 0.2f, height * 0.22f, depth + 0.2f, foot, 0.1f);
        mesh.At(0, height - 0.1f, 0).Gable(width, depth, roofHeight, roof, wall, ribs: ribs);
    }

    /// <summary>A small house with a door, to keep things in.</summary>
    public static void Shed(this MeshBuilder mesh, Palette palette, Ink roof, Ink door)
    {
        mesh.House(3, 2.3f, 2.6f, palette.Wall, palette.Brick, roof, 1.4f, 4);
        mesh.At(0, 0, 1.3f).Door(door, 1.2f, 1.6f);
    }

    /// <summary>A gable roof with ribs. Its ridge runs along x.</summary>
    public static void Gable(
        this MeshBuilder mesh,
        float width,
        float depth,
        float height,
        Ink roof,
        Ink wall,
        float overhang = 0.5f,
        int ribs = 5)
    {
        const float thickness = 0.38f;
        Vector2[] triangle = [new(-depth / 2, 0), new(depth / 2, 0), new(0, height)];
        mesh.At(0, 0, 0, yaw: 90).Plate(triangle, width - 0.1f, wall, rim: 0.03f);

        var run = (depth / 2) + overhang;
        var slope = MathF.Atan2(height, depth / 2);
        var (length, full) = (run / MathF.Cos(slope), width + (overhang * 2));

        foreach (var side in (ReadOnlySpan<float>)[0, 180])
        {
            var half = mesh.At(0, height, 0, yaw: side).At(0, 0, 0, pitch: float.RadiansToDegrees(slope));
            half.At(0, 0, length / 2).Box(full, thickness, length, roof, 0.14f);

            foreach (var rib in half.At(0, 0, length / 2).Row(ribs, (full - 0.5f) / (ribs - 1)))
            {
                rib.Box(0.24f, thickness + 0.13f, length + 0.04f, roof.Shade(1.1f), 0.1f);
            }
        }

        mesh.At(0, height + thickness - 0.2f, 0).Box(full + 0.2f, 0.38f, 0.6f, roof.Shade(1.14f), 0.14f);
    }

    /// <summary>A square roof with a tip. Its radius is that of its corners.</summary>
    public static void PyramidRoof(this MeshBuilder mesh, float radius, float height, Ink ink) => mesh.At(0, 0, 0, yaw: 45).Lathe(
        [(radius, 0), (radius, 0.3f), (radius * 0.11f, height), (0, height + 0.05f)], ink, segments: 4, crease: 30);

    /// <summary>A striped awning that slopes towards the front.</summary>
    public static void Awning(this MeshBuilder mesh, float width, float depth, Ink ink, int stripes = 6)
    {
        var stripe = width / stripes;

        foreach (var (i, place) in mesh.At(0, 0, 0, pitch: 12).Row(stripes, stripe).Index())
        {
            place.Box(stripe + 0.01f, 0.2f, depth, i % 2 == 0 ? ink : Paint.White, 0.07f);
        }
    }

    /// <summary>A round roof of gold with a tip.</summary>
    public static void GoldDome(this MeshBuilder mesh, Palette palette, float radius)
    {
        mesh.Cylinder(radius * 1.12f, 0.3f, palette.Treasure, segments: 14);
        mesh.At(0, 0.28f, 0).Dome(radius, radius, palette.Treasure, 16, 5);
        mesh.At(0, 0.2f + radius, 0).Cylinder(0.2f, 0.5f, palette.Treasure, 0.08f, segments: 7);
    }

    public static void Column(this MeshBuilder mesh, float height, Ink? capital = null) =>
        mesh.Lathe(
            [
                (0.6f, 0), (0.6f, 0.3f), (0.44f, 0.42f), (0.39f, height - 0.5f), (0.58f, height - 0.35f),
                (0.58f, height),
            ],
            band => band >= 3 && capital is { } ink ? ink : Paint.White,
            segments: 10);
}
