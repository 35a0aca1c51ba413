using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>The house over the shaft of the small mine: at first a wooden frame beside a hut, in the end a palace with golden wheels.</summary>
public sealed class Pithead : Structure
{
    private static readonly Action<MeshBuilder, Palette>[] Looks = [DrawHut, DrawEngineHouse, DrawTower, DrawPalace];

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public Pithead(Palette palette, int tier)
        : base("Pithead", SharedMesh.Of(Draw, palette, tier))
    {
        this.EquipFor(UpgradeTypes.MiniMineNewMiners, Stocks.Of(Stocks.DrawPick, palette, new(-5.6f, -2.6f)));
        this.EquipFor(UpgradeTypes.MiniMineNewTools, Stocks.Of(Stocks.DrawCrates, palette, new(5.8f, -4.3f)));
        this.EquipFor(UpgradeTypes.MiniMineTrolleyCapacity, Stocks.Of(Stocks.DrawTrolley, palette, new(-5.4f, 2.2f)));
    }

    private static void Draw(MeshBuilder mesh, Palette palette, int tier) =>
        Looks[tier - 1](mesh.Plinth(palette, 8.4f, 7.4f, 1.2f), palette);

    private static void DrawHut(MeshBuilder site, Palette palette)
    {
        DrawWinding(site.At(-1.8f, 0, -0.2f), 5, Paint.Wood, Paint.Charcoal);
        var hut = site.At(2.3f, 0, -0.8f);
        hut.House(3, 2.4f, 3.2f, Paint.Wood.Shade(1.15f), Paint.DarkWood, palette.Bright, 1.3f, 4);
        hut.At(0, 0, 1.65f).Door(palette.Warm, 1.2f, 1.7f);
        site.At(2.6f, 0, 2.3f, yaw: 20).Crate();
    }

    private static void DrawEngineHouse(MeshBuilder site, Palette palette)
    {
        DrawWinding(site.At(-1.9f, 0, 1.5f, scale: 1.3f), 6.4f, palette.Warm, Paint.Charcoal);
        var house = site.At(0.4f, 0, -1.3f);
        house.House(6.6f, 4, 3.8f, palette.Wall, palette.Brick, palette.Warm, 1.9f);
        house.At(1.8f, 0, 1.95f).Door(palette.Cool, 1.8f, 2.4f);
        house.At(3.35f, 1.6f, 0, yaw: 90).Window(1.6f, 1.4f);
        site.At(3, 0, -3).Stack(8.4f, palette.Brick, Paint.White, 0.7f);
    }

    private static void DrawTower(MeshBuilder site, Palette palette)
    {
        site.Box(7, 4.4f, 5.6f, palette.Wall, 0.16f);
        site.Box(7.2f, 0.9f, 5.8f, palette.Brick, 0.1f);
        site.At(-1.7f, 0, 2.85f).Door(palette.Warm, 2.2f, 2.8f);
        site.At(1.8f, 1.6f, 2.85f).Window(2, 1.5f);
        site.At(3.55f, 1.6f, 0, yaw: 90).Window(2.6f, 1.5f);
        site.At(0, 4.3f, 0).Box(7.6f, 0.4f, 6.2f, palette.Cool, 0.1f);
        var hall = site.At(0, 4.6f, -1);
        hall.House(6.4f, 2, 3.2f, palette.Wall, palette.Cool, palette.Cool, 1.7f);

        foreach (var winding in site.At(0, 4.6f, 1.6f, scale: 1.3f).Row(2, 3))
        {
            DrawWinding(winding, 4.4f, palette.Warm, Paint.Charcoal, growth: 1.25f);
        }
    }

    private static void DrawPalace(MeshBuilder site, Palette palette)
    {
        site.Box(7, 5, 5.8f, Paint.White, 0.16f);
        site.Box(7.2f, 0.9f, 6, palette.Noble, 0.1f);
        site.At(0, 4.9f, 0).Box(8, 0.5f, 6.8f, palette.Noble, 0.1f);
        site.At(0, 0, 2.95f).Door(palette.Noble, 2.4f, 3.1f);

        foreach (var corner in site.Corners(3.6f, 3))
        {
            corner.Column(4.9f, palette.Treasure);
        }

        var top = site.At(0, 5.3f, 0);
        top.At(0, 0, -1).Cylinder(2.3f, 2.2f, Paint.White, segments: 14);
        top.At(0, 2.1f, -1).GoldDome(palette, 2.3f);

        foreach (var winding in top.At(0, 0, 1.6f, scale: 1.4f).Row(2, 3))
        {
            DrawWinding(winding, 4, palette.Noble, palette.Treasure, growth: 1.25f);
        }
    }

    /// <summary>Its wheel looks at the player.</summary>
    private static void DrawWinding(MeshBuilder place, float height, Ink frame, Ink tyre, float growth = 1.6f)
    {
        foreach (var side in place.BothSides().SelectMany(static side => (MeshBuilder[])[side.At(0, 0, -0.5f), side.At(0, 0, 0.5f)]))
        {
            side.At(1.3f, 0, 0, roll: float.RadiansToDegrees(MathF.Atan2(1, height))).Box(0.36f, height, 0.36f, frame, 0.06f);
            side.At(0, height * 0.45f, 0).Box(1.9f, 0.24f, 0.2f, frame.Shade(1.1f), 0);
        }

        place.At(0, height - 0.1f, 0).Box(0.9f, 0.3f, 1.7f, Paint.White, 0.08f);
        place.At(0, 0.1f, 0).Cylinder(0.07f, height, Paint.Charcoal, segments: 5);
        place.At(0, height, 0, yaw: 90, scale: 1.2f).Attach(() => new SceneObject("Winding") { new WindingWheel(tyre, growth, UpgradeTypes.MiniMineNewMiners) });
    }
}
