using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What gathers around a refinery and its foundry: heat, and what is made with it.</summary>
public static class RefineryRiches
{
    /// <summary>In the order in which they come.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] Pieces = [DrawTank, DrawStock, DrawCooler];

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

    /// <summary>A ball of gas on its legs.</summary>
    private static void DrawTank(MeshBuilder ground, Palette palette, int storeys)
    {
        var mesh = ground.Floors(storeys - 1, 3, palette.Warm);

        foreach (var leg in mesh.At(0, 0, 0, yaw: 45).Ring(4, 1.3f))
        {
            leg.Box(0.3f, 2.2f, 0.3f, Paint.DarkSteel, 0);
        }

        mesh.At(0, 2.4f, 0).Ball(1.7f, palette.Cool, 14, 8);
        mesh.At(0, 2.25f, 0).Cylinder(1.8f, 0.34f, Paint.White, segments: 14, hasBase: true);
        mesh.At(0, 4, 0).Cylinder(0.35f, 0.4f, palette.Warm, segments: 8);
    }

    /// <summary>What is ready to be sold, on pallets. Bars lie in a stack; a gem would roll away without its box.</summary>
    private static void DrawStock(MeshBuilder mesh, Palette palette, int pallets)
    {
        const float height = 0.9f;
        var areGems = palette.Treasure.Surface == Surface.Gem;
        var heap = mesh.At(0, 0, 0, scale: 1.9f);

        for (var i = 1; i < pallets; i++)
        {
            var pallet = heap.At(0, (i - 1) * height, 0);
            pallet.Box(1.8f, 0.24f, 2.3f, i % 2 == 0 ? palette.Warm : palette.Cool, 0.04f);

            if (areGems)
            {
                pallet.At(0, 0.2f, 0).Box(1.5f, 0.7f, 1.5f, Paint.White, 0.06f);
            }
            else
            {
                pallet.At(0, 0.24f, 0).BarStack(palette, 3, 2, 1);
                pallet.At(0, 0.57f, 0).BarStack(palette, 3, 2, 1);
            }
        }

        var top = heap.At(0, (pallets - 1) * height, 0);

        if (areGems)
        {
            top.Box(1.1f, 0.5f, 1.1f, Paint.Wood, 0.06f);
            top.At(0, 0.3f, 0).Treasure(palette);
        }
        else
        {
            top.BarStack(palette, 3, 2, 4);
        }
    }
}
