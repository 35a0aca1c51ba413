namespace Shaftwell.Scene;

/// <summary>The cloth of a flag. The wind plays with it; its place is at the pole.</summary>
internal sealed class Pennant : Part
{
    public Pennant(Ink ink)
        : base("Pennant", SharedMesh.Of(Draw, ink)) =>
        Add(new Waving());

    private static void Draw(MeshBuilder mesh, Ink ink)
    {
        Vector2[] cloth = [new(0.1f, 0.55f), new(0.1f, -0.55f), new(1.9f, 0)];
        mesh.Plate(cloth, 0.12f, ink, rim: 0.03f);
    }

    private sealed class Waving() : Rhythm(2.6f)
    {
        protected override void Move(float share)
        {
            var wind = share * MathF.Tau;
            var yaw = (0.42f * MathF.Sin(wind)) + (0.14f * MathF.Sin(3 * wind));
            SceneObject.Rotation = Turn * Quaternion.CreateFromYawPitchRoll(yaw, 0, 0.09f * MathF.Cos(2 * wind));
        }
    }
}
