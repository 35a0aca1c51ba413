using System.Numerics;
using Engine;
using Engine.Meshes;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>The big digger in the middle of the quarry. Whoever turns the house and moves the shoulder digs.</summary>
public sealed class Excavator : SceneObject
{
    /// <summary>How far the bucket cuts beyond its joint.</summary>
    private const float TeethLength = 0.8f;

    private readonly Part tracks;
    private readonly Part body;
    private readonly ExcavatorArm arm;
    private float size = 1;

    public Excavator(Palette palette)
        : base("Excavator")
    {
        tracks = new Part("Tracks", SharedMesh.Of(DrawTracks));
        body = new Part("Body", SharedMesh.Of(DrawBody, palette));
        arm = new ExcavatorArm(palette);
        body.Add(arm);
        House.Add(body);
        House.Add(Shoulder);
        House.Add(Bucket);
        House.Add(new Digging(this));
        Add(tracks);
        Add(House);
        Size = 1;
    }

    /// <summary>The part that turns.</summary>
    public SceneObject House { get; } = new("House");

    /// <summary>The farther it is along z, the farther out the bucket works.</summary>
    public SceneObject Shoulder { get; } = new("Shoulder");

    /// <summary>Where the bucket touches the ground.</summary>
    public SceneObject Bucket { get; } = new("Tool");

    /// <summary>How far the shoulder can move out.</summary>
    public float ArmLength { get; set; } = 1;

    /// <summary>The radius of the hole that it digs around itself with the shoulder moved out.</summary>
    public float WidestHole { get; set; } = 8;

    private float ClosestHole => size * (ExcavatorArm.ClosestReach + TeethLength);

    /// <summary>How far the ground that it digs lies below its tracks.</summary>
    public float Depth { get; set; }

    /// <summary>It changes its size instead of its distance from the camera.</summary>
    public float Size
    {
        get => size;
        set
        {
            size = value;
            tracks.Scale = body.Scale = new Vector3(value);
            House.Position = new Vector3(0, value, 0);
        }
    }

    private static void DrawTracks(MeshBuilder mesh)
    {
        mesh.At(-1.35f, 0, 0).Track(4.8f, 1.15f, 0.85f);
        mesh.At(1.35f, 0, 0).Track(4.8f, 1.15f, 0.85f);
        mesh.At(0, 0.4f, 0).Box(2, 0.5f, 2, Paint.Charcoal, 0);
    }

    private static void DrawBody(MeshBuilder mesh, Palette palette)
    {
        var ink = palette.Bright;
        mesh.Cylinder(1.3f, 0.35f, Paint.Charcoal, segments: 14);
        mesh.At(0, 0.3f, -0.4f).Box(3.5f, 0.45f, 4.2f, Paint.Charcoal, 0.14f);
        mesh.At(0.75f, 0.7f, -0.6f).Box(1.9f, 1.6f, 3.4f, ink, 0.24f, topWidth: 0.95f, topDepth: 0.95f);
        mesh.At(0, 0.7f, -2.1f).Box(3.5f, 1.55f, 1.2f, ink.Shade(0.94f), 0.34f);
        mesh.At(0, 1.2f, -2.1f).Box(3.54f, 0.3f, 1.22f, Paint.Charcoal, 0);
        mesh.At(-0.95f, 0.7f, 0.6f).Cab(1.5f, 2.25f, 1.9f, ink.Shade(1.06f));
        mesh.At(-0.95f, 3.15f, 0.3f).Beacon(palette.Warm);
        mesh.At(1.2f, 2.2f, -1.2f).Exhaust(0.9f);
    }

    /// <summary>Lets the arm follow the shoulder, with the shaking of hard work.</summary>
    private sealed class Digging(Excavator excavator) : Component, ILateUpdate
    {
        private const double ScoopSeconds = 3.2;

        private const float BiteLength = 2.5f;
        private const float BiteDepth = 0.22f;

        public void LateUpdate()
        {
            var size = excavator.size;
            var share = excavator.Shoulder.Position.Z / excavator.ArmLength;
            var radius = float.Lerp(excavator.ClosestHole, excavator.WidestHole, share);
            excavator.Bucket.Position = new Vector3(0, -size - excavator.Depth, radius + Bite(radius));

            var scoop = MathF.Sin((float)(Host.Current.Clock.Time % ScoopSeconds / ScoopSeconds) * MathF.Tau);
            excavator.arm.Reach(
                (radius / size) - TeethLength + (scoop * 0.14f),
                (-excavator.Depth / size) + (MathF.Max(0, scoop) * 0.25f),
                scoop * 0.2f);
        }

        /// <summary>The edge of the hole is a row of bites, which meet when the circle closes.</summary>
        private float Bite(float radius)
        {
            var bites = MathF.Round(radius * MathF.Tau / BiteLength);
            return BiteDepth * MathF.Abs(MathF.Sin(float.DegreesToRadians(excavator.House.Yaw) * bites / 2));
        }
    }
}
