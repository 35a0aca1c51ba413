using System.Numerics;

namespace Engine.Meshes;

/// <summary>Fills an outline with triangles by cutting off one corner after another.</summary>
internal sealed class Triangulation
{
    private readonly Vector2[] points;
    private readonly List<int> ring = [];
    private readonly List<(int A, int B, int C)> triangles = [];

    private Triangulation(IReadOnlyList<IReadOnlyList<Vector2>> rings)
    {
        points = [.. rings.SelectMany(outline => outline)];
        var first = 0;
        var holes = new List<int[]>();

        foreach (var outline in rings)
        {
            int[] corners = [.. Enumerable.Range(first, outline.Count)];
            var isHole = first > 0;

            if (Outlines.SignedArea(outline) > 0 == isHole)
            {
                Array.Reverse(corners);
            }

            if (isHole)
            {
                holes.Add(corners);
            }
            else
            {
                ring.AddRange(corners);
            }

            first += outline.Count;
        }

        foreach (var hole in holes.OrderByDescending(hole => hole.Max(corner => points[corner].X)))
        {
            Join(hole);
        }

        CutCorners();
    }

    /// <summary>Triangles that look up, as indices into the points of all rings in order.</summary>
    /// <param name="rings">The outer outline, then its holes, in either direction.</param>
    public static IReadOnlyList<(int A, int B, int C)> Of(IReadOnlyList<IReadOnlyList<Vector2>> rings) =>
        new Triangulation(rings).triangles;

    /// <summary>Makes a hole part of the outline by a cut from its rightmost corner to the right.</summary>
    private void Join(int[] hole)
    {
        var start = Array.IndexOf(hole, hole.MaxBy(corner => points[corner].X));
        var bridge = FindBridge(points[hole[start]]);
        int[] detour = [.. hole[start..], .. hole[..start], hole[start], ring[bridge]];
        ring.InsertRange(bridge + 1, detour);
    }

    private int FindBridge(Vector2 from)
    {
        var (found, nearest) = (-1, float.MaxValue);

        for (var i = 0; i < ring.Count; i++)
        {
            var (a, b) = (points[ring[i]], points[ring[(i + 1) % ring.Count]]);

            // Only edges that the outline passes with its inside towards the hole.
            if (a.Y > from.Y || b.Y < from.Y || a.Y == b.Y)
            {
                continue;
            }

            var x = a.X + ((from.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X));

            if (x >= from.X && x < nearest)
            {
                (found, nearest) = (a.X > b.X ? i : (i + 1) % ring.Count, x);
            }
        }

        return found < 0 ? NearestCorner(from) : UncoveredCorner(from, new Vector2(nearest, from.Y), found);
    }

    /// <summary>If corners stand in the way to the chosen one, the one closest to the line of sight wins.</summary>
    private int UncoveredCorner(Vector2 from, Vector2 hit, int chosen)
    {
        var (best, steepest) = (chosen, float.MaxValue);
        var target = points[ring[chosen]];

        for (var i = 0; i < ring.Count; i++)
        {
            var point = points[ring[i]];

            if (point.X < from.X || point == from || !IsWithin(point, from, hit, target) || !OpensTowards(i, from))
            {
                continue;
            }

            var steepness = MathF.Abs(point.Y - from.Y) / MathF.Max(point.X - from.X, 1e-6f);

            if (steepness < steepest)
            {
                (best, steepest) = (i, steepness);
            }
        }

        return best;
    }

    /// <summary>Whether the board lies between a corner and a point: corners at one place differ in this.</summary>
    private bool OpensTowards(int index, Vector2 point)
    {
        var corner = points[ring[index]];
        var before = points[ring[(index + ring.Count - 1) % ring.Count]];
        var after = points[ring[(index + 1) % ring.Count]];

        return Turn(before, corner, after) >= 0
            ? Turn(before, corner, point) >= 0 && Turn(corner, after, point) >= 0
            : Turn(before, corner, point) >= 0 || Turn(corner, after, point) >= 0;
    }

    private int NearestCorner(Vector2 from) =>
        Enumerable.Range(0, ring.Count).MinBy(i => Vector2.DistanceSquared(points[ring[i]], from));

    private void CutCorners()
    {
        var (index, misses) = (0, 0);

        while (ring.Count > 3 && misses < ring.Count)
        {
            index %= ring.Count;
            var a = ring[(index + ring.Count - 1) % ring.Count];
            var b = ring[index];
            var c = ring[(index + 1) % ring.Count];

            if (IsFree(a, b, c))
            {
                triangles.Add((a, c, b));
                ring.RemoveAt(index);
                misses = 0;
            }
            else
            {
                misses++;
            }

            index++;
        }

        if (ring.Count == 3)
        {
            triangles.Add((ring[0], ring[2], ring[1]));
        }
    }

    /// <summary>Whether the corner b points outwards and no other corner lies in its triangle.</summary>
    private bool IsFree(int a, int b, int c)
    {
        var (from, corner, to) = (points[a], points[b], points[c]);

        if (Turn(from, corner, to) <= 1e-7f)
        {
            return false;
        }

        foreach (var other in ring)
        {
            var point = points[other];

            if (point != from && point != corner && point != to && IsWithin(point, from, corner, to))
            {
                return false;
            }
        }

        return true;
    }

    private static bool IsWithin(Vector2 point, Vector2 a, Vector2 b, Vector2 c)
    {
        var (first, second, third) = (Turn(a, b, point), Turn(b, c, point), Turn(c, a, point));
        return (first >= 0 && second >= 0 && third >= 0) || (first <= 0 && second <= 0 && third <= 0);
    }

    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => Outlines.Cross(b - a, c - a);
}
