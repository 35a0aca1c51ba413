using System.Numerics;

namespace Engine.Motion;

public static class Looking
{
    /// <summary>The turn with which a model looks in a direction and stands as upright as it can.</summary>
    public static Quaternion Along(Vector3 direction)
    {
        var yaw = MathF.Atan2(direction.X, direction.Z);
        var pitch = MathF.Atan2(-direction.Y, MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z));
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    /// <summary>Degrees that a thing on the ground turns to look in a direction.</summary>
    public static float Yaw(this Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));

    /// <summary>The same for a direction on a map, whose y is the z of the world.</summary>
    public static float Yaw(this Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Y));

    /// <summary>Turns from one way of looking towards another, the short way round.</summary>
    /// <param name="from">The present turn.</param>
    /// <param name="to">The turn at the end.</param>
    /// <param name="degrees">No further than this.</param>
    public static Quaternion Towards(Quaternion from, Quaternion to, float degrees)
    {
        var angle = Angle(from, to);
        return angle <= degrees ? to : Quaternion.Slerp(from, to, degrees / angle);
    }

    /// <summary>The degrees between two turns, from 0 to 180.</summary>
    public static float Angle(Quaternion from, Quaternion to) =>
        float.RadiansToDegrees(2 * MathF.Acos(Math.Min(1, Math.Abs(Quaternion.Dot(from, to)))));
}
