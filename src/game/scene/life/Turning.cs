namespace Shaftwell.Scene;

/// <summary>Turns without end.</summary>
/// <param name="period">Seconds for a whole turn.</param>
/// <param name="axis">Seen from its tip, it turns to the left.</param>
internal sealed class Turning(float period, Vector3 axis) : Rhythm(period)
{
    protected override void Move(float share) =>
        SceneObject.Rotation = Turn * Quaternion.CreateFromAxisAngle(axis, MathF.Tau * share);
}
