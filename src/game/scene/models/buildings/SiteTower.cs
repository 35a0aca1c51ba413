namespace Shaftwell.Scene;

/// <summary>Where the foreman watches his mine from: at first an awning, in the end a tower with a dome.</summary>
/// <param name="palette">The production line.</param>
/// <param name="tier">From 1.</param>
public sealed class SiteTower(Palette palette, int tier) : Structure("SiteTower", SharedMesh.Of(Draw, palette, tier))
{
    /// <summary>So much higher than its first floor a house of stone rises.</summary>
    private const float Storey = 2.6f;

    private static readonly Action<MeshBuilder, Palette>[] Houses = [DrawAwning, DrawStilts, DrawLookout, DrawTower];

    private static void Draw(MeshBuilder mesh, Palette palette, int tier) =>
        Houses[tier - 1](mesh.Plinth(palette, 7.4f, 7, 1.2f), palette);

    private static void DrawAwning(MeshBuilder site, Palette palette)
    {
        site.At(0, 0, -0.8f, scale: 1.3f).Stall(palette.Bright);
        site.At(2.6f, 0, 1.6f, yaw: 20).Crate();
        site.At(-2.8f, 0, -2).Flag(palette.Bright, 3.4f);
        site.At(-2.6f, 0, 1.9f).Barrel(Paint.Wood);
    }

    /// <summary>Two floors on long legs: it looks over everything that stood beside the awning.</summary>
    private static void DrawStilts(MeshBuilder site, Palette palette)
    {
        foreach (var corner in site.Corners(2.3f, 2))
        {
            corner.Box(0.46f, 6.6f, 0.46f, Paint.DarkWood, 0);
        }

        site.At(0, 3.2f, 2, roll: 32).Box(5.2f, 0.26f, 0.2f, Paint.DarkWood, 0);
        site.At(0, 3.2f, 2, roll: -32).Box(5.2f, 0.26f, 0.2f, Paint.DarkWood, 0);
        site.At(0, 0, -0.4f).Box(3.6f, 2.2f, 3, palette.Wall, 0.1f);
        site.At(-0.2f, 0, 1.15f).Door(palette.Warm.Shade(0.9f), 1.3f, 1.9f);
        site.At(0, 6.4f, 0).Box(7.2f, 0.35f, 6.6f, Paint.Wood, 0.08f);
        var hut = site.At(0, 6.7f, -0.3f);
        hut.Box(5.4f, 2.9f, 4.7f, Paint.Wood.Shade(1.12f));
        hut.At(0, 1, 2.37f).Window(3, 1.3f);
        hut.At(2.72f, 1, 0, yaw: 90).Window(2.2f, 1.3f);
        hut.At(0, 2.8f, 0).Gable(5.4f, 4.7f, 1.9f, palette.Warm, Paint.Wood, 0.6f, 4);
        site.At(-3.5f, 0, 2.1f, pitch: -12).Ladder(6.7f, Paint.Wood);
        site.At(2.9f, 6.6f, 2.8f).Flag(palette.Bright, 4.4f);
        site.At(3, 0, 2.6f).Barrel(palette.Warm);
    }

    private static void DrawLookout(MeshBuilder site, Palette palette)
    {
        site.Box(5.4f, 5.6f + Storey, 5, palette.Wall, 0.16f);
        site.Box(5.7f, 0.9f, 5.3f, Paint.DarkSteel, 0.1f);
        site.At(0, 3.2f, 0).Box(5.55f, 0.4f, 5.15f, palette.Warm, 0.08f);
        site.At(-0.8f, 0, 2.55f).Door(palette.Cool.Shade(0.85f), 1.6f, 2.3f);
        site.At(2.75f, 1.5f, 0, yaw: 90).Window(1.4f);
        site.At(0, 4.6f, 2.55f).Window(2.4f, 1.3f);
        site.At(2.75f, 4.6f, 0, yaw: 90).Window(2.4f, 1.3f);
        var top = site.At(0, Storey, 0);
        top.At(0, 5.5f, 0).Box(7, 0.35f, 6.6f, Paint.White, 0.1f);
        top.At(0, 5.8f, 0).GlassRoom(5.5f, 2, Paint.White);
        top.At(0, 8, 0).PyramidRoof(4.6f, 2.2f, palette.Cool);
        top.At(0, 10.1f, 0).Flag(palette.Warm, 2.4f);
        site.At(2.9f, 0, -2.4f).Floodlight();
    }

    private static void DrawTower(MeshBuilder site, Palette palette)
    {
        foreach (var corner in site.Corners(2.7f, 2.5f))
        {
            corner.Column(7.2f + Storey, palette.Treasure);
        }

        site.Box(5.2f, 7.4f + Storey, 4.8f, Paint.White, 0.16f);
        site.Box(6.6f, 0.9f, 6.2f, palette.Noble, 0.1f);
        site.At(0, 3.8f, 0).Box(5.4f, 0.4f, 5, palette.Treasure, 0.08f);
        site.At(0, 0, 2.45f).Door(palette.Noble, 1.7f, 2.8f);
        site.At(0, 4.8f, 2.45f).Window(1.8f, 1.5f, palette.Treasure);
        site.At(2.65f, 4.8f, 0, yaw: 90).Window(1.8f, 1.5f, palette.Treasure);
        var top = site.At(0, Storey, 0);
        top.At(0, 7.2f, 0).Box(7, 0.5f, 6.6f, palette.Noble, 0.14f);
        top.At(0, 7.6f, 0).GlassRoom(5.4f, 2.2f, palette.Treasure);
        top.At(0, 10, 0).Box(6.8f, 0.5f, 6.4f, palette.Noble, 0.14f);
        top.At(0, 10.4f, 0).GoldDome(palette, 2.5f);
        top.At(0, 13.1f, 0).Flag(palette.Warm, 2.6f);
        site.At(2.9f, 0, -2.4f).Floodlight();
    }
}
