using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Makes treasure of ore: at first in a hut under straw, in the end in a palace with a golden dome.</summary>
public sealed class Refinery : Structure
{
    private static readonly Action<MeshBuilder, Palette>[] Houses = [DrawHut, DrawWorkshop, DrawFactory, DrawPalace];

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    /// <param name="building">Whose purchases it shows. Without one it stays bare.</param>
    public Refinery(Palette palette, int tier, Building? building = null)
        : base("Refinery", SharedMesh.Of(Draw, palette, tier))
    {
        if (building != null)
        {
            RefineryFittings.Fit(this, building, palette, tier);
        }
    }

    private static void Draw(MeshBuilder mesh, Palette palette, int tier) =>
        Houses[tier - 1](mesh.Plinth(palette, 15, 11), palette);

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
        site.At(-5.9f, 0, 3.2f).BarStack(palette, 2, 1, 1);
    }

    /// <summary>Twice as high as the hut: that is seen before anything else.</summary>
    private static void DrawWorkshop(MeshBuilder site, Palette palette) =>
        DrawHall(site, palette, 6, palette.Wall, palette.Brick, palette.Warm);

    private static void DrawFactory(MeshBuilder site, Palette palette)
    {
        var roof = DrawHall(site, palette, 7, palette.Wall, Paint.DarkSteel, palette.Cool);
        roof.At(2, 1.4f, 3).WorksSign(palette, palette.Warm);
        roof.At(-1.8f, 0, 0).Box(3.4f, 4.4f, 3.4f, palette.Wall, 0.15f);
        roof.At(-1.8f, 4.4f, 0).Gable(3.4f, 3.4f, 1.3f, palette.Cool, palette.Wall, 0.4f, 3);
        roof.At(-1.8f, 2.7f, 1.75f).Window(1.7f, 1.2f);
    }

    private static void DrawPalace(MeshBuilder site, Palette palette)
    {
        var roof = DrawHall(site, palette, 7.6f, Paint.White, palette.Noble.Shade(0.9f), palette.Noble);
        roof.At(2, 1.4f, 3).WorksSign(palette, palette.Warm);

        var tower = roof.At(-1.6f, 0, 0);
        tower.Box(4.2f, 5.8f, 4.2f, Paint.White, 0.2f);
        tower.At(0, 5.6f, 0).Box(4.7f, 0.4f, 4.7f, palette.Treasure, 0.1f);
        tower.At(0, 5.9f, 0).GoldDome(palette, 2.2f);
        tower.At(0, 3.2f, 2.15f).Window(2, 1.6f, palette.Treasure);
    }

    /// <summary>Its walls and its roof are large and calm, so that one sees what is added to them.</summary>
    /// <returns>Where the roof begins.</returns>
    private static MeshBuilder DrawHall(MeshBuilder site, Palette palette, float height, Ink wall, Ink foot, Ink roof)
    {
        var house = site.At(-1.6f, 0, -0.8f);
        house.House(9.2f, height, 6.8f, wall, foot, roof, 2.5f);
        house.At(-2.4f, 0, 3.45f).Door(roof.Shade(0.85f), 2.4f, 2.8f);

        foreach (var window in house.At(0, height - 2.3f, 3.45f).Row(3, 2.8f))
        {
            window.Window(1.5f, 1.2f);
        }

        site.At(-6.1f, 0, 3.6f).BarStack(palette, 2, 1, 3);
        return house.At(0, height, 0);
    }
}
