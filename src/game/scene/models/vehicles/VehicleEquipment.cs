namespace Shaftwell.Scene;

/// <summary>What a vehicle gets while the player lets it carry more.</summary>
internal static class VehicleEquipment
{
    private const float BoardHeight = 0.55f;
    private const float BoardWidth = 0.45f;

    /// <summary>Higher sides, and a belt around the lower ones.</summary>
    /// <param name="palette">The line.</param>
    /// <param name="place">The middle of its bed, at the height where that ends.</param>
    /// <param name="width">From side to side.</param>
    /// <param name="length">From the tail to the cab.</param>
    public static IEnumerable<Extra> Boards(Palette palette, Vector3 place, float width, float length) =>
    [
        new(1, SharedMesh.Of(DrawBoards, (Paint.White, width, length)), place) { Room = Vector3.UnitY },
        new(2, SharedMesh.Of(DrawBoards, (palette.Noble, width + 0.6f, length + 0.6f)), place - new Vector3(0, BoardHeight, 0)),
    ];

    /// <summary>A roof with lamps, chimneys on both sides, the emblem of its line, and flags for complete tiers.</summary>
    /// <param name="palette">The line.</param>
    /// <param name="roof">The middle of its cab's roof.</param>
    /// <param name="width">Of the cab.</param>
    public static IEnumerable<Extra> OfCab(Palette palette, Vector3 roof, float width)
    {
        // A bed that tips sweeps over all that stands behind the cab.
        return
        [
            new Extra(3, SharedMesh.Of(DrawRoof, (palette.Warm, width)), roof),
            new Extra(4, SharedMesh.Of(DrawChimneys, width), roof + new Vector3(0, -1.9f, 0.15f)),
            new Extra(5, SharedMesh.Of(DrawEmblem, palette), roof),
            .. Equipment.Pennants(roof, 2).Take(2),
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

    private static void DrawChimneys(MeshBuilder mesh, float width)
    {
        foreach (var chimney in mesh.Row(2, width + 0.5f))
        {
            chimney.Box(0.7f, 2.5f, 0.7f, Paint.Red, 0);
            chimney.At(0, 2.5f, 0).Box(0.86f, 0.8f, 0.86f, Paint.White, 0);
        }
    }

    private static void DrawRoof(MeshBuilder mesh, (Ink Ink, float Width) key)
    {
        var (ink, width) = key;
        mesh.Box(width + 0.9f, 0.6f, (width * 0.65f) + 0.9f, ink, 0);

        foreach (var lamp in mesh.At(0, 0.35f, (width * 0.33f) + 0.3f, pitch: -30).Row(3, width * 0.36f))
        {
            lamp.Box(width * 0.28f, 0.55f, 0.2f, Paint.Lamp, 0);
        }
    }

    private static void DrawEmblem(MeshBuilder mesh, Palette palette)
    {
        mesh.Cylinder(0.95f, 1.1f, palette.Cool, segments: 8);
        mesh.At(0, 1.1f, 0, scale: 1.2f).Treasure(palette);
    }
}
