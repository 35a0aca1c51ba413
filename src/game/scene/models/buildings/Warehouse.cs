using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Keeps the vehicles and their goods: at first an open yard, in the end two halls with a tower.</summary>
/// <param name="palette">The production line.</param>
/// <param name="stage">From 0.</param>
public sealed class Warehouse(Palette palette, int stage)
    : Structure("Warehouse", SharedMesh.Of(Draw, palette, stage))
{
    private static readonly Action<MeshBuilder, Palette>[] Houses = [DrawYard, DrawShed, DrawHall, DrawHallWithWing, DrawTwoHalls];

    public static int Stages => Houses.Length;

    private static void Draw(MeshBuilder mesh, Palette palette, int stage) =>
        Houses[stage](mesh.Plinth(palette, 13, 13, 1.4f), palette);

    private static void DrawYard(MeshBuilder site, Palette palette)
    {
        site.At(-1.5f, 0, -2).Stall(palette.Cool);
        site.At(3, 0, -2.2f).Crates();
        site.At(-3.4f, 0, 3, yaw: 70).Planks();
        site.At(1.6f, 0, 2.6f).BarStack(palette, 3, 2, 2);
        site.At(4.6f, 0, 4, yaw: -10).Signpost(palette.Warm);

        foreach (var corner in site.Corners(5.8f, 5.8f))
        {
            corner.Box(0.24f, 1, 0.24f, palette.Warm, 0);
        }
    }

    private static void DrawShed(MeshBuilder site, Palette palette)
    {
        // The same at each rank, as in its picture.
        var roof = palette.Bright.Shade(0.94f) with { Surface = Surface.Plain };
        site.At(-1, 0, -1.2f).Hall(palette, 3.3f, 2, 3, 1, roof, Paint.White);
        site.At(4.2f, 0, 2.5f).Crates();
        site.At(-4.9f, 0, 3.8f).BarStack(palette, 2, 1, 2);
    }

    private static void DrawHall(MeshBuilder site, Palette palette)
    {
        site.At(-0.6f, 0, -1).Hall(palette, 4.2f, 2.4f, 4, 2, palette.Warm, Paint.White);
        site.At(5, 0, 3).Crates();
        site.At(-5.5f, 0, 4.5f).BarStack(palette, 2, 1, 3);
    }

    private static void DrawHallWithWing(MeshBuilder site, Palette palette)
    {
        site.At(-1, 0, -0.8f).Hall(palette, 4.7f, 2.6f, 5, 2, palette.Cool, Paint.White);
        DrawWing(site.At(5, 0, -2), palette);
        site.At(5.2f, 0, 3.6f).Crates();
        site.At(-5.9f, 0, 5).BarStack(palette, 2, 1, 3);
    }

    private static void DrawTwoHalls(MeshBuilder site, Palette palette)
    {
        site.At(-2.7f, 0, -0.8f).Hall(palette, 3.7f, 3.4f, 5, 1, palette.Noble, palette.Treasure);
        site.At(3.8f, 0, -1.9f).Hall(palette, 2.7f, 2.6f, 4, 1, palette.Noble, palette.Treasure);
        DrawTower(site.At(1, 0, -3.6f), palette);
        site.At(3.6f, 0, 4.6f).BarStack(palette, 4, 1, 4);
        site.At(5.6f, 0, 4.9f, yaw: 10).Crate();
        site.At(-6, 0, 5.2f).BarStack(palette, 2, 1, 3);
    }

    private static void DrawWing(MeshBuilder wing, Palette palette)
    {
        wing.Box(2.6f, 2.5f, 6, palette.Wall);
        wing.At(0.1f, 2.6f, 0, roll: -14).Box(3, 0.3f, 6.5f, palette.Cool.Shade(1.15f));
        wing.At(0, 0, 3.1f).Door(palette.Bright, 1.6f, 1.8f);
    }

    private static void DrawTower(MeshBuilder tower, Palette palette)
    {
        tower.Box(2.4f, 8.2f, 2.4f, Paint.White, 0.16f);
        tower.At(0, 7.6f, 0).Box(2.8f, 0.35f, 2.8f, palette.Treasure, 0.1f);
        tower.At(0, 8.1f, 0).Gable(2.2f, 2.2f, 1.5f, palette.Noble, Paint.White, 0.4f, 3);
        tower.At(0, 5.9f, 1.25f).Window(1, 1, palette.Treasure);
        tower.At(1.25f, 5.9f, 0, yaw: 90).Window(1, 1, palette.Treasure);
        tower.At(0, 9.6f, 0).Flag(palette.Warm, 2);
    }
}
