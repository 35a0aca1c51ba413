namespace Shaftwell.Scene;

/// <summary>A number for each point of the island: known on a grid, mixed in between.</summary>
internal sealed class GroundField
{
    public const int Columns = 185;
    public const int Rows = 170;

    private const float Spacing = 1.5f;

    private static readonly Vector2 Low = new(-90, -185);

    private readonly float[] values = new float[Columns * Rows];

    public GroundField(Func<Vector2, float> value)
    {
        for (var i = 0; i < values.Length; i++)
        {
            values[i] = value(Node(i % Columns, i / Columns));
        }
    }

    /// <summary>
    /// How deep each point lies within an outline, negative outside. Distances change so evenly that every third point
    /// is enough.
    /// </summary>
    public static GroundField Depth(IReadOnlyList<Vector2> outline)
    {
        const int leap = 3;
        var columns = (Columns / leap) + 2;
        var known = new float[columns * ((Rows / leap) + 2)];

        for (var i = 0; i < known.Length; i++)
        {
            known[i] = Outlines.Depth(outline, Node(i % columns * leap, i / columns * leap));
        }

        var values = new float[Columns * Rows];

        for (var i = 0; i < values.Length; i++)
        {
            var (column, row) = (i % Columns, i / Columns);
            var corner = (row / leap * columns) + (column / leap);
            var (across, along) = (column % leap / (float)leap, row % leap / (float)leap);
            values[i] = Mix(known.AsSpan(corner), columns, across, along);
        }

        return new GroundField(values);
    }

    private GroundField(float[] values) => this.values = values;

    public static GroundField operator +(GroundField one, GroundField other) =>
        one.Merge(other, static (one, other) => one + other);

    public static GroundField operator -(GroundField field, float number) => field.Change(value => value - number);

    public static GroundField operator *(GroundField field, float number) => field.Change(value => value * number);

    public float this[int column, int row] => values[(row * Columns) + column];

    public static Vector2 Node(float column, float row) => Low + (new Vector2(column, row) * Spacing);

    public float At(Vector2 point)
    {
        var place = (point - Low) / Spacing;
        var column = Math.Clamp((int)place.X, 0, Columns - 2);
        var row = Math.Clamp((int)place.Y, 0, Rows - 2);
        return Mix(values.AsSpan((row * Columns) + column), Columns, place.X - column, place.Y - row);
    }

    /// <summary>Lowers the numbers around a point to what is given there, where that is less.</summary>
    public void Lower(Vector2 middle, float reach, Func<Vector2, float> value)
    {
        var from = Vector2.Max((middle - Low - new Vector2(reach)) / Spacing, Vector2.Zero);
        var to = Vector2.Min((middle - Low + new Vector2(reach)) / Spacing, new Vector2(Columns - 1, Rows - 1));

        for (var row = (int)from.Y; row <= to.Y; row++)
        {
            for (var column = (int)from.X; column <= to.X; column++)
            {
                ref var known = ref values[(row * Columns) + column];
                known = MathF.Min(known, value(Node(column, row)));
            }
        }
    }

    public GroundField Change(Func<float, float> change) => new(Array.ConvertAll(values, value => change(value)));

    /// <summary>Makes one number of two for each point.</summary>
    public GroundField Merge(GroundField other, Func<float, float, float> merge)
    {
        var merged = new float[values.Length];

        for (var i = 0; i < merged.Length; i++)
        {
            merged[i] = merge(values[i], other.values[i]);
        }

        return new GroundField(merged);
    }

    /// <summary>Evens out ridges and corners; slopes stay as they are.</summary>
    public GroundField Smooth(int times)
    {
        var smooth = values;

        for (var i = 0; i < times; i++)
        {
            smooth = SmoothAlong(SmoothAlong(smooth, 1), Columns);
        }

        return new GroundField(smooth);
    }

    /// <summary>Mixes four neighbours of a grid, the first of which has the smallest coordinates.</summary>
    private static float Mix(ReadOnlySpan<float> grid, int columns, float across, float along) =>
        float.Lerp(
            float.Lerp(grid[0], grid[1], across),
            float.Lerp(grid[columns], grid[columns + 1], across),
            along);

    private static float[] SmoothAlong(float[] values, int stride)
    {
        var smooth = (float[])values.Clone();

        for (var i = stride; i < values.Length - stride; i++)
        {
            smooth[i] = (values[i - stride] + (2 * values[i]) + values[i + stride]) / 4;
        }

        return smooth;
    }
}
