namespace Shaftwell.Scene;

/// <summary>The ground for a rock pile, with walls on both sides. From the others machines come.</summary>
public sealed class PileYard(Palette palette) : Structure("PileYard", SharedMesh.Of(Draw, palette))
{
    private static void Draw(MeshBuilder mesh, Palette palette)
    {
        mesh.Slab(Outlines.Round(5.2f, 5, 0.6f), 0, 0.1f, palette.Plinth, rim: 0.05f);

        foreach (var side in mesh.BothSides())
        {
            side.At(2.3f, 0, 0).Box(0.5f, 1.1f, 3.4f, Paint.Wood.Shade(1.08f), 0.14f);
            side.At(2.3f, 0, -1.7f).Box(0.8f, 1.5f, 0.8f, Paint.DarkWood);
            side.At(2.3f, 0, 1.7f).Box(0.8f, 1.5f, 0.8f, Paint.DarkWood);
        }
    }
}
