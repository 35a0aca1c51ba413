using Wicker.Tools;

namespace Shaftwell.Scene;

/// <summary>How the points lie at which a layer looks for its edges.</summary>
public enum ScannerMode : byte
{
    /// <summary>In rows.</summary>
    Quad = 0,

    /// <summary>In rings around the middle.</summary>
    Circle = 1,
}

public static class ScannerModes
{
    /// <summary>All points on a square piece of ground, measured from its corner.</summary>
    public static Vector2[] GetPoints(this ScannerMode mode, float size, float step) =>
        mode == ScannerMode.Quad ? [.. GetRows(size, step)] : [.. GetRings(size, step)];

    private static IEnumerable<Vector2> GetRows(float size, float step)
    {
        for (var x = 0f; x < size; x += step)
        {
            for (var y = 0f; y < size; y += step)
            {
                yield return new Vector2(x, y);
            }
        }
    }

    private static IEnumerable<Vector2> GetRings(float size, float step)
    {
        var middle = new Vector2(size / 2);

        for (var radius = 0f; radius <= GeometryHelper.GetQuadDiameter(size, size) / 2; radius += step)
        {
            var count = Math.Max(1, (int)(GeometryHelper.GetCircleLength(radius) / step));

            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
                var point = middle + (radius * new Vector2(sin, cos));

                if (point.X >= 0 && point.Y >= 0 && point.X < size && point.Y < size)
                {
                    yield return point;
                }
            }
        }
    }
}
