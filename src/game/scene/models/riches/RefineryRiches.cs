using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What gathers around a refinery and its foundry: heat, and what is made with it.</summary>
public static class RefineryRiches
{
    /// <summary>In the order in which they come.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] Pieces = [DrawCooler, DrawStock];

    /// <summary>The foundry has room for one.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] FoundryPieces = [DrawStock];

    /// <summary>A tower with a waist. It steams.</summary>
    private static void DrawCooler(MeshBuilder mesh, Palette palette, int storeys)
    {
        var size = 0.75f + (storeys * 0.25f);
        mesh.At(0, 5.4f * size, 0).Smoke(1.3f);

        mesh.Stretch(1, size, 1).Lathe(
            [
                (2.05f, 0), (1.75f, 1.2f), (1.45f, 2.6f), (1.33f, 3.7f), (1.36f, 4.4f), (1.5f, 5.4f),
                (1.2f, 5.4f), (1.1f, 4.6f), (0, 4.6f),
            ],
            band => band switch { < 4 => palette.Warm, > 5 => Paint.Charcoal, _ => Paint.White },
            segments: 16,
            crease: 60);
    }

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
