using System.Numerics;

namespace Wicker.Toolbox;

public static class VectorUtils
{
    public static Vector3 NullifyZ(this Vector3 vector) => vector with { Z = 0 };

    public static Vector2 ToVector2(this Vector3 vector) => new(vector.X, vector.Y);

    public static bool AreAllValuesTheSame(this Vector3 vector) => vector == new Vector3(vector.X);

    /// <summary>Whether two objects' right sides point nearly the same way.</summary>
    /// <param name="right">One direction, of length 1.</param>
    /// <param name="other">The other one.</param>
    /// <param name="toleranceAngle">Degrees that may lie between them.</param>
    public static bool CheckDifferentAngleDirection(Vector3 right, Vector3 other, float toleranceAngle) =>
        Vector3.Dot(right, other) >= MathF.Cos(float.DegreesToRadians(toleranceAngle));
}
