using System.Numerics;
using Engine.Picture;

namespace Render.World;

/// <summary>Draws how high the standing world is at each place, on any thread.</summary>
internal sealed class HeightDrawing
{
    private const float PixelSize = 0.25f;
    private const int MostPixels = 1400;

    /// <summary>Towers hide no more sky than houses.</summary>
    private const float Highest = 9;

    /// <summary>The height of what lies under the open sea: nothing.</summary>
    private const float SeaBed = -3.9f;

    private readonly Vector2 corner;
    private readonly float scale;
    private readonly float[] heights;

    public HeightDrawing(IReadOnlyList<(Mesh Mesh, Matrix4x4 Matrix)> pieces, in Box land)
    {
        var size = new Vector2(land.Size.X, land.Size.Z);
        corner = new Vector2(land.Low.X, land.Low.Z);
        scale = MathF.Min(1 / PixelSize, MostPixels / MathF.Max(size.X, size.Y));
        Width = Math.Max(1, (int)(size.X * scale));
        Height = Math.Max(1, (int)(size.Y * scale));
        Area = new Vector4(corner.X, corner.Y, scale / Width, scale / Height);
        heights = new float[Width * Height];
        Array.Fill(heights, float.MinValue);

        foreach (var (mesh, matrix) in pieces)
        {
            Add(mesh, matrix);
        }

        heights.AsSpan().Replace(float.MinValue, SeaBed);
        Pixels = new Vector2[heights.Length];
        var near = Smear(heights, 0.47f);
        var far = Smear(heights, 2.1f);

        for (var i = 0; i < heights.Length; i++)
        {
            Pixels[i] = new Vector2(near[i], far[i]);
        }
    }

    public int Width { get; }

    public int Height { get; }

    public Vector4 Area { get; }

    public Vector2[] Pixels { get; }

    private void Add(Mesh mesh, in Matrix4x4 matrix)
    {
        var places = new Vector3[mesh.Vertices.Length];

        for (var i = 0; i < places.Length; i++)
        {
            var place = Vector3.Transform(mesh.Vertices[i].Position, matrix);
            places[i] = new Vector3((place.X - corner.X) * scale, place.Y, (place.Z - corner.Y) * scale);
        }

        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            if (mesh.Vertices[mesh.Indices[i]].Surface != Surface.Water)
            {
                Add(places[mesh.Indices[i]], places[mesh.Indices[i + 1]], places[mesh.Indices[i + 2]]);
            }
        }
    }

    /// <summary>Raises the pixels whose middle lies in a triangle.</summary>
    private void Add(Vector3 a, Vector3 b, Vector3 c)
    {
        var twiceArea = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);

        if (MathF.Abs(twiceArea) < 1e-6f)
        {
            return;
        }

        var low = Vector3.Min(a, Vector3.Min(b, c));
        var high = Vector3.Max(a, Vector3.Max(b, c));
        var slopeX = ((b.Y - a.Y) * (c.Z - a.Z) - (c.Y - a.Y) * (b.Z - a.Z)) / twiceArea;
        var slopeZ = ((c.Y - a.Y) * (b.X - a.X) - (b.Y - a.Y) * (c.X - a.X)) / twiceArea;

        for (var z = First(low.Z); z < Math.Min(Height, high.Z - 0.5f); z++)
        {
            for (var x = First(low.X); x < Math.Min(Width, high.X - 0.5f); x++)
            {
                var (wayX, wayZ) = (x + 0.5f - a.X, z + 0.5f - a.Z);
                var shareB = (wayX * (c.Z - a.Z) - (c.X - a.X) * wayZ) / twiceArea;
                var shareC = ((b.X - a.X) * wayZ - wayX * (b.Z - a.Z)) / twiceArea;

                if (shareB >= 0 && shareC >= 0 && shareB + shareC <= 1)
                {
                    ref var height = ref heights[z * Width + x];
                    height = MathF.Max(height, MathF.Min(Highest, a.Y + slopeX * wayX + slopeZ * wayZ));
                }
            }
        }
    }

    private static int First(float place) => Math.Max(0, (int)MathF.Ceiling(place - 0.5f));

    /// <summary>Two boxes in a row are close enough to a bell.</summary>
    private float[] Smear(float[] from, float reach)
    {
        var pixels = Math.Max(1, (int)MathF.Round(reach * scale));
        var other = new float[from.Length];
        var result = new float[from.Length];
        Smear(from, other, pixels, Width, Height, 1, Width);
        Smear(other, result, pixels, Width, Height, 1, Width);
        Smear(result, other, pixels, Height, Width, Width, 1);
        Smear(other, result, pixels, Height, Width, Width, 1);
        return result;
    }

    private static void Smear(
        float[] from, float[] to, int reach, int length, int lines, int step, int lineStep) =>
        Parallel.For(0, lines, line =>
        {
            var start = line * lineStep;
            var sum = 0f;

            for (var i = -reach; i <= reach; i++)
            {
                sum += from[start + Math.Clamp(i, 0, length - 1) * step];
            }

            for (var i = 0; i < length; i++)
            {
                to[start + i * step] = sum / (2 * reach + 1);
                sum += from[start + Math.Min(i + reach + 1, length - 1) * step]
                    - from[start + Math.Max(i - reach, 0) * step];
            }
        });
}
