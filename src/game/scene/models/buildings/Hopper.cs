using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>A funnel that swallows what vehicles tip into it.</summary>
/// <param name="palette">The production line.</param>
/// <param name="isHigh">Whether it stands as high as the mine railway.</param>
public sealed class Hopper(Palette palette, bool isHigh = false)
    : Structure("Hopper", SharedMesh.Of(Draw, (palette, isHigh)))
{
    private static void Draw(MeshBuilder mesh, (Palette Palette, bool IsHigh) key)
    {
        var (palette, isHigh) = key;
        var (width, depth, height) = isHigh ? (2.6f, 2.6f, 2.6f) : (3.4f, 2.4f, 1.2f);
        mesh.Box(width, height, depth, Paint.DarkSteel, 0.15f);
        var funnel = mesh.At(0, height - 0.2f, 0);
        funnel.Box(width - 0.6f, 1.1f, depth - 0.4f, palette.Bright, 0.15f, topWidth: 1.35f, topDepth: 1.35f);
        funnel.At(0, 1, 0).OreHeap(palette, width * 0.9f, 0.6f, depth * 0.9f, 12);
    }
}
