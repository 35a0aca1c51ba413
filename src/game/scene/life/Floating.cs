namespace Shaftwell.Scene;

/// <summary>Lets the waves lift an object and rock it.</summary>
internal sealed class Floating() : Rhythm(5.4f)
{
    protected override void Move(float share)
    {
        var wave = share * MathF.Tau;
        SceneObject.Position = Place + new Vector3(0, 0.16f * MathF.Sin(wave), 0);
        SceneObject.Rotation = Turn * Quaternion.CreateFromYawPitchRoll(
            0.03f * MathF.Sin(wave), 0.05f * MathF.Sin(2 * wave), 0.11f * MathF.Cos(wave));
    }
}
