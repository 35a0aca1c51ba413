using System.Numerics;
using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>A smooth way through some corners and back to the first one. One measures along it in units.</summary>
public sealed class ClosedPath
{
    private const int CurveSteps = 16;

    public ClosedPath(IReadOnlyList<Vector2> corners, float step = 1.2f)
    {
        var curve = Outlines.Smooth(corners, CurveSteps);
        var lengths = new float[curve.Length];

        for (var i = 0; i < curve.Length; i++)
        {
            lengths[i] = Vector2.Distance(curve[i], curve[(i + 1) % curve.Length]);
        }

        Length = lengths.Sum();
        Points = Spread(curve, lengths, (int)(Length / step));
    }

    public float Length { get; }

    /// <summary>Points at equal distances, beginning at the first corner.</summary>
    public IReadOnlyList<Vector2> Points { get; }

    /// <summary>The point that lies so many units from the first corner.</summary>
    public Vector2 At(float distance)
    {
        var (index, share) = Find(distance);
        return Vector2.Lerp(Point(index), Point(index + 1), share);
    }

    /// <summary>The way ahead at a distance, of length 1.</summary>
    public Vector2 Heading(float distance)
    {
        var (index, share) = Find(distance);
        var here = Point(index + 1) - Point(index - 1);
        var next = Point(index + 2) - Point(index);
        return Vector2.Normalize(Vector2.Lerp(here, next, share));
    }

    public float DistanceTo(Vector2 place) => Points.Min(point => Vector2.Distance(point, place));

    private (int Index, float Share) Find(float distance)
    {
        var steps = distance / Length * Points.Count;
        var index = (int)MathF.Floor(steps);
        return (index, steps - index);
    }

    private Vector2 Point(int index)
    {
        var rest = index % Points.Count;
        return Points[rest < 0 ? rest + Points.Count : rest];
    }

    private Vector2[] Spread(Vector2[] curve, float[] lengths, int count)
    {
        var points = new Vector2[count];
        var (index, passed) = (0, 0f);

        for (var i = 0; i < count; i++)
        {
            var distance = Length * i / count;

            while (passed + lengths[index] < distance && index < curve.Length - 1)
            {
                passed += lengths[index];
                index++;
            }

            var next = curve[(index + 1) % curve.Length];
            points[i] = Vector2.Lerp(curve[index], next, (distance - passed) / lengths[index]);
        }

        return points;
    }
}
