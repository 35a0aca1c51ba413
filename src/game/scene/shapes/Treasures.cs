using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What all the work is for: ore, bars and coins.</summary>
internal static class Treasures
{
    /// <summary>A heap of ore around its place, with nuggets of the line's treasure.</summary>
    public static void OreHeap(
        this MeshBuilder mesh, Palette palette, float width, float height, float depth, int rocks)
    {
        var (radiusX, radiusZ) = (width / 2, depth / 2);
        mesh.Lump(radiusX, height, radiusZ, palette.Ore, 0.1f, 0.6f);

        for (var i = 0; i < rocks; i++)
        {
            var (sin, cos) = GoldenAngle.SinCos(i);
            var reach = 0.9f * MathF.Sqrt((i + 0.5f) / rocks);
            var rise = height * 0.95f * MathF.Sqrt(1 - (reach * reach));
            var ink = i % 3 == 0 ? palette.Treasure : palette.Ore.Shade(i % 2 == 0 ? 1.2f : 0.85f);
            mesh.At(cos * reach * radiusX, rise, sin * reach * radiusZ, yaw: i * 50)
                .Lump(0.28f, ink, 0.2f, 0.8f);
        }
    }

    public static void Bar(
        this MeshBuilder mesh, Palette palette, float width = 0.5f, float height = 0.32f, float length = 1.05f) =>
        mesh.Box(width, height, length, palette.Treasure, 0.07f, topWidth: 0.72f, topDepth: 0.84f);

    /// <summary>The emblem of a line: a bar of gold, or a cut gem.</summary>
    public static void Treasure(this MeshBuilder mesh, Palette palette)
    {
        if (palette.Treasure.Surface == Surface.Gem)
        {
            mesh.Gem(palette.Treasure);
        }
        else
        {
            mesh.At(0, 0, 0, yaw: 60).Bar(palette, 0.65f, 0.42f, 1.35f);
        }
    }

    /// <summary>One of those that the player pays with, if it has no other colour. Its top is no plain: from there it would be a flat disc.</summary>
    public static void Gem(this MeshBuilder mesh, Ink? ink = null) =>
        mesh.Lathe([(0, 0), (0.75f, 0.85f), (0.5f, 1.2f), (0, 1.42f)], ink ?? Paint.Gem, 6, 5);

    /// <summary>Open at the top, for whatever wears it.</summary>
    /// <param name="mesh">The middle of its foot.</param>
    /// <param name="radius">To its outside.</param>
    /// <param name="height">Of its points.</param>
    public static void Crown(this MeshBuilder mesh, float radius, float height)
    {
        const float thickness = 0.5f, band = 0.9f;
        mesh.Lathe([(radius - thickness, 0), (radius, 0.2f), (radius, band), (radius - thickness, band)], Paint.Gold, segments: 18);

        foreach (var point in mesh.At(0, band - 0.2f, 0).Ring(6, radius - 0.2f))
        {
            point.Stretch(1, 1, 0.4f).Lathe([(radius * 0.4f, 0), (0.15f, height)], Paint.Gold, segments: 8);
        }
    }

    /// <summary>Bars in layers, each with one row less than the one below.</summary>
    public static void BarStack(this MeshBuilder mesh, Palette palette, int rows, int columns, int layers)
    {
        for (var layer = 0; layer < layers; layer++)
        {
            foreach (var row in mesh.At(0, layer * 0.33f, 0).Row(rows - ((layer + 1) / 2), 0.54f))
            {
                foreach (var place in row.At(0, 0, 0, yaw: 90).Row(columns, 1.12f))
                {
                    place.At(0, 0, 0, yaw: 90).Bar(palette);
                }
            }
        }
    }

    /// <summary>A lying coin.</summary>
    public static void Coin(this MeshBuilder mesh, Palette palette, float radius, float thickness, int segments = 14)
    {
        var rim = radius * 0.06f;
        mesh.Lathe(
            [
                (radius * 0.95f, 0), (radius, rim), (radius, thickness - rim), (radius * 0.95f, thickness),
                (radius * 0.8f, thickness), (radius * 0.78f, thickness - rim), (0, thickness - rim),
            ],
            palette.Treasure,
            segments);
    }
}
