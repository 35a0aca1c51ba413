namespace Shaftwell.Scene;

/// <summary>The pillar that the excavator leaves standing below itself: one stripe for each layer it has dug.</summary>
/// <param name="palette">The production line.</param>
/// <param name="radius">2.55 for an excavator of size 1.</param>
/// <param name="layer">How deep one layer of the quarry is.</param>
public sealed class ExcavatorDrum(Palette palette, float radius, float layer)
    : Structure("Drum", SharedMesh.Of(Draw, palette, radius, layer))
{
    private const int Stripes = 5;

    private static void Draw(MeshBuilder mesh, Palette palette, float radius, float layer)
    {
        for (var i = 1; i <= Stripes; i++)
        {
            var ink = i % 2 == 0 ? palette.Bright : Paint.Charcoal;
            var width = i == Stripes ? radius * 1.12f : radius;
            mesh.At(0, -layer * i, 0).Cylinder(width, layer, ink, rim: 0.07f, segments: 24);
        }

        mesh.At(0, -0.06f, 0).Cylinder(radius * 1.04f, 0.22f, Paint.White, rim: 0.08f, segments: 24);
        mesh.At(0, -0.01f, 0).Cylinder(radius * 0.9f, 0.2f, Paint.DarkSteel, rim: 0.05f, segments: 24);
    }
}
