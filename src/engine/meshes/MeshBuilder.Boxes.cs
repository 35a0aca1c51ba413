using System.Numerics;

namespace Engine.Meshes;

public sealed partial class MeshBuilder
{
    /// <summary>Rims below this can't be seen, so the box saves their triangles.</summary>
    private const float SmallestRim = 0.061f;

    private static readonly int[] BoxFaces = FindBoxFaces();
    private static readonly int[] BoxRims = FindBoxRims();

    /// <summary>
    /// A box that stands on the middle of its base. Its rims are cut off, and since they share the normals of the
    /// faces they shine as if they were round.
    /// </summary>
    /// <param name="width">Along x.</param>
    /// <param name="height">Along y.</param>
    /// <param name="depth">Along z.</param>
    /// <param name="ink">What it is painted with.</param>
    /// <param name="rim">How much of each edge is cut off.</param>
    /// <param name="topWidth">The width of the top as a share of the base.</param>
    /// <param name="topDepth">The depth of the top as a share of the base.</param>
    /// <param name="lean">How far the top is pushed along z.</param>
    public void Box(
        float width,
        float height,
        float depth,
        Ink ink,
        float rim = 0.12f,
        float topWidth = 1,
        float topDepth = 1,
        float lean = 0)
    {
        BeginShape();
        rim = MathF.Min(rim, MathF.Min(width, MathF.Min(height, depth)) * 0.45f);
        rim = rim <= SmallestRim ? 0 : rim;
        var half = new Vector3(width, height, depth) / 2;
        Span<Vector3> corners = stackalloc Vector3[24];

        for (var i = 0; i < corners.Length; i++)
        {
            var corner = BoxCorner(i / 3) * (half - (rim * (Vector3.One - Axis(i % 3))));
            var rise = (corner.Y + half.Y) / height;
            corners[i] = new Vector3(
                corner.X * float.Lerp(1, topWidth, rise),
                corner.Y + half.Y,
                (corner.Z * float.Lerp(1, topDepth, rise)) + (lean * rise));
        }

        var first = vertices.Count;

        for (var i = 0; i < corners.Length; i++)
        {
            var isTop = BoxCorner(i / 3).Y > 0;
            Vertex(corners[i], BoxNormal(corners, i), ink, isTop ? 1 : 0.82f);
        }

        AddBoxTriangles(BoxFaces, first);

        if (rim > 0)
        {
            AddBoxTriangles(BoxRims, first);
        }
    }

    private void AddBoxTriangles(int[] triangles, int first)
    {
        for (var i = 0; i < triangles.Length; i += 3)
        {
            Triangle(first + triangles[i], first + triangles[i + 1], first + triangles[i + 2]);
        }
    }

    /// <summary>Each corner of the cube has three vertices, one for each face that meets there.</summary>
    private static int BoxVertex(int corner, int axis) => (corner * 3) + axis;

    private static Vector3 BoxCorner(int corner) =>
        new(((corner & 1) * 2) - 1, ((corner >> 1 & 1) * 2) - 1, ((corner >> 2 & 1) * 2) - 1);

    private static Vector3 Axis(int axis) =>
        axis switch { 0 => Vector3.UnitX, 1 => Vector3.UnitY, _ => Vector3.UnitZ };

    /// <summary>The normal of the face that a vertex belongs to.</summary>
    private static Vector3 BoxNormal(ReadOnlySpan<Vector3> corners, int vertex)
    {
        var (corner, axis) = (vertex / 3, vertex % 3);
        var side = corner & (1 << axis);
        var (next, last) = (1 << ((axis + 1) % 3), 1 << ((axis + 2) % 3));
        var origin = corners[BoxVertex(side, axis)];
        var normal = Vector3.Cross(
            corners[BoxVertex(side | next, axis)] - origin,
            corners[BoxVertex(side | last, axis)] - origin);
        return Unit(side == 0 ? -normal : normal);
    }

    private static int[] FindBoxFaces()
    {
        var triangles = new List<int>();

        for (var axis = 0; axis < 3; axis++)
        {
            var (next, last) = (1 << ((axis + 1) % 3), 1 << ((axis + 2) % 3));

            foreach (var side in (int[])[0, 1 << axis])
            {
                int[] face = [side, side | next, side | next | last, side | last];
                AddFacing(triangles, (face[0], axis), (face[1], axis), (face[2], axis));
                AddFacing(triangles, (face[0], axis), (face[2], axis), (face[3], axis));
            }
        }

        return [.. triangles];
    }

    private static int[] FindBoxRims()
    {
        var triangles = new List<int>();

        for (var axis = 0; axis < 3; axis++)
        {
            var (next, last) = ((axis + 1) % 3, (axis + 2) % 3);

            foreach (var edge in (int[])[0, 1 << axis, 1 << next, 1 << axis | 1 << next])
            {
                var end = edge | 1 << last;
                AddFacing(triangles, (edge, axis), (end, axis), (end, next));
                AddFacing(triangles, (edge, axis), (end, next), (edge, next));
            }
        }

        for (var corner = 0; corner < 8; corner++)
        {
            AddFacing(triangles, (corner, 0), (corner, 1), (corner, 2));
        }

        return [.. triangles];
    }

    /// <summary>Adds a triangle of the cube in the order that makes it face outwards.</summary>
    private static void AddFacing(List<int> triangles, params ReadOnlySpan<(int Corner, int Axis)> vertices)
    {
        Span<Vector3> points = stackalloc Vector3[3];

        for (var i = 0; i < 3; i++)
        {
            points[i] = BoxCorner(vertices[i].Corner) * (Vector3.One + Axis(vertices[i].Axis));
        }

        var normal = Vector3.Cross(points[1] - points[0], points[2] - points[0]);
        var facesOut = Vector3.Dot(normal, points[0] + points[1] + points[2]) > 0;

        foreach (var i in facesOut ? (int[])[0, 1, 2] : [0, 2, 1])
        {
            triangles.Add(BoxVertex(vertices[i].Corner, vertices[i].Axis));
        }
    }
}
