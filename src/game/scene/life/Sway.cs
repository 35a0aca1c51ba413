namespace Shaftwell.Scene;

/// <summary>Turns an object to and fro: cranes, pumps, the coin over the exchange.</summary>
/// <param name="axis">What it turns about.</param>
/// <param name="angle">Degrees to either side.</param>
/// <param name="period">Seconds until it is back.</param>
internal sealed class Sway(Vector3 axis, float angle, float period) : Rhythm(period)
{
    protected override void Move(float share)
    {
        var degrees = angle * MathF.Sin(share * MathF.Tau);
        SceneObject.Rotation = Turn * Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees));
    }
}
