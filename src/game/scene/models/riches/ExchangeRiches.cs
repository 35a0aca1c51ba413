namespace Shaftwell.Scene;

/// <summary>What gathers around the exchange: money, and what it is counted with.</summary>
public static class ExchangeRiches
{
    /// <summary>In the order in which they come.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] Pieces = [DrawScales, DrawChest];

    /// <summary>Between the bays of the lorries: one beside the house, one before it, where its yard opens to the road.</summary>
    public static readonly Vector2[] Spots = [new(1.05f, 0.34f), new(1.05f, 1.48f)];

    /// <summary>They weigh coins against a bar, on a higher and higher monument, but one sees the tower behind it.</summary>
    private static void DrawScales(MeshBuilder ground, Palette palette, int storeys)
    {
        var height = 0.4f + ((storeys - 1) * 0.7f);
        ground = ground.At(0, 0, 0, scale: 0.8f);
        ground.Cylinder(1.9f, height, palette.Warm, segments: 14);
        var mesh = ground.At(0, height, 0);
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
        mesh.At(1.4f, -1.7f, 0, scale: 1.4f).CoinPile(palette.Treasure, 4);
    }

    /// <summary>Open, since it holds more than it can: what has been heaped up in it rises high above its lid.</summary>
    private static void DrawChest(MeshBuilder mesh, Palette palette, int sizes)
    {
        var chest = mesh.At(0, 0, 0, yaw: 18, scale: 0.85f + (sizes * 0.06f));
        var lid = chest.At(0, 1.6f, -1.1f, pitch: -65);
        chest.Box(3.6f, 1.6f, 2.3f, Paint.DarkWood, 0.12f);
        lid.Plate(Openings.Arch(1.8f, 0.5f, 0.7f), 0.7f, Paint.DarkWood.Shade(0.7f), Paint.DarkWood.Shade(1.2f));

        foreach (var band in chest.Row(3, 1.55f))
        {
            band.Box(0.4f, 1.7f, 2.45f, palette.Treasure, 0);
        }

        chest.At(0, 1.5f, 0).Lump(1.55f, 0.7f + (sizes * 0.4f), 0.95f, palette.Treasure, 0.1f, 0.5f);
        chest.At(-1, 1.9f, 0.7f, pitch: 40).Coin(palette, 0.5f, 0.14f);
        chest.At(0.8f, 2.1f, 0.6f, pitch: 60).Coin(palette, 0.5f, 0.14f);
        chest.At(0, 0.9f, 1.2f).Box(0.8f, 0.8f, 0.2f, Paint.White, 0);
    }
}
