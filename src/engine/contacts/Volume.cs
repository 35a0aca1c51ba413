using System.Numerics;

namespace Engine.Contacts;

/// <summary>A box that may be turned, or a sphere, in the world.</summary>
/// <param name="Centre">Its middle.</param>
/// <param name="X">Half of its first edge; nothing for a sphere, and so on.</param>
/// <param name="Radius">How far a sphere reaches; 0 for a box.</param>
internal readonly record struct Volume(Vector3 Centre, Vector3 X, Vector3 Y, Vector3 Z, float Radius)
{
    public static Volume Box(Vector3 centre, Vector3 size, in Matrix4x4 place) => new(
        Vector3.Transform(centre, place),
        Vector3.TransformNormal(new Vector3(size.X / 2, 0, 0), place),
        Vector3.TransformNormal(new Vector3(0, size.Y / 2, 0), place),
        Vector3.TransformNormal(new Vector3(0, 0, size.Z / 2), place),
        0);

    /// <summary>A sphere stays round whatever the scale: its largest one counts.</summary>
    public static Volume Sphere(float radius, in Matrix4x4 place)
    {
        var scale = Math.Max(
            Vector3.TransformNormal(Vector3.UnitX, place).LengthSquared(),
            Math.Max(
                Vector3.TransformNormal(Vector3.UnitY, place).LengthSquared(),
                Vector3.TransformNormal(Vector3.UnitZ, place).LengthSquared()));
        return new Volume(place.Translation, default, default, default, radius * MathF.Sqrt(scale));
    }

    /// <summary>The corner with the smallest coordinates of the upright box around it.</summary>
    public Vector3 Low { get; } = Centre - Reach(X, Y, Z, Radius);

    /// <summary>The corner with the largest coordinates of that box.</summary>
    public Vector3 High { get; } = Centre + Reach(X, Y, Z, Radius);

    public static bool Touch(in Volume first, in Volume second)
    {
        if (second.Radius > 0)
        {
            var gap = Vector3.Distance(first.Nearest(second.Centre), second.Centre);
            return gap <= first.Radius + second.Radius;
        }

        return first.Radius > 0 ? Touch(second, first) : !IsBetween(first, second);
    }

    /// <summary>The distance at which a ray enters, if it comes from outside and hits.</summary>
    public float? Cast(Ray ray) => Radius > 0 ? CastAtSphere(ray) : CastAtBox(ray);

    private static Vector3 Reach(Vector3 x, Vector3 y, Vector3 z, float radius) =>
        Vector3.Abs(x) + Vector3.Abs(y) + Vector3.Abs(z) + new Vector3(radius);

    private float? CastAtSphere(Ray ray)
    {
        var toCentre = Centre - ray.Origin;
        var along = Vector3.Dot(toCentre, ray.Direction);
        var half = Radius * Radius - (toCentre.LengthSquared() - along * along);
        var distance = along - MathF.Sqrt(Math.Max(0, half));
        return half >= 0 && distance >= 0 ? distance : null;
    }

    private float? CastAtBox(Ray ray)
    {
        var enters = float.NegativeInfinity;
        var leaves = float.PositiveInfinity;

        foreach (var edge in (ReadOnlySpan<Vector3>)[X, Y, Z])
        {
            // Measured along the edge, the box reaches from -1 to 1.
            var start = Vector3.Dot(ray.Origin - Centre, edge) / edge.LengthSquared();
            var speed = Vector3.Dot(ray.Direction, edge) / edge.LengthSquared();
            var (first, second) = ((-1 - start) / speed, (1 - start) / speed);
            enters = Math.Max(enters, Math.Min(first, second));
            leaves = Math.Min(leaves, Math.Max(first, second));
        }

        return enters >= 0 && enters <= leaves ? enters : null;
    }

    /// <summary>The point of a box that is nearest to a place; the centre of a sphere.</summary>
    private Vector3 Nearest(Vector3 place) =>
        Radius > 0 ? Centre : Centre + Along(X, place) + Along(Y, place) + Along(Z, place);

    private Vector3 Along(Vector3 edge, Vector3 place)
    {
        var square = edge.LengthSquared();
        return square > 0 ? edge * Math.Clamp(Vector3.Dot(place - Centre, edge) / square, -1, 1) : default;
    }

    /// <summary>Whether a gap lies between two boxes, seen along a face of one or across an edge of each.</summary>
    private static bool IsBetween(in Volume first, in Volume second)
    {
        ReadOnlySpan<Vector3> mine = [first.X, first.Y, first.Z];
        ReadOnlySpan<Vector3> others = [second.X, second.Y, second.Z];

        for (var i = 0; i < 3; i++)
        {
            if (IsGapAlong(first, second, Vector3.Cross(mine[i], mine[(i + 1) % 3]))
                || IsGapAlong(first, second, Vector3.Cross(others[i], others[(i + 1) % 3])))
            {
                return true;
            }

            for (var j = 0; j < 3; j++)
            {
                if (IsGapAlong(first, second, Vector3.Cross(mine[i], others[j])))
                {
                    return true;
                }
            }
        }

        return false;
    }

    private static bool IsGapAlong(in Volume first, in Volume second, Vector3 axis)
    {
        // Parallel edges span no axis; what is left of rounding says nothing.
        var gap = Math.Abs(Vector3.Dot(second.Centre - first.Centre, axis));
        return axis.LengthSquared() > 1e-9f && gap > first.HalfAlong(axis) + second.HalfAlong(axis);
    }

    private float HalfAlong(Vector3 axis) =>
        Math.Abs(Vector3.Dot(X, axis)) + Math.Abs(Vector3.Dot(Y, axis)) + Math.Abs(Vector3.Dot(Z, axis));
}
