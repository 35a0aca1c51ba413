using System.Numerics;

namespace Engine.Meshes;

/// <summary>Decides where the skin over a grid of points is smooth and where it has an edge.</summary>
internal sealed class LoftNormals
{
    private const float NarrowBand = 0.3f;

    private readonly Vector3[,] bands;
    private readonly float[] widths;
    private readonly float smoothest;

    /// <param name="grid">The points, [ring, point of the profile].</param>
    /// <param name="closed">Whether the last ring joins the first.</param>
    /// <param name="crease">Degrees above which an edge stays sharp.</param>
    public LoftNormals(Vector3[,] grid, bool closed, float crease)
    {
        var (rings, count) = (grid.GetLength(0), grid.GetLength(1) - 1);
        smoothest = MathF.Cos(float.DegreesToRadians(crease));
        bands = new Vector3[rings, count];
        widths = new float[count];

        for (var ring = 0; ring < rings; ring++)
        {
            var before = ring > 0 ? ring - 1 : closed ? rings - 1 : 0;
            var after = ring < rings - 1 ? ring + 1 : closed ? 0 : ring;

            for (var band = 0; band < count; band++)
            {
                var along = grid[after, band] - grid[before, band] + grid[after, band + 1] - grid[before, band + 1];
                var across = grid[ring, band + 1] - grid[ring, band];
                bands[ring, band] = MeshBuilder.Unit(Vector3.Cross(across, along));
                widths[band] = MathF.Max(widths[band], across.Length());
            }
        }
    }

    /// <summary>The normal at a point for one of the two bands that meet there.</summary>
    public Vector3 At(int ring, int point, int band)
    {
        var own = bands[ring, band];
        var neighbour = point == band ? band - 1 : band + 1;

        if (neighbour < 0 || neighbour >= widths.Length || widths[neighbour] < widths[band] * NarrowBand)
        {
            return own;
        }

        var other = bands[ring, neighbour];

        if (widths[band] < widths[neighbour] * NarrowBand)
        {
            return other;
        }

        return Vector3.Dot(own, other) > smoothest ? MeshBuilder.Unit(own + other) : own;
    }
}
