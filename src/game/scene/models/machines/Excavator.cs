using System.Numerics;
using Engine;
using Engine.Meshes;
using Engine.Picture;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>The big digger in the middle of the quarry. Whoever turns the house and moves the shoulder digs.</summary>
public sealed class Excavator : SceneObject
{
    private readonly Part tracks;
    private readonly Part body;
    private readonly ExcavatorArm arm;
    private readonly float reachScale;
    private float size = 1;

    /// <param name="palette">The production line.</param>
    /// <param name="reachScale">How far the bucket moves out for each unit that the shoulder moves.</param>
    public Excavator(Palette palette, float reachScale = 1)
        : base("Excavator")
    {
        this.reachScale = reachScale;
        var reach = new SceneObject("Reach") { Scale = new Vector3(reachScale) };
        tracks = new Part("Tracks", SharedMesh.Of(DrawTracks));
        body = new Part("Body", SharedMesh.Of(DrawBody, palette));
        arm = new ExcavatorArm(palette);
        body.Add(arm);
        reach.Add(Shoulder);
        House.Add(body);
        House.Add(reach);
        House.Add(new Digging(this));
        Add(tracks);
        Add(House);
        Size = 1;
    }

    /// <summary>The part that turns.</summary>
    public SceneObject House { get; } = new("House");

    /// <summary>Its distance from the house's middle, along z, is where the bucket works.</summary>
    public SceneObject Shoulder { get; } = new("Shoulder");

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

        public void LateUpdate()
        {
            var scoop = MathF.Sin((float)(Host.Current.Clock.Time % ScoopSeconds / ScoopSeconds) * MathF.Tau);
            excavator.arm.Reach(
                (excavator.Shoulder.Position.Z * excavator.reachScale / excavator.size) + (scoop * 0.14f),
                (-excavator.Depth / excavator.size) + (MathF.Max(0, scoop) * 0.25f),
                scoop * 0.2f);
        }
    }
}
