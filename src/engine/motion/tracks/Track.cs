using System.Numerics;

namespace Engine.Motion;

/// <summary>A line through the world that things follow. Distances are measured along it from its start.</summary>
public sealed class Track
{
    private const int SamplesPerSection = 24;

    private readonly Vector3[] samples;
    private readonly float[] distances;
    private readonly float[] pointDistances;

    /// <summary>For each of many equal pieces of the track: the first sample in it or after it. There a search begins.</summary>
    private readonly int[] firstSamples;

    /// <param name="points">The points that it goes through.</param>
    /// <param name="isSmooth">Whether it bends softly through the points or runs straight between them.</param>
    /// <param name="isClosed">Whether it leads from the last point back to the first.</param>
    public Track(IReadOnlyList<Vector3> points, bool isSmooth = true, bool isClosed = false)
    {
        if (points.Count < 2)
        {
            throw new ArgumentException("A track needs two points or more.", nameof(points));
        }

        Points = points;
        IsClosed = isClosed;
        var sections = isClosed ? points.Count : points.Count - 1;
        var perSection = isSmooth ? SamplesPerSection : 1;
        samples = new Vector3[sections * perSection + 1];
        distances = new float[samples.Length];
        pointDistances = new float[points.Count];

        for (var i = 0; i < samples.Length; i++)
        {
            var section = Math.Min(i / perSection, sections - 1);
            samples[i] = PointIn(section, (i - section * perSection) / (float)perSection, isSmooth);
            distances[i] = i == 0 ? 0 : distances[i - 1] + Vector3.Distance(samples[i - 1], samples[i]);

            if (i % perSection == 0 && i / perSection < points.Count)
            {
                pointDistances[i / perSection] = distances[i];
            }
        }

        firstSamples = new int[samples.Length];
        var piece = 0;

        for (var i = 1; i < samples.Length; i++)
        {
            while (piece <= PieceOf(distances[i]))
            {
                firstSamples[piece++] = i;
            }
        }
    }

    public IReadOnlyList<Vector3> Points { get; }

    public bool IsClosed { get; }

    public float Length => distances[^1];

    /// <summary>How far along the track one of its points lies.</summary>
    public float DistanceOf(int point) => pointDistances[point];

    /// <summary>A closed track goes on round; an open one ends at its ends.</summary>
    public Vector3 PositionAt(float distance)
    {
        distance = IsClosed ? distance - MathF.Floor(distance / Length) * Length : Math.Clamp(distance, 0, Length);
        var next = firstSamples[PieceOf(distance)];

        while (next < samples.Length - 1 && distances[next] < distance)
        {
            next++;
        }

        var section = distances[next] - distances[next - 1];
        var share = section > 0 ? (distance - distances[next - 1]) / section : 0;
        return Vector3.Lerp(samples[next - 1], samples[next], share);
    }

    /// <summary>The direction in which it leads there, of length 1.</summary>
    public Vector3 DirectionAt(float distance)
    {
        const float near = 0.05f;
        distance = IsClosed ? distance : Math.Clamp(distance, near, Math.Max(near, Length - near));
        return Vector3.Normalize(PositionAt(distance + near) - PositionAt(distance - near));
    }

    /// <summary>How far along the track the spot lies that is closest to a place.</summary>
    public float DistanceNearest(Vector3 place)
    {
        var nearest = 0f;
        var smallest = float.MaxValue;

        for (var i = 1; i < samples.Length; i++)
        {
            var section = samples[i] - samples[i - 1];
            var square = section.LengthSquared();
            var share = square > 0 ? Math.Clamp(Vector3.Dot(place - samples[i - 1], section) / square, 0, 1) : 0;
            var gap = Vector3.DistanceSquared(place, samples[i - 1] + section * share);

            if (gap < smallest)
            {
                smallest = gap;
                nearest = float.Lerp(distances[i - 1], distances[i], share);
            }
        }

        return nearest;
    }

    private int PieceOf(float distance) => (int)(distance / Length * (samples.Length - 1));

    /// <summary>A spot between one point and the next, on the curve that passes all points without corners.</summary>
    private Vector3 PointIn(int section, float share, bool isSmooth)
    {
        var from = PointNear(section);
        var to = PointNear(section + 1);

        if (!isSmooth)
        {
            return Vector3.Lerp(from, to, share);
        }

        var before = PointNear(section - 1);
        var after = PointNear(section + 2);
        var bend = 2 * before - 5 * from + 4 * to - after;
        var twist = 3 * (from - to) + after - before;
        return from + (to - before + (bend + twist * share) * share) * share / 2;
    }

    private Vector3 PointNear(int index) =>
        IsClosed ? Points[(index + Points.Count) % Points.Count] : Points[Math.Clamp(index, 0, Points.Count - 1)];
}
