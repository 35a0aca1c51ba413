using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What gathers beside a refinery: only one thing, for the house itself grows, too.</summary>
public static class RefineryRiches
{
    public static readonly Action<MeshBuilder, Palette, int>[] Pieces = [DrawStock];

    /// <summary>What is ready to be sold, so large that one knows it from afar. Bars lie crosswise; a gem would roll away without its box.</summary>
    private static void DrawStock(MeshBuilder mesh, Palette palette, int layers)
    {
        const float height = 1.2f;
        mesh.Box(3.7f, 0.5f, 3.7f, palette.Cool, 0.1f);
        var heap = mesh.At(0, 0.5f, 0);

        if (palette.Treasure.Surface == Surface.Gem)
        {
            heap.Box(2.7f, layers * height, 2.7f, Paint.White, 0.12f);
            heap.At(0, layers * height, 0, scale: 2.2f).Treasure(palette);
            return;
        }

        for (var i = 0; i < layers; i++)
        {
            foreach (var place in heap.At(0, i * height, 0, yaw: i * 90).Row(2, 1.7f))
            {
                place.Bar(palette, 1.6f, height, 3.4f);
            }
        }
    }
}
