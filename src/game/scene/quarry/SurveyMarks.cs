using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// What surveyors leave on the floor of a quarry before anybody digs: rings, flags and samples. Each thing is there as
/// long as the ground below it.
/// </summary>
public sealed class SurveyMarks : SceneObject
{
    private static readonly Ink Stone = 0xB9795C;

    private readonly RocksPlane ground;
    private readonly float radius;

    /// <param name="quarry">Gives the rings their size.</param>
    /// <param name="ground">The layer on which everything stands.</param>
    public SurveyMarks(Quarry quarry, RocksPlane ground)
        : base("Survey")
    {
        this.ground = ground;
        radius = quarry.LayerRadius(0);
        Position = ground.Position;
        AddRings();
        AddFlags();
        AddSamples();
        AddPebbles();

        // So far out no bucket comes down on them before the ground is gone.
        Put(radius * 0.79f, radius * 0.53f, 200, SharedMesh.Of(static mesh => mesh.Worker(Paint.Sky)));
        Put(radius * 0.89f, radius * 0.34f, 240, SharedMesh.Of(static mesh => mesh.Worker(Palette.Gold.Warm)));
        Put(radius * -0.5f, radius * 0.7f, 20, SharedMesh.Of(static mesh => mesh.Crate(1.1f)));
        Put(radius * -0.42f, radius * 0.76f, 0, SharedMesh.Of(static mesh => mesh.Barrel(Palette.Gold.Warm)));
    }

    /// <summary>Takes away what has lost its ground, and brings it back with the ground.</summary>
    public void Refresh()
    {
        foreach (var thing in Children)
        {
            thing.Active = ground.StandsAt(thing.WorldPosition);
        }
    }

    private void AddRings()
    {
        for (var ring = 1; ring <= 3; ring++)
        {
            var distance = (radius * ring / 3) - 0.1f;
            var dashes = (int)(distance * 2);
            var width = ring == 3 ? 0.34f : 0.2f;

            for (var i = 0; i < dashes; i++)
            {
                var degrees = (i + 0.5f) * 360 / dashes;
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
                Put(distance * cos, -distance * sin, degrees, SharedMesh.Of(DrawDash, width));
            }
        }
    }

    private void AddFlags()
    {
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos((i * MathF.PI / 4) + 0.2f);
            var distance = radius - 0.1f;
            Put(cos * distance, sin * distance, 0, SharedMesh.Of(DrawFlag, i % 2 == 0 ? Palette.Gold.Warm : Palette.Gold.Cool));
        }
    }

    /// <summary>Rocks that show what the pit is good for.</summary>
    private void AddSamples()
    {
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = GoldenAngle.SinCos(i + 0.25f);
            var distance = radius * (0.46f + (0.21f * (i % 3)));
            Put(cos * distance, sin * distance, i * 70, SharedMesh.Of(DrawSample, 0.55f + (0.2f * (i % 3))));
        }
    }

    private void AddPebbles()
    {
        for (var i = 0; i < 30; i++)
        {
            var (sin, cos) = GoldenAngle.SinCos(i);
            var distance = 4.6f + (MathF.Sqrt(i / 30f) * (radius - 5.6f));
            var ink = i % 3 == 0 ? Paint.Gold : Stone;
            Put(cos * distance, sin * distance, i * 50, SharedMesh.Of(DrawPebble, 0.16f + (0.06f * (i % 4)), ink));
        }
    }

    private void Put(float x, float z, float yaw, Mesh mesh) =>
        Add(new Part("Mark", mesh, new Vector3(x, 0, z), isStanding: true) { Yaw = yaw });

    private static void DrawDash(MeshBuilder mesh, float width) =>
        mesh.At(0, 0.03f, 0).Slab(Outlines.Rectangle(width, 0.9f), 0, 0, Paint.White, rim: 0);

    private static void DrawFlag(MeshBuilder mesh, Ink ink)
    {
        mesh.Cylinder(0.4f, 0.18f, Paint.White, segments: 8);
        mesh.Flag(ink, 2.7f);
    }

    private static void DrawSample(MeshBuilder mesh, float size)
    {
        mesh.At(0, size * 0.35f, 0).Lump(size, size * 0.75f, size * 0.85f, Stone, 0.2f, 0.7f);

        for (var nugget = 0; nugget < 4; nugget++)
        {
            var (side, front) = MathF.SinCos(nugget * 1.7f);
            mesh.At(front * 0.6f, 0.3f + (0.12f * nugget), side * 0.5f).Lump(0.3f, Paint.Gold, 0.2f, 0.85f);
        }
    }

    private static void DrawPebble(MeshBuilder mesh, float size, Ink ink) =>
        mesh.At(0, size * 0.3f, 0).Lump(size, ink, 0.2f, 0.8f);
}
