using System.Numerics;

namespace Engine.Meshes;

/// <summary>Closed outlines to cut boards from, in either direction, and what one asks about them.</summary>
public static class Outlines
{
    /// <summary>A pool or a lawn: a circle that somebody drew without a compass.</summary>
    public static Vector2[] Blob(
        float x, float z, float radiusX, float radiusZ, int seed, float wobble = 0.12f, int count = 36)
    {
        var random = new Random(seed);
        var (first, second, third) = (random.NextSingle() * 6, random.NextSingle() * 6, random.NextSingle() * 6);

        return Around(count, angle =>
        {
            var waves = MathF.Sin((2 * angle) + first)
                + (0.7f * MathF.Sin((3 * angle) + second))
                + (0.4f * MathF.Sin((5 * angle) + third));
            var (sin, cos) = MathF.SinCos(angle);
            return new Vector2(x, z) + (new Vector2(cos * radiusX, sin * radiusZ) * (1 + (wobble * waves / 1.6f)));
        });
    }

    public static Vector2[] Circle(float radius, int count = 24, float x = 0, float z = 0) =>
        Around(count, angle => new Vector2(x + (MathF.Cos(angle) * radius), z + (MathF.Sin(angle) * radius)));

    public static Vector2[] Rectangle(float width, float depth) =>
    [
        new(-width / 2, -depth / 2), new(width / 2, -depth / 2), new(width / 2, depth / 2), new(-width / 2, depth / 2),
    ];

    /// <summary>With five points, the first of them towards +y.</summary>
    /// <param name="radius">From its middle to a point.</param>
    /// <param name="notch">From there to where two points meet.</param>
    public static Vector2[] Star(float radius, float notch)
    {
        const int points = 5;
        var outline = new Vector2[2 * points];

        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            outline[i] = new Vector2(sin, cos) * (i % 2 == 0 ? radius : notch);
        }

        return outline;
    }

    /// <summary>A rectangle with round corners.</summary>
    public static Vector2[] Round(float width, float depth, float radius, int steps = 4, float x = 0, float z = 0)
    {
        var outline = new List<Vector2>();

        for (var corner = 0; corner < 4; corner++)
        {
            var middle = new Vector2(
                (corner is 0 or 3 ? 1 : -1) * ((width / 2) - radius),
                (corner < 2 ? 1 : -1) * ((depth / 2) - radius));

            for (var step = 0; step <= steps; step++)
            {
                var (sin, cos) = MathF.SinCos((corner + ((float)step / steps)) * MathF.PI / 2);
                outline.Add(new Vector2(x, z) + middle + (new Vector2(cos, sin) * radius));
            }
        }

        return [.. outline];
    }

    /// <summary>A closed curve through all points.</summary>
    public static Vector2[] Smooth(IReadOnlyList<Vector2> points, int steps = 6)
    {
        var outline = new Vector2[points.Count * steps];

        for (var i = 0; i < outline.Length; i++)
        {
            var (at, share) = (i / steps, (float)(i % steps) / steps);
            outline[i] = Curve(Point(at - 1), Point(at), Point(at + 1), Point(at + 2), share);
        }

        return outline;

        Vector2 Point(int index) => points[(index + points.Count) % points.Count];
    }

    /// <summary>Positive when a walk along the outline turns from x towards z.</summary>
    public static float SignedArea(IReadOnlyList<Vector2> outline)
    {
        var area = 0f;

        for (var i = 0; i < outline.Count; i++)
        {
            area += Cross(outline[i], outline[(i + 1) % outline.Count]);
        }

        return area / 2;
    }

    public static bool Contains(IReadOnlyList<Vector2> outline, Vector2 point)
    {
        var inside = false;
        var corners = AsArray(outline);
        var from = corners[^1];

        foreach (var to in corners)
        {
            if (to.Y > point.Y != from.Y > point.Y
                && point.X < ((from.X - to.X) * (point.Y - to.Y) / (from.Y - to.Y)) + to.X)
            {
                inside = !inside;
            }

            from = to;
        }

        return inside;
    }

    /// <summary>How far a point lies inside the outline; negative outside.</summary>
    public static float Depth(IReadOnlyList<Vector2> outline, Vector2 point)
    {
        var nearest = float.MaxValue;
        var corners = AsArray(outline);
        var from = corners[^1];

        foreach (var to in corners)
        {
            var (edge, way) = (to - from, point - from);
            var share = Math.Clamp(Vector2.Dot(way, edge) / MathF.Max(edge.LengthSquared(), 1e-6f), 0, 1);
            nearest = MathF.Min(nearest, (way - (edge * share)).LengthSquared());
            from = to;
        }

        return MathF.Sqrt(nearest) * (Contains(outline, point) ? 1 : -1);
    }

    internal static float Cross(Vector2 a, Vector2 b) => (a.X * b.Y) - (b.X * a.Y);

    /// <summary>The same outline, turned round if need be: forwards for boards, backwards for holes.</summary>
    internal static IReadOnlyList<Vector2> Facing(IReadOnlyList<Vector2> outline, bool forwards) =>
        SignedArea(outline) > 0 == forwards ? outline : [.. outline.Reverse()];

    /// <summary>Away from the board, across one edge of an outline that goes forwards.</summary>
    internal static Vector2 Outward(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var length = way.Length();
        return length < 1e-6f ? Vector2.UnitX : new Vector2(way.Y, -way.X) / length;
    }

    /// <summary>Going through an array is many times faster, which counts when a whole map is asked for.</summary>
    private static Vector2[] AsArray(IReadOnlyList<Vector2> outline) => outline as Vector2[] ?? [.. outline];

    private static Vector2[] Around(int count, Func<float, Vector2> point) =>
        [.. Enumerable.Range(0, count).Select(i => point(i * MathF.Tau / count))];

    private static Vector2 Curve(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float share) =>
        0.5f * ((2 * from)
            + ((to - before) * share)
            + (((2 * before) - (5 * from) + (4 * to) - after) * share * share)
            + (((3 * from) - before - (3 * to) + after) * share * share * share));
}
