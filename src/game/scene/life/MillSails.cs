namespace Shaftwell.Scene;

/// <summary>Four sails that turn in the wind, seen from +z.</summary>
internal sealed class MillSails : Part
{
    public MillSails(Ink cloth)
        : base("Sails", SharedMesh.Of(Draw, cloth), castsShadow: false) =>
        Add(new Turning(14, -Vector3.UnitZ));

    private static void Draw(MeshBuilder mesh, Ink cloth)
    {
        mesh.At(0, 0, -0.2f, pitch: 90).Cylinder(0.4f, 0.5f, Paint.Gold, segments: 8);

        foreach (var angle in (ReadOnlySpan<float>)[0, 90, 180, 270])
        {
            var sail = mesh.At(0, 0, 0, roll: angle);
            sail.Box(0.2f, 4, 0.16f, Paint.DarkWood, 0);
            sail.At(0.65f, 0.9f, 0.04f).Box(1.25f, 3, 0.1f, Paint.White, 0);
            sail.At(0.65f, 1.9f, 0.04f).Box(1.25f, 1, 0.14f, cloth, 0);
        }
    }
}
