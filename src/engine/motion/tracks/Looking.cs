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
}
