using System.Numerics;

namespace Engine.Meshes;

/// <summary>Everything round: a skin over rings that share one profile.</summary>
public sealed partial class MeshBuilder
{
    private const float RoundCrease = 80;

    /// <summary>
    /// A skin over a grid of points, [ring, point of the profile]. Edges stay sharp above the crease angle; a
    /// narrow band borrows the normal of its wide neighbour, which makes cut rims shine as if they were round.
    /// </summary>
    /// <param name="grid">The points; outside is left of the profile when looking along the rings.</param>
    /// <param name="closed">Whether the last ring joins the first.</param>
    /// <param name="ink">The ink for a ring and a band; band 0 lies between the profile's first two points.</param>
    /// <param name="crease">Degrees.</param>
    public void Loft(Vector3[,] grid, bool closed, Func<int, int, Ink> ink, float crease = 42)
    {
        BeginShape();
        var (rings, points) = (grid.GetLength(0), grid.GetLength(1));
        var normals = new LoftNormals(grid, closed, crease);

        for (var band = 0; band < points - 1; band++)
        {
            var first = vertices.Count;

            for (var ring = 0; ring < rings; ring++)
            {
                for (var point = band; point <= band + 1; point++)
                {
                    Vertex(grid[ring, point], normals.At(ring, point, band), ink(ring, band));
                }
            }

            for (var ring = 0; ring < (closed ? rings : rings - 1); ring++)
            {
                var next = (ring + 1) % rings;
                var (low, high) = (first + (ring * 2), first + (ring * 2) + 1);
                var (nextLow, nextHigh) = (first + (next * 2), first + (next * 2) + 1);

                if (!Meet(grid[ring, band], grid[next, band]))
                {
                    Triangle(low, high, nextLow);
                }

                if (!Meet(grid[ring, band + 1], grid[next, band + 1]))
                {
                    Triangle(high, nextHigh, nextLow);
                }
            }
        }
    }

    public void Loft(Vector3[,] grid, bool closed, Ink ink, float crease = 42) =>
        Loft(grid, closed, (_, _) => ink, crease);

    /// <summary>Turns a profile of radii and heights, bottom first, about the vertical axis.</summary>
    /// <param name="profile">Radius and height of each point.</param>
    /// <param name="ink">The ink for each band between two points.</param>
    /// <param name="segments">How many sides it has.</param>
    /// <param name="crease">Degrees above which an edge stays sharp.</param>
    public void Lathe(
        ReadOnlySpan<(float Radius, float Height)> profile, Func<int, Ink> ink, int segments, float crease = 42)
    {
        var grid = new Vector3[segments, profile.Length];

        for (var ring = 0; ring < segments; ring++)
        {
            var (sin, cos) = MathF.SinCos(ring * MathF.Tau / segments);

            for (var point = 0; point < profile.Length; point++)
            {
                var (radius, height) = profile[point];
                grid[ring, point] = new Vector3(cos * radius, height, sin * radius);
            }
        }

        Loft(grid, true, (_, band) => ink(band), crease);
    }

    public void Lathe(
        ReadOnlySpan<(float Radius, float Height)> profile, Ink ink, int segments, float crease = 42) =>
        Lathe(profile, _ => ink, segments, crease);

    /// <summary>An upright cylinder, or a cone with a top radius of its own.</summary>
    public void Cylinder(
        float radius,
        float height,
        Ink ink,
        float? topRadius = null,
        float rim = 0.1f,
        int segments = 12,
        bool hasBase = false)
    {
        var top = topRadius ?? radius;
        rim = MathF.Min(rim, MathF.Min(top * 0.5f, height * 0.4f));
        (float Radius, float Height)[] start = hasBase ? [(0, 0), (radius - rim, 0), (radius, rim)] : [(radius, 0)];
        (float Radius, float Height)[] shoulder = [(float.Lerp(top, radius, rim / height), height - rim)];
        Lathe([.. start, .. shoulder, .. rim > 0 ? [(top - rim, height)] : shoulder[1..], (0, height)], ink, segments);
    }

    /// <summary>The upper half of a ball.</summary>
    public void Dome(float radius, float height, Ink ink, int segments = 12, int steps = 4) =>
        Lathe(Arc(radius, height, 0, steps), ink, segments, RoundCrease);

    /// <summary>A ball around the place itself.</summary>
    public void Ball(float radius, Ink ink, int segments = 10, int steps = 6) =>
        Lathe(Arc(radius, radius, -MathF.PI / 2, steps), ink, segments, RoundCrease);

    public void Tube(IReadOnlyList<Vector3> path, float radius, Ink ink, int segments = 8, bool closed = false)
    {
        var grid = new Vector3[path.Count, segments + 1];
        var start = Heading(path, 0, closed);
        var side = Vector3.Cross(MathF.Abs(start.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY, start);

        for (var ring = 0; ring < path.Count; ring++)
        {
            // Each ring follows the one before, so that the skin never twists.
            var ahead = Heading(path, ring, closed);
            side = Unit(side - (ahead * Vector3.Dot(side, ahead)));
            var up = Vector3.Cross(ahead, side);

            for (var point = 0; point <= segments; point++)
            {
                var (sin, cos) = MathF.SinCos(point * MathF.Tau / segments);
                grid[ring, point] = path[ring] + (((side * cos) + (up * sin)) * radius);
            }
        }

        Loft(grid, closed, ink, RoundCrease);
    }

    /// <summary>Draws a profile along a path on the ground: roads, kerbs, rails, belts.</summary>
    /// <param name="path">The middle of it.</param>
    /// <param name="profile">Distances to the right of the way ahead, leftmost first, and heights.</param>
    /// <param name="ink">The ink for each band between two points of the profile.</param>
    /// <param name="closed">Whether the path ends where it begins.</param>
    public void Sweep(
        IReadOnlyList<Vector3> path,
        ReadOnlySpan<(float Right, float Height)> profile,
        Func<int, Ink> ink,
        bool closed = false)
    {
        var grid = new Vector3[path.Count, profile.Length];

        for (var ring = 0; ring < path.Count; ring++)
        {
            var ahead = Heading(path, ring, closed);
            var right = Unit(new Vector3(-ahead.Z, 0, ahead.X));

            for (var point = 0; point < profile.Length; point++)
            {
                var (way, height) = profile[point];
                grid[ring, point] = path[ring] + (right * way) + (Vector3.UnitY * height);
            }
        }

        Loft(grid, closed, (_, band) => ink(band));
    }

    private static (float Radius, float Height)[] Arc(float radius, float height, float from, int steps)
    {
        var profile = new (float Radius, float Height)[steps + 1];

        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(float.Lerp(from, MathF.PI / 2, (float)i / steps));
            profile[i] = (i == steps || cos < 1e-4f ? 0 : cos * radius, sin * height);
        }

        return profile;
    }

    private static Vector3 Heading(IReadOnlyList<Vector3> path, int index, bool closed)
    {
        var last = path.Count - 1;
        var before = index > 0 ? index - 1 : closed ? last : 0;
        var after = index < last ? index + 1 : closed ? 0 : last;
        return Unit(path[after] - path[before]);
    }

    private static bool Meet(Vector3 a, Vector3 b) => (a - b).LengthSquared() < 1e-8f;
}
