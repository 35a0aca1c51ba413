using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>What gathers around a refinery and its foundry: heat, and what is made with it.</summary>
public static class RefineryRiches
{
    /// <summary>In the order in which they come.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] Pieces =
        [DrawCrucible, DrawCoal, DrawMoulds, DrawTank, DrawStock, DrawCooler, DrawCoal, DrawCooler];

    /// <summary>The foundry has room for two.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] FoundryPieces = [DrawStock, DrawMoulds];

    /// <summary>A tower with a waist. It steams.</summary>
    private static void DrawCooler(MeshBuilder mesh, Palette palette, int storeys)
    {
        var size = 0.75f + (storeys * 0.25f);
        mesh.At(0, 5.4f * size, 0).Smoke(1.3f);

        for (var i = 1; i < storeys; i++)
        {
            mesh.At(0, 1 + (i * 1.6f), 0).Cylinder(1.95f - (i * 0.1f), 0.5f, i % 2 == 0 ? palette.Warm : palette.Cool, segments: 16, hasBase: true);
        }

        mesh.Stretch(1, size, 1).Lathe(
            [
                (2.05f, 0), (1.75f, 1.2f), (1.45f, 2.6f), (1.33f, 3.7f), (1.36f, 4.4f), (1.5f, 5.4f),
                (1.2f, 5.4f), (1.1f, 4.6f), (0, 4.6f),
            ],
            band => band switch { 0 or 4 => palette.Warm, 5 => Paint.White, > 5 => Paint.Charcoal, _ => Paint.White },
            segments: 16,
            crease: 60);
    }

    /// <summary>Whenever the heap gets too high, they nail another plank to its box.</summary>
    private static void DrawCoal(MeshBuilder mesh, Palette palette, int planks)
    {
        const float height = 1.2f;

        for (var i = 0; i < planks; i++)
        {
            var box = mesh.At(0, i * height, 0);
            var ink = i % 2 == 0 ? Paint.Wood : palette.Warm;
            box.At(0, 0, -1.5f).Box(3.8f, height, 0.4f, ink, 0.08f);

            foreach (var side in box.BothSides())
            {
                side.At(1.75f, 0, -0.2f).Box(0.4f, height, 2.8f, ink.Shade(1.08f), 0.08f);
            }
        }

        mesh.At(0, 0, -0.1f).Lump(1.6f, 0.7f + (planks * height), 1.6f, Paint.Charcoal, 0.14f, 0.8f);

        foreach (var (i, lump) in mesh.At(0, 0.2f, 1.4f).Row(4, 0.8f).Index())
        {
            lump.At(0, 0, i % 2 * 0.3f, yaw: i * 50).Lump(0.38f, Paint.Charcoal.Shade(1.2f), 0.2f, 0.9f);
        }
    }

    /// <summary>A table with six moulds that were filled a moment ago, on others that are cooling down.</summary>
    private static void DrawMoulds(MeshBuilder mesh, Palette palette, int tables)
    {
        var filling = palette.Treasure.Surface == Surface.Gem ? palette.Treasure : Paint.Molten;

        for (var i = 1; i < tables; i++)
        {
            mesh.At(0, (i - 1) * 1.4f, 0).Box(3.8f, 1, 2.9f, i % 2 == 0 ? palette.Cool : palette.Warm, 0.14f);
            mesh.At(0, ((i - 1) * 1.4f) + 0.9f, 0).Box(3.4f, 0.6f, 2.5f, filling, 0);
        }

        var top = mesh.At(0, (tables - 1) * 1.4f, 0);
        top.Box(3.8f, 0.9f, 2.9f, Paint.DarkSteel, 0.14f);

        foreach (var row in top.At(0, 0.85f, 0, yaw: 90).Row(2, 1.3f))
        {
            foreach (var mould in row.At(0, 0, 0, yaw: -90).Row(3, 1.18f))
            {
                mould.Box(1, 0.25f, 1.1f, Paint.Charcoal, 0);
                mould.At(0, 0.2f, 0).Box(0.8f, 0.4f, 0.9f, filling, 0.07f, topWidth: 0.72f, topDepth: 0.8f);
            }
        }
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

    /// <summary>Hangs full of fire between two posts.</summary>
    private static void DrawCrucible(MeshBuilder ground, Palette palette, int storeys)
    {
        var mesh = ground.Floors(storeys - 1, 3, palette.Brick);

        foreach (var side in mesh.BothSides())
        {
            side.At(1.75f, 0, 0).Box(0.4f, 3.2f, 0.5f, palette.Bright, 0.08f);
            side.At(1.75f, 0, 0).Box(0.6f, 0.4f, 2, Paint.DarkSteel, 0.08f);
            side.At(1.4f, 2, 0).Box(0.7f, 0.3f, 0.3f, Paint.Steel, 0);
        }

        mesh.At(0, 0.6f, 0).Lathe(
            [(0.85f, 0), (1.3f, 2.1f), (1.4f, 2.1f), (1.4f, 2.4f), (1.15f, 2.4f), (1.1f, 2.2f), (0, 2.2f)],
            band => band switch { < 2 => Paint.Charcoal, < 5 => palette.Warm, _ => Paint.Molten },
            segments: 12);
    }
}
