using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>Where the foreman watches his mine from: at first an awning, in the end a tower with a dome.</summary>
/// <param name="palette">The production line.</param>
/// <param name="tier">From 1.</param>
public sealed class SiteTower(Palette palette, int tier) : Structure("SiteTower", SharedMesh.Of(Draw, (palette, tier)))
{
    public const int Tiers = 4;

    private static void Draw(MeshBuilder mesh, (Palette Palette, int Tier) key)
    {
        var site = mesh.Plinth(key.Palette, 7.4f, 7, 1.2f);

        switch (key.Tier)
        {
            case 1:
                site.At(0, 0, -0.8f, scale: 1.3f).Stall(key.Palette.Warm);
                site.At(2.6f, 0, 1.6f, yaw: 20).Crate();
                site.At(-2.8f, 0, -2).Flag(key.Palette.Bright, 3.4f);
                site.At(-2.6f, 0, 1.9f).Barrel(Paint.Wood);
                break;
            case 2:
                DrawStilts(site, key.Palette);
                break;
            case 3:
                DrawLookout(site, key.Palette);
                site.At(2.9f, 0, -2.4f).Floodlight();
                break;
            default:
                DrawTower(site, key.Palette);
                site.At(2.9f, 0, -2.4f).Floodlight();
                break;
        }
    }

    private static void DrawStilts(MeshBuilder site, Palette palette)
    {
        foreach (var corner in site.Corners(2.2f, 1.9f))
        {
            corner.Box(0.42f, 4, 0.42f, Paint.DarkWood, 0);
        }

        site.At(0, 1.6f, 1.9f, roll: 38).Box(5.2f, 0.26f, 0.2f, Paint.DarkWood, 0);
        site.At(0, 1.6f, 1.9f, roll: -38).Box(5.2f, 0.26f, 0.2f, Paint.DarkWood, 0);
        site.At(0, 3.8f, 0).Box(6.6f, 0.35f, 6, Paint.Wood, 0.08f);
        var hut = site.At(0, 4.1f, -0.3f);
        hut.Box(4.8f, 2.7f, 4.2f, Paint.Wood.Shade(1.12f));
        hut.At(0, 0.9f, 2.12f).Window(2.6f, 1.2f);
        hut.At(2.42f, 0.9f, 0, yaw: 90).Window(2, 1.2f);
        hut.At(0, 2.6f, 0).Gable(4.8f, 4.2f, 1.7f, palette.Warm, Paint.Wood, 0.6f, 4);
        site.At(-3.4f, 0, 1.9f, pitch: -16).Ladder(4.2f, Paint.Wood);
        site.At(2.4f, 4, 2.4f).Flag(palette.Bright, 3.6f);
        site.At(3, 0, 2.6f).Barrel(palette.Warm);
    }

    private static void DrawLookout(MeshBuilder site, Palette palette)
    {
        site.Box(5, 5.6f, 4.6f, palette.Wall, 0.16f);
        site.Box(5.3f, 0.9f, 4.9f, Paint.DarkSteel, 0.1f);
        site.At(0, 3.2f, 0).Box(5.15f, 0.4f, 4.75f, palette.Warm, 0.08f);
        site.At(-0.8f, 0, 2.35f).Door(palette.Cool.Shade(0.85f), 1.6f, 2.3f);
        site.At(2.55f, 1.5f, 0, yaw: 90).Window(1.4f);
        site.At(0, 5.5f, 0).Box(6.6f, 0.35f, 6.2f, Paint.White, 0.1f);
        site.At(0, 5.8f, 0).GlassRoom(5.2f, 2, Paint.White);
        site.At(0, 8, 0, yaw: 45).Lathe([(4.6f, 0), (4.6f, 0.35f), (0.5f, 2.2f), (0, 2.3f)], palette.Cool, 4, 30);
        site.At(0, 10.1f, 0).Flag(palette.Warm, 2.4f);
    }

    private static void DrawTower(MeshBuilder site, Palette palette)
    {
        foreach (var corner in site.Corners(2.7f, 2.5f))
        {
            corner.Column(7.2f, palette.Treasure);
        }

        site.Box(5.2f, 7.4f, 4.8f, Paint.White, 0.16f);
        site.Box(6.6f, 0.9f, 6.2f, palette.Noble, 0.1f);
        site.At(0, 3.8f, 0).Box(5.4f, 0.4f, 5, palette.Treasure, 0.08f);
        site.At(0, 0, 2.45f).Door(palette.Noble, 1.7f, 2.8f);
        site.At(0, 4.8f, 2.45f).Window(1.8f, 1.5f, palette.Treasure);
        site.At(2.65f, 4.8f, 0, yaw: 90).Window(1.8f, 1.5f, palette.Treasure);
        site.At(0, 7.2f, 0).Box(7, 0.5f, 6.6f, palette.Noble, 0.14f);
        site.At(0, 7.6f, 0).GlassRoom(5.4f, 2.2f, palette.Treasure);
        site.At(0, 10, 0).Box(6.8f, 0.5f, 6.4f, palette.Noble, 0.14f);
        site.At(0, 10.4f, 0).GoldDome(palette, 2.5f);
        site.At(0, 13.1f, 0).Flag(palette.Warm, 2.6f);
    }
}
