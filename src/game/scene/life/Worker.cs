namespace Shaftwell.Scene;

/// <summary>A wooden peg with a helmet. It looks around, and now and then it hops for joy.</summary>
internal sealed class Worker : Part
{
    private readonly Fidgeting fidgeting = new();

    public Worker(Ink shirt)
        : base("Worker", SharedMesh.Of(Draw, shirt)) =>
        Add(fidgeting);

    /// <summary>It hops at once, whatever it was about to do.</summary>
    public void Hop() => fidgeting.GoTo(Fidgeting.FirstHop);

    private static void Draw(MeshBuilder mesh, Ink shirt)
    {
        mesh = mesh.At(0, 0, 0, scale: 1.3f);
        mesh.Lathe([(0.3f, 0), (0.36f, 0.08f), (0.36f, 0.5f), (0.2f, 0.95f), (0, 1)], shirt, 8, 60);
        mesh.At(0, 1.24f, 0.05f).Ball(0.34f, Paint.Skin, 8, 4);
        mesh.At(0, 1.34f, -0.03f).Cylinder(0.41f, 0.07f, Paint.Helmet, rim: 0, segments: 8);
        mesh.At(0, 1.36f, -0.06f).Dome(0.35f, 0.3f, Paint.Helmet, 8, 2);
    }

    private sealed class Fidgeting() : Rhythm(9)
    {
        public const float FirstHop = 0.7f;

        private const float LookAngle = 0.9f;
        private const float HopHeight = 0.7f;

        protected override void Move(float share)
        {
            var look = Smooth.Between(share, 0.1f, 0.14f)
                - (2 * Smooth.Between(share, 0.3f, 0.35f))
                + Smooth.Between(share, 0.5f, 0.54f);
            var hops = Math.Clamp((share - FirstHop) / 0.12f, 0, 1);
            SceneObject.Rotation = Turn * Quaternion.CreateFromAxisAngle(Vector3.UnitY, LookAngle * look);
            SceneObject.Position = Place + new Vector3(0, HopHeight * MathF.Abs(MathF.Sin(hops * MathF.Tau)), 0);
        }
    }
}
