using System.Numerics;
using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>Roads, and the worn lines where a road will be.</summary>
internal static class Roads
{
    private const float KerbWidth = 0.45f;
    private const float KerbHeight = 0.38f;

    private static readonly Ink Dash = 0xFCEBC0;

    public static void Road(this MeshBuilder mesh, HaulRoad road, Landscape landscape, Climate climate)
    {
        var land = climate[landscape];
        var isDirt = road.Roadway == Roadway.Dirt;
        var (top, rut, kerb) = isDirt
            ? (land.Road, land.Rut, land.Kerb)
            : (Paint.Asphalt, Paint.Asphalt.Shade(0.93f), climate[Landscape.Grassland].Kerb);
        var half = isDirt ? 2.2f : 2.1f;
        var (inner, outer) = (half * 0.24f, half * 0.62f);

        mesh.Sweep(
            Middle(road),
            [
                (-half - KerbWidth, 0),
                (-half - KerbWidth + 0.1f, KerbHeight),
                (-half, KerbHeight),
                (-half + 0.08f, HaulRoad.Thickness),
                (-outer, HaulRoad.Thickness),
                (-inner, HaulRoad.Thickness),
                (inner, HaulRoad.Thickness),
                (outer, HaulRoad.Thickness),
                (half - 0.08f, HaulRoad.Thickness),
                (half, KerbHeight),
                (half + KerbWidth - 0.1f, KerbHeight),
                (half + KerbWidth, 0),
            ],
            band => band switch { 4 or 6 => rut, 3 or 5 or 7 => top, _ => kerb },
            closed: true);

        if (!isDirt)
        {
            mesh.Dashes(road);
        }
    }

    /// <summary>Two lines worn into the ground, in the colour of whatever land they cross.</summary>
    public static void WornLines(this MeshBuilder mesh, HaulRoad road, Terrain terrain, Climate climate)
    {
        var middle = Middle(road);
        var soils = middle.Select(point => climate[terrain.LandscapeAt(new Vector2(point.X, point.Z))].Soil).ToList();

        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var grid = new Vector3[middle.Count, 2];

            for (var i = 0; i < middle.Count; i++)
            {
                var ahead = middle[(i + 1) % middle.Count] - middle[(i + middle.Count - 1) % middle.Count];
                var right = Vector3.Normalize(new Vector3(-ahead.Z, 0, ahead.X));
                grid[i, 0] = middle[i] + (right * (side - 0.34f)) + (Vector3.UnitY * 0.1f);
                grid[i, 1] = grid[i, 0] + (right * 0.68f);
            }

            mesh.Loft(grid, true, (ring, _) => soils[ring].Shade(0.87f));
        }
    }

    private static void Dashes(this MeshBuilder mesh, HaulRoad road)
    {
        const float spacing = 3;
        var count = (int)(road.Length / spacing);
        var dash = Outlines.Rectangle(0.28f, 1.3f);

        for (var i = 0; i < count; i++)
        {
            var distance = road.Length * i / count;
            var spot = road.Spot(distance);
            var yaw = road.Heading(distance).Yaw();
            mesh.At(spot.X, HaulRoad.Thickness + 0.03f, spot.Y, yaw).Slab(dash, 0, 0, Dash, rim: 0);
        }
    }

    /// <summary>The middle of the road, with long steps where it runs straight.</summary>
    private static IReadOnlyList<Vector3> Middle(HaulRoad road) =>
        [.. road.Points.Simplify(0.02f, 8).Select(point => new Vector3(point.X, 0, point.Y))];
}
