using System.Numerics;
using Engine.Picture;
using SkiaSharp;

namespace Render.World;

/// <summary>
/// Draws how high the standing world is at each place, on any thread. Where something changed, only that part is drawn again.
/// </summary>
internal sealed class HeightDrawing
{
    private const float PixelSize = 0.25f;
    private const int MostPixels = 1400;

    /// <summary>How far heights are smeared, in units of the world.</summary>
    private const float Near = 0.47f;

    private const float Far = 2.1f;

    /// <summary>Towers hide no more sky than houses.</summary>
    private const float Highest = 9;

    private readonly Vector2 corner;
    private readonly float scale;
    private readonly float[] heights;

    public HeightDrawing(in Box land)
    {
        Land = land;
        var size = new Vector2(land.Size.X, land.Size.Z);
        corner = new Vector2(land.Low.X, land.Low.Z);
        scale = MathF.Min(1 / PixelSize, MostPixels / MathF.Max(size.X, size.Y));
        Width = Math.Max(1, (int)(size.X * scale));
        Height = Math.Max(1, (int)(size.Y * scale));
        Area = new Vector4(corner.X, corner.Y, scale / Width, scale / Height);
        heights = new float[Width * Height];
    }

    /// <summary>What it shows.</summary>
    public Box Land { get; }

    public int Width { get; }

    public int Height { get; }

    public Vector4 Area { get; }

    /// <summary>Draws a part anew.</summary>
    /// <param name="pieces">All that stands there; it may be more.</param>
    /// <param name="part">In the world.</param>
    /// <returns>All that looks different by that.</returns>
    public DrawnHeights Draw(IReadOnlyList<(Mesh Mesh, Matrix4x4 Matrix)> pieces, in Box part)
    {
        var changed = Cut(new SKRectI(
            (int)MathF.Floor((part.Low.X - corner.X) * scale),
            (int)MathF.Floor((part.Low.Z - corner.Y) * scale),
            (int)MathF.Ceiling((part.High.X - corner.X) * scale),
            (int)MathF.Ceiling((part.High.Z - corner.Y) * scale)));

        for (var row = changed.Top; row < changed.Bottom; row++)
        {
            RowOf(changed, row).Fill(float.MinValue);
        }

        foreach (var (mesh, matrix) in pieces)
        {
            Add(mesh, matrix, changed);
        }

        for (var row = changed.Top; row < changed.Bottom; row++)
        {
            RowOf(changed, row).Replace(float.MinValue, Sea.Bed);
        }

        return Smear(changed);
    }

    private SKRectI Cut(SKRectI area) => SKRectI.Intersect(area, new SKRectI(0, 0, Width, Height));

    private Span<float> RowOf(SKRectI area, int row) => heights.AsSpan((row * Width) + area.Left, area.Width);

    /// <summary>Smears the heights wherever those of an area have a share in them.</summary>
    private DrawnHeights Smear(SKRectI changed)
    {
        var reach = 2 * ReachOf(Far);
        var touched = Cut(SKRectI.Inflate(changed, reach, reach));
        var around = Cut(SKRectI.Inflate(touched, reach, reach));
        var sharp = new float[around.Width * around.Height];

        for (var row = around.Top; row < around.Bottom; row++)
        {
            RowOf(around, row).CopyTo(sharp.AsSpan((row - around.Top) * around.Width));
        }

        var near = Smear(sharp, around.Size, ReachOf(Near));
        var far = Smear(sharp, around.Size, ReachOf(Far));
        var smeared = new Vector2[touched.Width * touched.Height];
        var next = 0;

        for (var row = touched.Top; row < touched.Bottom; row++)
        {
            for (var column = touched.Left; column < touched.Right; column++)
            {
                var from = ((row - around.Top) * around.Width) + column - around.Left;
                smeared[next++] = new Vector2(near[from], far[from]);
            }
        }

        return new DrawnHeights(touched, smeared);
    }

    private int ReachOf(float smear) => Math.Max(1, (int)MathF.Round(smear * scale));

    private void Add(Mesh mesh, in Matrix4x4 matrix, SKRectI area)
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
                Add(places[mesh.Indices[i]], places[mesh.Indices[i + 1]], places[mesh.Indices[i + 2]], area);
            }
        }
    }

    /// <summary>Raises the pixels of an area whose middle lies in a triangle.</summary>
    private void Add(Vector3 a, Vector3 b, Vector3 c, SKRectI area)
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

        for (var z = First(low.Z, area.Top); z < Math.Min(area.Bottom, high.Z - 0.5f); z++)
        {
            for (var x = First(low.X, area.Left); x < Math.Min(area.Right, high.X - 0.5f); x++)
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

    private static int First(float place, int least) => Math.Max(least, (int)MathF.Ceiling(place - 0.5f));

    /// <summary>Two boxes in a row are close enough to a bell.</summary>
    private static float[] Smear(float[] from, SKSizeI size, int reach)
    {
        var other = new float[from.Length];
        var result = new float[from.Length];
        Smear(from, other, reach, size.Width, size.Height, 1, size.Width);
        Smear(other, result, reach, size.Width, size.Height, 1, size.Width);
        Smear(result, other, reach, size.Height, size.Width, size.Width, 1);
        Smear(other, result, reach, size.Height, size.Width, size.Width, 1);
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
