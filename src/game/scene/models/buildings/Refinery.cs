namespace Shaftwell.Scene;

/// <summary>Makes treasure of ore: at first in a hut under straw, in the end in a palace with a golden dome.</summary>
public sealed class Refinery : Structure
{
    /// <summary>What stands on a second floor stands so much higher.</summary>
    private const float Storey = 2.4f;

    private static readonly Action<MeshBuilder, Palette>[] Houses = [DrawHut, DrawWorkshop, DrawFactory, DrawPalace];

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public Refinery(Palette palette, int tier)
        : base("Refinery", SharedMesh.Of(Draw, (palette, tier))) => this.Equip(RefineryFittings.Of(palette, tier));

    private static void Draw(MeshBuilder mesh, (Palette Palette, int Tier) key) =>
        Houses[key.Tier - 1](mesh.Plinth(key.Palette, 15, 11), key.Palette);

    private static void DrawHut(MeshBuilder site, Palette palette)
    {
        var house = site.At(-1.5f, 0, -0.5f);
        house.House(7, 3.1f, 5.6f, Paint.Wood.Shade(1.1f), Paint.DarkWood, Paint.Straw, 2.1f);

        foreach (var board in house.At(0, 0, 2.82f).Row(8, 0.88f))
        {
            board.Box(0.16f, 3.1f, 0.14f, Paint.DarkWood, 0);
        }

        house.At(-1.2f, 0, 2.85f).Door(Paint.DarkWood);
        house.At(1.7f, 1.3f, 2.85f).Window();
        house.At(2.2f, 3.2f, -1.2f).Chimney(3.4f, palette.Brick, palette.Wall, 0.5f);

        site.At(4.6f, 0.1f, 1.5f).OreHeap(palette, 2.8f, 1.1f, 2.8f, 14);
        site.At(4.2f, 0, -2.4f).Barrel(Paint.Wood);
        site.At(5.4f, 0, -2.2f).Barrel(Paint.Wood);
        site.At(4.9f, 0, -0.9f).Crate();
        site.At(-5.9f, 0, 3.2f).BarStack(palette, 2, 1, 1);
    }

    /// <summary>Twice as high as the hut: that is seen before anything else.</summary>
    private static void DrawWorkshop(MeshBuilder site, Palette palette)
    {
        var house = site.At(-1.6f, 0, -0.8f);
        house.House(9, 3.6f + Storey, 6.8f, palette.Wall, palette.Brick, palette.Warm, 2.6f);
        house.At(0, 3.4f, 0).Box(9.2f, 0.35f, 7, palette.Brick, 0.08f);
        house.At(-2.4f, 0, 3.45f).Door(palette.Warm.Shade(0.9f), 2, 2.5f);

        foreach (var window in house.At(0, 3.6f + (Storey / 2), 3.45f).Row(4, 2))
        {
            window.Window();
        }

        house.At(0.6f, 1.6f, 3.45f).Window();
        house.At(2.8f, 1.6f, 3.45f).Window();
        house.At(4.55f, 1.7f, -0.4f, yaw: 90).Window(1.4f);
        house.At(4.55f, 4.7f, -0.4f, yaw: 90).Window(1.4f);
        house.At(1, 4.4f + Storey, -1.7f).Chimney(4.4f, palette.Brick, palette.Wall, 0.6f);
        house.At(3, 4.4f + Storey, -1.7f).Chimney(5.4f, palette.Brick, palette.Wall, 0.7f);

        site.At(5.3f, 0, -2.4f).Silo(1.5f, 6.4f, palette.Bright, palette.Warm);
        site.Pipe(Paint.Steel, 0.25f, new(5.4f, 3.6f, -0.9f), new(5.4f, 3.6f, 1.6f), new(5.4f, 0.2f, 1.6f));
        site.At(5.3f, 0, 3.3f).Barrel(palette.Warm);
        site.At(-6.4f, 0, 3.6f).BarStack(palette, 2, 1, 2);
    }

    private static void DrawFactory(MeshBuilder site, Palette palette)
    {
        var house = site.At(-1.6f, 0, -0.8f);
        house.House(9, 4.6f + Storey, 6.8f, palette.Wall, Paint.DarkSteel, palette.Cool, 2.5f, ribs: 7);
        house.At(-2.4f, 0, 3.45f).Door(palette.Cool.Shade(0.85f), 2.2f, 2.7f);
        house.At(-2.4f, 3, 4, pitch: 18).Box(2.8f, 0.2f, 1.1f, palette.Warm, 0.08f);
        house.At(0.4f, 2, 3.45f).Window();
        house.At(2.2f, 2, 3.45f).Window();
        house.At(4.55f, 2, -0.4f, yaw: 90).Window(1.8f, 1.2f);

        foreach (var window in house.At(0, 5, 3.45f).Row(4, 2))
        {
            window.Window();
        }

        var roof = house.At(0, Storey, 0);
        roof.At(1.9f, 5.4f, -1.9f).Chimney(5.6f, palette.Wall, palette.Warm, 0.65f);
        roof.At(3.6f, 4.6f, -1.9f).Chimney(4.8f, palette.Wall, palette.Warm, 0.55f);
        roof.At(1.5f, 6.2f, 3).WorksSign(palette, palette.Warm);

        var dormer = roof.At(-1.8f, 6, 0);
        dormer.Box(3.2f, 3, 3, palette.Wall, 0.15f);
        dormer.At(0, 3, 0).Gable(3.2f, 3, 1.2f, palette.Cool, palette.Wall, 0.4f, 3);
        dormer.At(0, 1.3f, 1.55f).Window(1.3f, 1);

        site.At(5.2f, 0, -3).Silo(1.5f, 7.4f, palette.Bright, palette.Cool);
        site.At(5.5f, 0, 0.1f).Silo(1.3f, 5.4f, palette.Bright, palette.Cool);
        site.At(0, 3.4f, 0).Pipe(palette.Warm, 0.26f, new(5.5f, 0, 1.3f), new(5.5f, 0, 2.9f), new(3.2f, 0, 2.9f));
        site.Pipe(Paint.Steel, 0.22f, new(4.9f, 0.1f, 3), new(4.9f, 2.4f, 3), new(3.2f, 2.4f, 3));
        site.At(-6, 0, 3.6f).BarStack(palette, 2, 1, 3);
        site.At(-6.2f, 0, -4).Flag(palette.Cool, 4.4f);
    }

    private static void DrawPalace(MeshBuilder site, Palette palette)
    {
        var house = site.At(-1.6f, 0, -0.8f);
        house.House(9.4f, 5.2f + Storey, 7, Paint.White, palette.Noble.Shade(0.9f), palette.Noble, 2.4f, ribs: 7);
        var roof = house.At(0, Storey, 0);
        roof.At(0, 4.7f, 0).Box(9.7f, 0.35f, 7.3f, palette.Treasure, 0.1f);
        house.At(-2.4f, 0, 3.55f).Door(palette.Noble, 2.4f, 3);
        house.At(-2.4f, 3.3f, 4.1f, pitch: 18).Box(3, 0.2f, 1.2f, palette.Treasure, 0.08f);
        house.At(0.5f, 2.2f, 3.55f).Window(1, 1.3f, palette.Treasure);
        house.At(2.4f, 2.2f, 3.55f).Window(1, 1.3f, palette.Treasure);
        house.At(4.75f, 2.2f, -0.4f, yaw: 90).Window(2, 1.3f, palette.Treasure);

        foreach (var window in house.At(0, 5.3f, 3.55f).Row(4, 2))
        {
            window.Window(1, 1.3f, palette.Treasure);
        }

        roof.At(2.2f, 6, -2).Chimney(6.4f, Paint.White, palette.Warm, 0.7f);
        roof.At(4, 5, -2).Chimney(5.6f, Paint.White, palette.Warm);
        roof.At(2, 7, 3.2f).WorksSign(palette, palette.Warm);

        var tower = roof.At(-1.6f, 6.2f, 0);
        tower.Box(3.8f, 4.4f, 3.8f, Paint.White, 0.2f);
        tower.At(0, 4.2f, 0).Box(4.2f, 0.4f, 4.2f, palette.Treasure, 0.1f);
        tower.At(0, 4.4f, 0).GoldDome(palette, 1.9f);
        tower.At(0, 6.9f, 0).Flag(palette.Warm, 2.2f);
        tower.At(0, 1.9f, 1.95f).Window(1.7f, 1.5f, palette.Treasure);
        tower.At(1.95f, 1.9f, 0, yaw: 90).Window(1.7f, 1.5f, palette.Treasure);

        site.At(5.4f, 0, -3.2f).Silo(1.5f, 8.4f, palette.Bright, palette.Noble);
        site.At(5.7f, 0, 0.1f).Silo(1.4f, 5.4f, palette.Bright, palette.Noble);
        site.At(5.4f, 0, 3.2f).Silo(1.2f, 3.8f, palette.Bright, palette.Noble);
        site.At(5.5f, 6.2f, 0)
            .Pipe(palette.Warm, 0.28f, new(0, 0.2f, -2), new(0, 1.4f, -2), new(0, 1.4f, 0.1f), new(0, 0, 0.1f));
        site.At(-6.1f, 0, 3.4f).BarStack(palette, 2, 1, 4);
        site.At(-6.1f, 0, 2).BarStack(palette, 2, 1, 2);
        site.At(-6.4f, 0, -4.2f).Flag(palette.Noble, 5);
    }
}
