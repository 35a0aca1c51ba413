namespace Shaftwell.Scene;

/// <summary>Somebody who glides up and down the ice along x.</summary>
internal sealed class Skater : SceneObject
{
    /// <param name="shirt">The colour that one knows him by.</param>
    /// <param name="reach">How far he gets from the middle.</param>
    /// <param name="period">Seconds until he is back.</param>
    public Skater(Ink shirt, float reach, float period)
        : base("Skater")
    {
        Add(new Worker(shirt));
        Add(new Gliding(reach, period));
    }

    private sealed class Gliding(float reach, float period) : Rhythm(period)
    {
        /// <summary>How quickly he turns round at the ends.</summary>
        private const float Swing = 6;

        protected override void Move(float share)
        {
            var (sin, cos) = MathF.SinCos(share * MathF.Tau);
            SceneObject.Position = Place + new Vector3(reach * sin, 0, 0);
            SceneObject.Yaw = 90 * Math.Clamp(cos * Swing, -1, 1);
        }
    }
}
