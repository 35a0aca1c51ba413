using Engine.Meshes;

namespace Shaftwell.Scene;

/// <summary>Where the foreman watches his mine from: at first an awning, in the end a tower with a dome.</summary>
public sealed class SiteTower : Structure
{
    public const int Tiers = 4;

    /// <param name="palette">The production line.</param>
    /// <param name="tier">From 1.</param>
    public SiteTower(Palette palette, int tier)
        : base("SiteTower", SharedMesh.Of(Draw, (palette, tier)))
    {
    }

    private static void Draw(MeshBuilder mesh, (Palette Palette, int Tier) key)
    {
        var site = mesh.Plinth(key.Palette, 7.4f, 7, 1.2f);

        switch (key.Tier)
        {
            case 1:
                site.At(0, 0, -0.8f).Stall(key.Palette.Warm);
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
        foreach (var corner in site.Corners(1.5f, 1.3f))
        {
            corner.Box(0.3f, 2.6f, 0.3f, Paint.DarkWood, 0);
        }

        site.At(0, 2.4f, 0).Box(4.2f, 0.3f, 3.8f, Paint.Wood, 0.08f);
        var hut = site.At(0, 2.7f, 0);
        hut.Box(3.2f, 2.1f, 2.8f, Paint.Wood.Shade(1.12f));
        hut.At(0, 0.7f, 1.42f).Window(1.6f, 0.9f);
        hut.At(1.62f, 0.7f, 0, yaw: 90).Window(1.4f, 0.9f);
        hut.At(0, 2, 0).Gable(3.2f, 2.8f, 1.2f, palette.Warm, Paint.Wood, 0.4f, 3);
        site.At(-2.35f, 0, 1.4f, pitch: -20).Ladder(2.7f, Paint.Wood);
        site.At(2.7f, 0, 2.2f).Barrel(palette.Warm);
    }

    private static void DrawLookout(MeshBuilder site, Palette palette)
    {
        site.Box(3.6f, 4.6f, 3.4f, palette.Wall, 0.16f);
        site.Box(3.8f, 0.7f, 3.6f, Paint.DarkSteel, 0.1f);
        site.At(-0.6f, 0, 1.75f).Door(palette.Cool.Shade(0.85f), 1.2f, 1.9f);
        site.At(1.85f, 2, 0, yaw: 90).Window();
        site.At(0, 4.5f, 0).GlassRoom(4, 1.7f, Paint.White);
        site.At(0, 6.4f, 0, yaw: 45).Lathe([(3.3f, 0), (3.3f, 0.3f), (0.4f, 1.7f), (0, 1.75f)], palette.Cool, 4, 30);
    }

    private static void DrawTower(MeshBuilder site, Palette palette)
    {
        site.Box(4, 6.2f, 3.8f, Paint.White, 0.16f);
        site.Box(4.2f, 0.8f, 4, palette.Noble, 0.1f);
        site.At(0, 3.2f, 0).Box(4.15f, 0.3f, 3.95f, palette.Treasure, 0.08f);
        site.At(-0.6f, 0, 1.95f).Door(palette.Noble, 1.3f, 2.1f);
        site.At(0, 4.1f, 1.95f).Window(1.2f, 1.1f, palette.Treasure);
        site.At(2.05f, 4.1f, 0, yaw: 90).Window(1.2f, 1.1f, palette.Treasure);
        site.At(0, 6.1f, 0).GlassRoom(4.6f, 2, palette.Treasure);
        site.At(0, 8.4f, 0).Box(5.4f, 0.4f, 5.2f, palette.Noble, 0.14f);
        site.At(0, 8.7f, 0).GoldDome(palette, 1.6f);
        site.At(0, 10.4f, 0).Flag(palette.Warm, 2);
    }
}
