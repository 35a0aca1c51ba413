namespace Shaftwell.Scene;

/// <summary>A chunk that the digger leaves behind.</summary>
public sealed class RockHeap(Palette palette, bool isGiant) : Part("Chunk", SharedMesh.Of(Draw, palette, isGiant))
{
    private static void Draw(MeshBuilder mesh, Palette palette, bool isGiant)
    {
        if (isGiant)
        {
            mesh = mesh.At(0, 0, 0, scale: 1.35f);
            mesh.At(0, 0.9f, 0).Treasure(palette);
        }

        mesh.At(0, 0.5f, 0).Lump(0.8f, palette.Ore.Shade(0.85f), 0.16f, 0.7f);

        foreach (var place in mesh.At(0, 0.8f, 0).Ring(4, 0.55f))
        {
            place.Lump(0.27f, palette.Treasure, 0.15f, 1);
        }
    }
}
