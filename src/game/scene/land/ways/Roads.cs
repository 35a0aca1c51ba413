namespace Shaftwell.Scene;

/// <summary>Roads, and the worn ways where a road will be.</summary>
internal static class Roads
{
    private const float KerbWidth = 0.45f;
    private const float KerbHeight = 0.38f;

    /// <summary>So far from the border of its landscape, whatever covers a way dips below the bare soil, which ends it in a clean line.</summary>
    private const float BorderWidth = 1.2f;

    /// <summary>How long it takes to dip.</summary>
    private const float BorderSlope = 1.6f;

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
                (-half - KerbWidth, 0), (-half - KerbWidth + 0.1f, KerbHeight), (-half, KerbHeight),
                (-half + 0.08f, HaulRoad.Thickness), (-outer, HaulRoad.Thickness), (-inner, HaulRoad.Thickness),
                (inner, HaulRoad.Thickness), (outer, HaulRoad.Thickness), (half - 0.08f, HaulRoad.Thickness),
                (half, KerbHeight), (half + KerbWidth - 0.1f, KerbHeight), (half + KerbWidth, 0),
            ],
            band => band switch { 4 or 6 => rut, 3 or 5 or 7 => top, _ => kerb },
            closed: true);

        if (!isDirt)
        {
            mesh.Dashes(road);
        }
    }

    /// <summary>A way that hardly anybody takes: whatever covers the land has grown over it, but for two worn lines.</summary>
    public static void WornWay(this MeshBuilder mesh, HaulRoad road, Terrain terrain, Climate climate)
    {
        var middle = Middle(road, longest: 1);
        DrawStrip([-3.8f, -2.3f, -0.8f, 0.8f, 2.3f, 3.8f], 0.07f, 1);
        DrawStrip([-1.34f, -0.66f], 0.1f, 0.9f);
        DrawStrip([0.66f, 1.34f], 0.1f, 0.9f);

        void DrawStrip(float[] sides, float height, float shade)
        {
            var grid = new Vector3[middle.Count, sides.Length];

            for (var i = 0; i < middle.Count; i++)
            {
                var ahead = middle[(i + 1) % middle.Count] - middle[(i + middle.Count - 1) % middle.Count];
                var right = Vector3.Normalize(new Vector3(-ahead.Z, 0, ahead.X));

                for (var side = 0; side < sides.Length; side++)
                {
                    var spot = middle[i] + (right * sides[side]);
                    var rise = (terrain.DistanceToBorder(SiteMap.FromAbove(spot)) - BorderWidth) / BorderSlope;
                    grid[i, side] = spot + (Vector3.UnitY * height * MathF.Min(rise, 1));
                }
            }

            mesh.Loft(grid, true, (ring, side) =>
            {
                var spot = (grid[ring, side] + grid[ring, side + 1]) / 2;
                return climate[terrain.LandscapeAt(SiteMap.FromAbove(spot))].Lawn.Shade(shade);
            });
        }
    }

    /// <summary>The middle of the way after a distance. From there z leads along it.</summary>
    public static MeshBuilder OnWay(this MeshBuilder mesh, HaulRoad road, float distance, float height, float scale = 1) =>
        mesh.At(SiteMap.Ground(road.Spot(distance), height), road.Heading(distance).Yaw(), scale);

    private static void Dashes(this MeshBuilder mesh, HaulRoad road)
    {
        const float spacing = 3;
        var count = (int)(road.Length / spacing);
        var dash = Outlines.Rectangle(0.28f, 1.3f);

        for (var i = 0; i < count; i++)
        {
            mesh.OnWay(road, road.Length * i / count, HaulRoad.Thickness + 0.03f).Slab(dash, 0, 0, Dash, rim: 0);
        }
    }

    /// <summary>The middle of the road, with long steps where it runs straight.</summary>
    private static IReadOnlyList<Vector3> Middle(HaulRoad road, int longest = 8) =>
        [.. road.Points.Simplify(0.02f, longest).Select(point => SiteMap.Ground(point))];
}
