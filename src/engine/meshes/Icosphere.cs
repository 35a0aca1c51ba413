/*
 * Supplies two unit balls, with 20 and 80 triangles, as points and index triples. Coarse is
 * written out, and Fine is split from it once. MeshBuilder.Lump scales and roughens the points
 * into its own array, so these shared ones must stay unchanged.
 */
using System.Numerics;

namespace Engine.Meshes;

/// <summary>A ball of equal triangles.</summary>
internal sealed record Icosphere(Vector3[] Points, int[] Triangles)
{
    private const float Golden = 1.618034f;

    public static readonly Icosphere Coarse = new(
        [
            .. new Vector3[]
            {
                new(-1, Golden, 0), new(1, Golden, 0), new(-1, -Golden, 0), new(1, -Golden, 0),
                new(0, -1, Golden), new(0, 1, Golden), new(0, -1, -Golden), new(0, 1, -Golden),
                new(Golden, 0, -1), new(Golden, 0, 1), new(-Golden, 0, -1), new(-Golden, 0, 1),
            }.Select(Vector3.Normalize),
        ],
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11,
            1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9,
            4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ]);

    /// <summary>
    /// Must stay below Coarse, since static fields are set in written order.
    /// </summary>
    public static readonly Icosphere Fine = Coarse.Split();

    /// <summary>Each triangle becomes four.</summary>
    private Icosphere Split()
    {
        var points = new List<Vector3>(Points);
        var middles = new Dictionary<(int, int), int>();
        var triangles = new List<int>();

        for (var i = 0; i < Triangles.Length; i += 3)
        {
            var (a, b, c) = (Triangles[i], Triangles[i + 1], Triangles[i + 2]);
            var (ab, bc, ca) = (Middle(a, b), Middle(b, c), Middle(c, a));
            // Three corners and the middle, all wound like the parent.
            triangles.AddRange([a, ab, ca, b, bc, ab, c, ca, bc, ab, bc, ca]);
        }

        return new Icosphere([.. points], [.. triangles]);

        int Middle(int a, int b)
        {
            // Neighbours walk a shared edge in opposite directions, 0 to 11 and 11 to 0; sorting
            // gives both the key (0, 11) and one point, 12.
            var key = (Math.Min(a, b), Math.Max(a, b));

            if (!middles.TryGetValue(key, out var middle))
            {
                middle = points.Count;
                middles[key] = middle;
                // Pushed out to length 1, as the plain middle lies inside the ball.
                points.Add(Vector3.Normalize(points[a] + points[b]));
            }

            return middle;
        }
    }
}
