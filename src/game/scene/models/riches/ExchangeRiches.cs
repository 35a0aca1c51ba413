namespace Shaftwell.Scene;

/// <summary>What gathers around the exchange: a market, and the money that it brings.</summary>
public static class ExchangeRiches
{
    /// <summary>In the order in which they come.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] Pieces =
        [DrawScales, DrawChest, DrawJewels, DrawClock, DrawCoins, DrawFlowers, DrawChest, DrawScales];

    /// <summary>They weigh coins against a bar, on a monument with more and more steps.</summary>
    private static void DrawScales(MeshBuilder ground, Palette palette, int steps)
    {
        const float height = 1.3f;

        for (var i = 1; i < steps; i++)
        {
            var step = ground.At(0, (i - 1) * height, 0);
            step.Cylinder(2.2f - (i * 0.15f), height, i % 2 == 0 ? palette.Cool : palette.Warm, segments: 14);
            step.At(0, height - 0.25f, 0).Cylinder(2.35f - (i * 0.15f), 0.3f, Paint.White, segments: 14, hasBase: true);
        }

        var mesh = ground.At(0, (steps - 1) * height, 0);
        mesh.Cylinder(1.4f, 0.4f, Paint.White, segments: 14);
        mesh.At(0, 0.4f, 0).Cylinder(0.9f, 0.4f, palette.Noble, segments: 12);
        mesh.At(0, 0.7f, 0).Cylinder(0.24f, 3.6f, palette.Treasure, 0.16f, segments: 8);
        mesh.At(0, 4.5f, 0).Ball(0.36f, palette.Treasure, 8, 5);
        mesh.At(0, 4.1f, 0.1f).Attach(() => new Part("Beam", SharedMesh.Of(DrawBeam, palette))
        {
            new Sway(Vector3.UnitZ, 7, 3.4f),
        });
    }

    private static void DrawBeam(MeshBuilder mesh, Palette palette)
    {
        mesh.Box(3.1f, 0.28f, 0.34f, palette.Treasure, 0.08f);

        foreach (var side in mesh.BothSides())
        {
            foreach (var chain in (ReadOnlySpan<float>)[-24, 24])
            {
                side.At(1.4f, 0.1f, 0, roll: 180 + chain).Box(0.08f, 1.9f, 0.08f, Paint.Charcoal, 0);
            }

            side.At(1.4f, -1.95f, 0).Cylinder(0.95f, 0.3f, palette.Treasure, hasBase: true);
        }

        mesh.At(-1.4f, -1.7f, 0, yaw: 40, scale: 1.3f).Bar(palette);
        mesh.At(1.1f, -1.7f, -0.3f).CoinPiles(palette, 4, 2);
    }

    /// <summary>Open, since it holds more than it can. Those below it are full.</summary>
    private static void DrawChest(MeshBuilder mesh, Palette palette, int chests)
    {
        const float height = 1.7f;

        for (var i = 1; i < chests; i++)
        {
            var full = mesh.At(0, (i - 1) * height, 0, yaw: i * 25);
            full.Box(3.4f, height, 2.3f, i % 2 == 0 ? palette.Cool : palette.Noble, 0.12f);
            full.At(0, height - 0.5f, 0).Box(3.6f, 0.24f, 2.5f, Paint.White, 0);
            full.At(0, 0.6f, 1.2f).Box(0.8f, 0.8f, 0.2f, palette.Treasure, 0);
        }

        var chest = mesh.At(0, (chests - 1) * height, 0, yaw: 18);
        var lid = chest.At(0, 1.7f, -1.15f, pitch: -20);
        chest.Box(3.6f, 1.6f, 2.3f, Paint.DarkWood, 0.12f);
        lid.Plate(Openings.Arch(1.8f, 0.5f, 0.7f), 0.7f, Paint.DarkWood.Shade(0.7f), Paint.DarkWood.Shade(1.2f));

        foreach (var band in chest.Row(3, 1.55f))
        {
            band.Box(0.4f, 1.7f, 2.45f, palette.Treasure, 0);
        }

        chest.At(0, 1.5f, 0).Lump(1.55f, 0.9f, 0.95f, palette.Treasure, 0.1f, 0.5f);
        chest.At(-1, 1.9f, 0.7f, pitch: 40).Coin(palette, 0.5f, 0.14f);
        chest.At(0.8f, 2.1f, 0.5f, pitch: 60).Coin(palette, 0.5f, 0.14f);
        chest.At(0, 0.9f, 1.2f).Box(0.8f, 0.8f, 0.2f, Paint.White, 0);
    }

    private static void DrawJewels(MeshBuilder mesh, Palette palette, int storeys) =>
        DrawStall(mesh, palette.Noble, palette.Treasure, storeys);

    private static void DrawFlowers(MeshBuilder mesh, Palette palette, int storeys) =>
        DrawStall(mesh, palette.Cool, Paint.Red, storeys);

    /// <summary>Its keeper lives above it, under awnings that get smaller and smaller.</summary>
    private static void DrawStall(MeshBuilder mesh, Ink awning, Ink wares, int storeys)
    {
        mesh.Stall(awning);

        for (var i = 1; i < storeys; i++)
        {
            var room = mesh.At(0, 0.7f + (i * 1.7f), -0.3f, scale: 1 - (i * 0.14f));
            room.Box(2.4f, 1.7f, 1.8f, Paint.White, 0.1f);
            room.At(0, 0.4f, 0.9f).Window(1.2f, 0.9f);
            room.At(0, 1.7f, 0.1f).Awning(3.3f, 2.7f, awning);
        }

        foreach (var ware in mesh.At(0, 0.6f, 1.75f).Row(4, 0.75f))
        {
            ware.At(0, -0.6f, 0).Box(0.7f, 0.6f, 0.7f, Paint.Wood, 0);
            ware.Ball(0.36f, wares, 8, 4);
        }
    }

    /// <summary>Tells the time to whoever looks down on the market.</summary>
    private static void DrawClock(MeshBuilder ground, Palette palette, int storeys)
    {
        var mesh = ground.Floors(storeys - 1, 2, palette.Noble);
        mesh.Cylinder(0.8f, 0.5f, palette.Noble, segments: 10);
        mesh.Cylinder(0.26f, 3.6f, palette.Noble, segments: 8);
        var face = mesh.At(0, 4.2f, 0, pitch: 55);
        face.At(0, -0.3f, 0).Cylinder(1.6f, 0.6f, palette.Treasure, segments: 18, hasBase: true);
        face.At(0, 0.12f, 0, scale: 1.08f).Clock();
    }

    private static void DrawCoins(MeshBuilder mesh, Palette palette, int storeys)
    {
        var piles = mesh.At(0, 0, 0, scale: 1.7f);
        piles.At(-0.5f, 0, -0.5f).CoinPiles(palette, 3 + (storeys * 6), 2 + (storeys * 4));
        piles.At(-0.3f, 0, 0.7f).CoinPiles(palette, storeys * 3);
    }
}
