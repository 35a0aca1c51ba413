namespace Shaftwell.Scene;

/// <summary>What a vehicle gets while the player lets it carry more.</summary>
internal static class VehicleEquipment
{
    private const float BoardHeight = 0.42f;
    private const float BoardWidth = 0.3f;

    /// <summary>Each row reaches over the one below, however high that gets.</summary>
    private const float Overlap = 0.04f;

    /// <summary>Higher sides, one row upon the other. The last one is golden.</summary>
    /// <param name="place">The middle of its bed, at the height where that ends.</param>
    /// <param name="width">From side to side.</param>
    /// <param name="length">From the tail to the cab.</param>
    public static IEnumerable<Extra> Boards(Vector3 place, float width, float length)
    {
        return [Row(1, 0, Paint.White), Row(2, 1, Paint.Sky), Row(1, 2, Paint.Gold, isPrize: true)];

        Extra Row(int order, int row, Ink ink, bool isPrize = false) => new(
            order,
            SharedMesh.Of(DrawBoards, (ink, width + (row * Overlap), length + (row * Overlap))),
            place + new Vector3(0, row * BoardHeight, 0)) { IsPrize = isPrize, Room = Vector3.UnitY };
    }

    /// <summary>Lamps and the emblem of its line on the roof, which is golden in the end, and chimneys on both sides.</summary>
    /// <param name="palette">The line.</param>
    /// <param name="roof">The middle of its cab's roof.</param>
    /// <param name="width">Of the cab.</param>
    public static IEnumerable<Extra> OfCab(Palette palette, Vector3 roof, float width)
    {
        // A bed that tips sweeps over all that stands behind the cab.
        var (middle, side) = (roof + new Vector3(0, -1.9f, 0.15f), new Vector3((width / 2) + 0.1f, 0, 0));
        return
        [
            new Extra(3, SharedMesh.Of(DrawLamps, width), roof + new Vector3(0, 0, width / 3)),
            new Extra(4, SharedMesh.Of(DrawChimney), middle + side),
            new Extra(5, SharedMesh.Of(DrawChimney), middle - side),
            new Extra(6, SharedMesh.Of(DrawEmblem, palette), roof),
            new Extra(2, SharedMesh.Of(DrawRoof, width), roof) { IsPrize = true },
        ];
    }

    private static void DrawBoards(MeshBuilder mesh, (Ink Ink, float Width, float Length) key)
    {
        foreach (var side in mesh.Row(2, key.Width))
        {
            side.Box(BoardWidth, BoardHeight, key.Length + BoardWidth, key.Ink, 0);
        }

        foreach (var end in mesh.At(0, 0, 0, yaw: 90).Row(2, key.Length))
        {
            end.Box(BoardWidth, BoardHeight, key.Width, key.Ink, 0);
        }
    }

    private static void DrawChimney(MeshBuilder mesh)
    {
        mesh.Box(0.46f, 2.3f, 0.46f, Paint.Red, 0);
        mesh.At(0, 2.3f, 0).Box(0.58f, 0.7f, 0.58f, Paint.White, 0);
    }

    private static void DrawLamps(MeshBuilder mesh, float width)
    {
        var bar = mesh.At(0, 0, 0, pitch: -30);
        bar.Box(width, 0.66f, 0.4f, Paint.Charcoal, 0);

        foreach (var lamp in bar.At(0, 0.1f, 0.2f).Row(3, width * 0.32f))
        {
            lamp.Box(width * 0.25f, 0.46f, 0.1f, Paint.Lamp, 0);
        }
    }

    private static void DrawRoof(MeshBuilder mesh, float width) =>
        mesh.Box(width + 0.5f, 0.5f, (width * 0.65f) + 0.5f, Paint.Gold, 0.14f);

    private static void DrawEmblem(MeshBuilder mesh, Palette palette) => mesh.At(0, 0.1f, 0, scale: 1.5f).Treasure(palette);
}
