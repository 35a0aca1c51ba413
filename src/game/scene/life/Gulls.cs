namespace Shaftwell.Scene;

/// <summary>A few gulls that sail in wide circles around this place.</summary>
internal sealed class Gulls : SceneObject
{
    private static readonly Vector3[] Places = [new(13, 0, 0), new(15.5f, 1, -3.4f), new(11.6f, 1.6f, -4.8f)];

    public Gulls()
        : base("Gulls")
    {
        foreach (var place in Places)
        {
            Add(new Gull().At(place));
        }

        Add(new Circling());
    }

    private sealed class Circling() : Rhythm(26)
    {
        protected override void Move(float share) => SceneObject.Yaw = -360 * share;
    }

    /// <summary>Looks along +z.</summary>
    private sealed class Gull : Part
    {
        private static readonly Ink Feathers = 0xFFFDF6;

        public Gull()
            : base("Gull", SharedMesh.Of(DrawBody))
        {
            AddWing(1);
            AddWing(-1);
        }

        private void AddWing(int side)
        {
            var wing = new Part("Wing", SharedMesh.Of(DrawWing, side), new Vector3(0.16f * side, 0.1f, 0.1f));
            wing.Add(new Flapping(side));
            Add(wing);
        }

        private static void DrawBody(MeshBuilder mesh)
        {
            mesh.Lump(0.26f, 0.24f, 0.55f, Feathers, 0, 0.2f);
            mesh.At(0, 0.12f, 0.55f).Lump(0.2f, Feathers, 0, 0.2f);
            mesh.At(0, 0.05f, 0.78f).Box(0.1f, 0.1f, 0.24f, Paint.Helmet, 0);
            mesh.At(0, 0, -0.65f).Box(0.4f, 0.06f, 0.4f, Feathers, 0);
        }

        private static void DrawWing(MeshBuilder mesh, int side)
        {
            mesh.At(0.55f * side, 0, 0).Box(1.1f, 0.07f, 0.55f, Feathers, 0);
            mesh.At(1.35f * side, 0, -0.12f, yaw: 22 * side).Box(0.7f, 0.06f, 0.38f, Paint.Steel, 0);
        }
    }

    /// <summary>Some strokes, and then a long glide.</summary>
    private sealed class Flapping(int side) : Rhythm(5)
    {
        private const int Strokes = 5;

        protected override void Move(float share)
        {
            var stroke = MathF.Sin(Math.Min(share * 2, 1) * Strokes * MathF.Tau);
            SceneObject.Roll = side * (9 + (31 * stroke));
        }
    }
}
