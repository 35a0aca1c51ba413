/*
 * Models what stands around a warehouse, each kind as a static method that draws upwards from the
 * ground and is handed out through Pieces. The number it gets sets how high the piece becomes.
 * Garage and workshop both go through DrawSheds, with their two colours swapped, and the workshop
 * adds a chimney to the builder that comes back.
 */
namespace Shaftwell.Scene;

/// <summary>What gathers around a warehouse: all that its vehicles need.</summary>
public static class WarehouseRiches
{
    /// <summary>In the order in which they come.</summary>
    public static readonly Action<MeshBuilder, Palette, int>[] Pieces =
        [DrawPumps, DrawTyres, DrawGarage, DrawFuel, DrawWorkshop, DrawTyres, DrawPumps, DrawFuel];

    /// <summary>Behind them stands the tank that they draw from.</summary>
    private static void DrawPumps(MeshBuilder mesh, Palette palette, int rings)
    {
        const float height = 1.5f;

        // Draws one ring more than the number says: even the first tank is 3 high and shows above
        // the pumps, which end at 2.8.
        for (var i = 0; i <= rings; i++)
        {
            var ring = mesh.At(0, i * height, -1.4f);
            ring.Cylinder(1.3f, height, i % 2 == 0 ? palette.Warm : palette.Cool, segments: 14);
            ring.At(0, height - 0.25f, 0).Cylinder(1.45f, 0.3f, Paint.White, segments: 14, hasBase: true);
        }

        mesh.Box(3.8f, 0.35f, 1.8f, Paint.White, 0.1f);

        foreach (var pump in mesh.At(0, 0.3f, 0).Row(2, 1.9f))
        {
            pump.Box(1.2f, 2.5f, 1, palette.Warm, 0.12f);
            pump.At(0, 1.4f, 0.5f).Box(0.8f, 0.7f, 0.12f, Paint.White, 0);
            pump.At(0, 3, 0).Ball(0.6f, Paint.Lamp, 10, 6);
            pump.At(0.75f, 0.3f, 0).Box(0.2f, 1.5f, 0.3f, Paint.Charcoal, 0);
        }
    }

    private static void DrawTyres(MeshBuilder mesh, Palette palette, int storeys)
    {
        // The piles keep their proportions: 3, 2 and 1 tyres at first, then 6, 4 and 2.
        DrawPile(mesh.At(-1, 0, -0.7f), storeys * 3);
        DrawPile(mesh.At(1.1f, 0, -0.5f), storeys * 2);
        DrawPile(mesh.At(0, 0, 1.2f), storeys);

        void DrawPile(MeshBuilder pile, int count)
        {
            for (var i = 0; i < count; i++)
            {
                // Bands 4 and 5 are the hub, sunk to 0.4 within the tyre.
                pile.At(0, i * 0.68f, 0).Lathe(
                    [(0.85f, 0), (1.05f, 0.16f), (1.05f, 0.48f), (0.85f, 0.64f), (0.52f, 0.64f), (0.5f, 0.4f), (0, 0.4f)],
                    band => band < 4 ? (i % 3 == 2 ? Paint.White : Paint.Tyre) : palette.Bright,
                    segments: 12);
            }
        }
    }

    private static void DrawGarage(MeshBuilder mesh, Palette palette, int storeys) =>
        DrawSheds(mesh, palette, palette.Cool, palette.Warm, storeys);

    private static void DrawWorkshop(MeshBuilder mesh, Palette palette, int storeys)
    {
        var roof = DrawSheds(mesh, palette, palette.Warm, palette.Cool, storeys);
        roof.At(0.9f, 2.2f, -0.7f).Chimney(3.2f, palette.Brick, palette.Wall, 0.4f);
    }

    /// <summary>A shed with rooms below it.</summary>
    private static MeshBuilder DrawSheds(MeshBuilder mesh, Palette palette, Ink roof, Ink door, int storeys)
    {
        var top = mesh.Floors(storeys - 1, 3, roof);
        top.Shed(palette, roof, door);
        // The floor of the shed, not its ridge: callers measure heights from there.
        return top;
    }

    /// <summary>Each tank carries a smaller one.</summary>
    private static void DrawFuel(MeshBuilder mesh, Palette palette, int tanks)
    {
        ReadOnlySpan<Ink> inks = [palette.Bright, palette.Cool, palette.Warm];
        var top = mesh;

        for (var i = 0; i < tanks; i++)
        {
            // Taken out of the span first, because the lambda below cannot capture a span.
            var ink = inks[i % inks.Length];

            foreach (var foot in top.Row(2, 2))
            {
                foot.Box(0.4f, 0.9f, 1.8f, Paint.DarkSteel, 0);
            }

            top.At(-1.9f, 1.7f, 0, roll: -90).Lathe(
                [(0, 0), (0.8f, 0.1f), (1.2f, 0.5f), (1.2f, 1.5f), (1.2f, 2.3f), (1.2f, 3.3f), (0.8f, 3.7f), (0, 3.8f)],
                band => band == 3 ? Paint.White : ink,
                segments: 14);
            // Scales multiply, so the steps shrink too: 2.5, 2.05, 1.68. The next feet start below
            // the top of this tank, at 2.9, and sink into its curve, while the next tank begins
            // just above it, at 2.91.
            top = top.At(0, 2.5f, 0, scale: 0.82f);
        }

        top.At(0, 0.3f, 0).Cylinder(0.4f, 0.4f, Paint.DarkSteel, segments: 8);
    }
}
