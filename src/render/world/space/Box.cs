using System.Numerics;

namespace Render.World;

/// <summary>A box along the axes.</summary>
internal readonly record struct Box(Vector3 Low, Vector3 High)
{
    public static readonly Box Nothing = new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

    public static readonly Box Everything = new(new Vector3(float.MinValue), new Vector3(float.MaxValue));

    public Vector3 Size => High - Low;

    public Vector3 Middle => (Low + High) / 2;

    public bool IsEmpty => High.X < Low.X || High.Y < Low.Y || High.Z < Low.Z;

    /// <summary>The box around a box that was moved, turned or scaled.</summary>
    public static Box Around(Vector3 low, Vector3 high, in Matrix4x4 matrix)
    {
        var half = (high - low) / 2;
        var middle = Vector3.Transform((low + high) / 2, matrix);
        var reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
            + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
            + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return new Box(middle - reach, middle + reach);
    }

    public Box With(in Box other) => new(Vector3.Min(Low, other.Low), Vector3.Max(High, other.High));

    public Box With(Vector3 place) => new(Vector3.Min(Low, place), Vector3.Max(High, place));

    /// <summary>What both share; it may be empty.</summary>
    public Box Common(in Box other)
    {
        var common = new Box(Vector3.Max(Low, other.Low), Vector3.Min(High, other.High));
        return common.IsEmpty ? Nothing : common;
    }

    public Box Wider(float reach) => new(Low - new Vector3(reach), High + new Vector3(reach));

    public bool Contains(in Box other) =>
        Vector3.Min(Low, other.Low) == Low && Vector3.Max(High, other.High) == High;

    public bool Meets(in Box other) => !Common(other).IsEmpty;

    /// <summary>Whether both share something, seen along the third axis.</summary>
    public bool Overlaps(in Box other) =>
        Low.X < other.High.X && High.X > other.Low.X && Low.Y < other.High.Y && High.Y > other.Low.Y;
}
