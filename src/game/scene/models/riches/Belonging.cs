using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Something that a building has gathered around itself. It keeps its colours, and gets a coloured stage instead.</summary>
public sealed class Belonging : Extra
{
    /// <summary>Higher than the lawns and plinths into which it may reach.</summary>
    private const float RimHeight = 0.46f;

    private readonly Model stage = new() { IsStanding = true };

    /// <param name="order">When it comes, from 1.</param>
    /// <param name="draw">One of the pieces of its kind.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="place">Seen from the building.</param>
    public Belonging(int order, Action<MeshBuilder, Palette> draw, Palette palette, Vector3 place = default)
        : base(order, SharedMesh.Of(static (mesh, look) => look.draw(mesh, look.palette), (draw, palette)), place, isStanding: true)
    {
        Room = new Vector3(0.4f, 0.8f, 0.4f);
        Add(new SceneObject("Stage") { stage });
    }

    protected override void Wear(Ink? coat) => stage.Mesh = coat is { } ink ? SharedMesh.Of(DrawStage, ink) : null;

    private static void DrawStage(MeshBuilder mesh, Ink ink)
    {
        mesh.Cylinder(2.7f, RimHeight, Paint.White, segments: 20);
        mesh.At(0, 0.08f, 0).Cylinder(2.4f, RimHeight, ink, segments: 20);
    }
}
