namespace Shaftwell.Scene;

/// <summary>Neck and head of a camel, which looks around while it waits.</summary>
internal sealed class CamelNeck : Part
{
    public CamelNeck(Ink fur)
        : base("Neck", SharedMesh.Of(Draw, fur)) =>
        Add(new Sway(Vector3.UnitY, 24, 7));

    private static void Draw(MeshBuilder mesh, Ink fur)
    {
        mesh.Tube([new(0, 0, -0.2f), new(0, -0.05f, 0.5f), new(0, 0.7f, 0.85f), new(0, 1.2f, 0.8f)], 0.24f, fur, 7);
        mesh.At(0, 1.3f, 1.05f).Lump(0.28f, 0.28f, 0.5f, fur.Shade(1.06f), 0.02f, 0.2f);
        mesh.At(0, 1.18f, 1.42f).Lump(0.21f, 0.19f, 0.22f, 0x8A5A42, 0, 0.2f);

        foreach (var side in mesh.BothSides())
        {
            side.At(0.17f, 1.46f, 0.78f, roll: -35).Box(0.12f, 0.12f, 0.1f, fur.Shade(0.85f), 0);
            side.At(0.25f, 1.36f, 1.12f).Box(0.08f, 0.12f, 0.12f, Paint.Charcoal, 0);
        }
    }
}
