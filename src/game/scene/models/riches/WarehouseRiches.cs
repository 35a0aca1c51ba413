namespace Shaftwell.Scene;

/// <summary>What gathers around a warehouse: all that its vehicles need.</summary>
public static class WarehouseRiches
{
    /// <summary>In the order in which they come.</summary>
    public static readonly Action<MeshBuilder, Palette>[] Pieces =
        [DrawPumps, DrawTyres, DrawGarage, DrawFuel, DrawWorkshop, DrawTyres, DrawPumps, DrawFuel];

    private static void DrawPumps(MeshBuilder mesh, Palette palette)
    {
        mesh.Box(3.8f, 0.35f, 1.8f, Paint.White, 0.1f);

        foreach (var pump in mesh.At(0, 0.3f, 0).Row(2, 1.9f))
        {
            pump.Box(1.2f, 2.5f, 1, palette.Warm, 0.12f);
            pump.At(0, 1.4f, 0.5f).Box(0.8f, 0.7f, 0.12f, Paint.White, 0);
            pump.At(0, 3, 0).Ball(0.6f, Paint.Lamp, 10, 6);
            pump.At(0.75f, 0.3f, 0).Box(0.2f, 1.5f, 0.3f, Paint.Charcoal, 0);
        }
    }

    private static void DrawTyres(MeshBuilder mesh, Palette palette)
    {
        DrawPile(mesh.At(-1, 0, -0.7f), 3);
        DrawPile(mesh.At(1.1f, 0, -0.5f), 2);
        DrawPile(mesh.At(0, 0, 1.2f), 1);

        void DrawPile(MeshBuilder pile, int count)
        {
            for (var i = 0; i < count; i++)
            {
                pile.At(0, i * 0.68f, 0).Lathe(
                    [(0.85f, 0), (1.05f, 0.16f), (1.05f, 0.48f), (0.85f, 0.64f), (0.52f, 0.64f), (0.5f, 0.4f), (0, 0.4f)],
                    band => band < 4 ? Paint.Tyre : palette.Bright,
                    segments: 12);
            }
        }
    }

    private static void DrawGarage(MeshBuilder mesh, Palette palette) => mesh.Shed(palette, palette.Cool, palette.Warm);

    private static void DrawWorkshop(MeshBuilder mesh, Palette palette)
    {
        mesh.Shed(palette, palette.Warm, palette.Cool);
        mesh.At(0.9f, 2.2f, -0.7f).Chimney(3.2f, palette.Brick, palette.Wall, 0.4f);
    }

    private static void DrawFuel(MeshBuilder mesh, Palette palette)
    {
        foreach (var foot in mesh.Row(2, 2))
        {
            foot.Box(0.4f, 0.9f, 1.8f, Paint.DarkSteel, 0);
        }

        mesh.At(-1.9f, 1.7f, 0, roll: -90).Lathe(
            [(0, 0), (0.8f, 0.1f), (1.2f, 0.5f), (1.2f, 1.5f), (1.2f, 2.3f), (1.2f, 3.3f), (0.8f, 3.7f), (0, 3.8f)],
            band => band == 3 ? Paint.White : palette.Bright,
            segments: 14);
        mesh.At(0, 2.8f, 0).Cylinder(0.4f, 0.4f, Paint.DarkSteel, segments: 8);
    }
}
