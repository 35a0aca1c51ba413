namespace Shaftwell.Scene;

/// <summary>A heap of ore that is as large as the stock behind it.</summary>
public class RocksProgress : SceneObject
{
    private const float Smallest = 0.3f;

    private readonly StoreLevel level;
    private readonly Part heap;

    public RocksProgress(Palette palette)
        : base("Heap")
    {
        level = new StoreLevel(UpdateFill);
        heap = new Part("Ore", SharedMesh.Of(Draw, palette)) { Active = false };
        Add(heap);
        Add(level);
    }

    /// <summary>From 0, where nothing is left of it, to 1.</summary>
    public float Fill
    {
        set => level.Fill = value;
    }

    private void UpdateFill(float fill)
    {
        heap.Active = fill > 0;
        heap.Scale = new Vector3(float.Lerp(Smallest, 1, MathF.Sqrt(fill)));
    }

    private static void Draw(MeshBuilder mesh, Palette palette) => mesh.OreHeap(palette, 2.4f, 1.4f, 1.9f, 14);
}
