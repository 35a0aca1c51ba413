using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Nods all day and draws liquid emeralds out of the ground.</summary>
public sealed class PumpJack : SceneObject
{
    private readonly Sway nodding = new(Vector3.UnitZ, 14, 4.2f);

    public PumpJack(Palette palette)
        : base("PumpJack")
    {
        var beam = new Part("Beam", SharedMesh.Of(DrawBeam, palette), new Vector3(0, 3.8f, 0));
        beam.Add(nodding);
        beam.Add(new Extra(1, 3, static weights => SharedMesh.Of(DrawLargeBeam, weights)));
        Add(new Model { Mesh = SharedMesh.Of(DrawBase, palette), IsStanding = true });
        Add(beam);
        Add(Equipment.Chimneys(2, palette, new Vector3(-2, 1.4f, 0), 0.8f));
        Add(Equipment.Lamps(3, palette, new Vector3(0, 4.4f, 0.6f), 0.7f));
        Add(Equipment.GoldFlag(new Vector3(-2.9f, 0.3f, -1), 6));
    }

    public bool IsPumping
    {
        get => nodding.Enabled;
        set => nodding.Enabled = value;
    }

    private static void DrawBase(MeshBuilder mesh, Palette palette)
    {
        mesh.Slab(Outlines.Round(6.4f, 3, 0.5f, 3), 0, 0.3f, palette.Plinth, palette.PlinthSide, 0.1f);
        mesh.At(0, 0.2f, -0.7f, pitch: 9).Box(0.34f, 3.6f, 0.34f, palette.Warm, 0);
        mesh.At(0, 0.2f, 0.7f, pitch: -9).Box(0.34f, 3.6f, 0.34f, palette.Warm, 0);
        mesh.At(-2, 0.3f, 0).Box(1.5f, 1.2f, 1.3f, Paint.DarkSteel, 0.14f);
        mesh.At(2.45f, 0.2f, 0).Cylinder(0.3f, 1.1f, Paint.Steel, segments: 8);
    }

    /// <summary>With a larger head and heavier weights.</summary>
    private static void DrawLargeBeam(MeshBuilder mesh, int weights)
    {
        ReadOnlySpan<Ink> inks = [Paint.Helmet.Shade(0.9f), Paint.Red, Paint.Sky];
        Vector2[] head = [new(1.8f, -1.5f), new(2.8f, -1.6f), new(3.3f, 0), new(2.8f, 1.6f), new(1.8f, 1.5f)];
        mesh.At(0, -0.4f, 0).Box(4, 0.8f, 0.8f, Paint.Helmet, 0.1f);
        mesh.Plate(head, 1.2f, Paint.Helmet, Paint.White);

        for (var i = 0; i < weights; i++)
        {
            mesh.At(-2.3f, (i * 1.3f) - 0.9f, 0).Box(1.5f, 1.6f - (i * 0.2f), 1.6f + (i * 0.2f), inks[i], 0.2f);
        }
    }

    private static void DrawBeam(MeshBuilder mesh, Palette palette)
    {
        Vector2[] head = [new(2, -1), new(2.7f, -1.1f), new(3, 0), new(2.7f, 1.1f), new(2, 1)];
        mesh.At(0, -0.25f, 0).Box(5, 0.5f, 0.5f, palette.Warm, 0.1f);
        mesh.Plate(head, 0.7f, palette.Warm.Shade(1.1f), Paint.White);
        mesh.At(-2.1f, -0.6f, 0).Box(1, 1, 1, Paint.Charcoal, 0.16f);
        mesh.At(2.75f, -2.9f, 0).Cylinder(0.06f, 2.2f, Paint.Charcoal, segments: 5);
    }
}
