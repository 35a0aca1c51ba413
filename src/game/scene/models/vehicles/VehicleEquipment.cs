using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What a vehicle gets from the player besides its size. If it can carry more, its bed is painted anew. A stronger engine has
/// chimneys behind a broad roof, and a lorry that loads or unloads faster gets a hoist.
/// </summary>
internal static class VehicleEquipment
{
    /// <summary>Stands for the size of whichever vehicle wears the part: each has one of its own to buy.</summary>
    public const UpgradeTypes Size = UpgradeTypes.Gold_Dumper_1_Size;

    /// <summary>Along a tank, from its middle: on both sides of its window.</summary>
    private static readonly float[] HoopPlaces = [0.75f, -0.75f, 1.15f, -1.15f, -1.55f];

    /// <summary>Boards around its bed. They make it no larger: only what it carries does.</summary>
    /// <param name="size">Of the bed, from its foot.</param>
    public static Extra Boards(Vector3 size) => Make(Size, DrawBoards, size, Vector3.Zero);

    /// <summary>The same around a tank.</summary>
    /// <param name="radius">Of the tank.</param>
    public static Extra Hoops(float radius) => Make(Size, DrawHoops, radius, Vector3.Zero);

    /// <summary>A broad one, which carries the vehicle's number between two chimneys. Complete tiers crown it.</summary>
    /// <param name="place">The middle of its own roof.</param>
    /// <param name="size">From door to door, and from the windscreen to the back.</param>
    public static IEnumerable<Extra> Roof(Vector3 place, Vector2 size) => [Make(UpgradeTypes.None, DrawRoof, size, place), Equipment.Crown(place, size)];

    /// <summary>Before or behind its bed, for whoever loads or unloads it.</summary>
    /// <param name="upgrade">Which of the two becomes faster.</param>
    /// <param name="place">Between its feet.</param>
    /// <param name="width">From one foot to the other.</param>
    public static Extra Hoist(UpgradeTypes upgrade, Vector3 place, float width) => Make(upgrade, DrawHoist, width, place);

    /// <summary>Around all of its rotors at once: with larger ones on one side it would look about to tip over.</summary>
    /// <param name="place">Between them.</param>
    /// <param name="distance">From there to each, along both sides.</param>
    public static Extra Rings(Vector3 place, float distance) => Make(Size, DrawRings, distance, place);

    /// <summary>It never changes its shape, but is richer each time.</summary>
    private static Extra Make<TLook>(UpgradeTypes upgrade, Action<MeshBuilder, TLook, int> draw, TLook look, Vector3 place)
        where TLook : notnull =>
        new(1, turn => SharedMesh.Of(draw, look, turn), place) { Upgrade = upgrade, Room = Vector3.Zero };

    /// <summary>From the rim down, one board after the other. A dark seam sets each off, since some beds are white themselves.</summary>
    private static void DrawBoards(MeshBuilder mesh, Vector3 size, int turn)
    {
        const int boards = 2;
        var (top, height) = (size.Y + 0.03f, size.Y / boards);

        foreach (var (board, ink) in Riches.Pieces(turn, boards).Index())
        {
            var low = top - ((board + 1) * height);
            mesh.Boards(size.X, size.Z, low, low + height, ink, 0.1f);
            mesh.Boards(size.X, size.Z, low, low + 0.1f, Paint.DarkSteel, 0.14f);
        }

        // Flat ones, since a large bed stretches them.
        mesh.At(0, top, 0).Stretch(1, 0.4f, 1).Edge(Riches.TurnsInGold(turn, boards), size.X + 0.2f, size.Z + 0.2f).SetWithGems();
    }

    private static void DrawHoops(MeshBuilder mesh, float radius, int turn)
    {
        const float width = 0.36f;

        foreach (var (ink, place) in Riches.Pieces(turn, HoopPlaces.Length).Zip(HoopPlaces))
        {
            mesh.At(0, 0, place - (width / 2), pitch: 90)
                .Cylinder(radius, width, ink, rim: 0.1f, segments: 12, hasBase: true);
        }
    }

    private static void DrawRoof(MeshBuilder mesh, Vector2 size, int turn)
    {
        const float brim = 0.6f;
        const int pieces = 2;
        var (ink, pipes) = (Paint.White.Enriched(turn), Paint.Steel.Enriched(turn, piece: 1));
        mesh.At(0, -0.25f, 0).Box(size.X + brim, 0.45f, size.Y + brim, ink, 0.2f);
        mesh.At(0, 0.15f, 0).Edge(Riches.TurnsInGold(turn, pieces), size.X + 0.3f, size.Y + 0.3f).SetWithGems();
        mesh.At(0, 0.15f, 0).Box(size.X * 0.8f, 0.14f, size.Y * 0.9f, Paint.White, 0.06f);
        mesh.At(0, 0.28f, 0, scale: size.X / 2.2f).Mark(Hooks.Head);

        // Seen from any side, the chimneys leave the number and the windows free.
        foreach (var pipe in mesh.At(0, -1.2f, -0.15f - (size.Y / 2)).Row(2, size.X - 0.3f))
        {
            pipe.Lathe(
                [(0.24f, 0), (0.24f, 1.3f), (0.3f, 1.3f), (0.3f, 2.4f), (0.18f, 2.4f), (0, 2.2f)],
                band => band < 4 ? pipes : Paint.Charcoal,
                segments: 8);
        }
    }

    /// <summary>A frame with a winch. It is no higher than the cab, whose number is seen over it.</summary>
    private static void DrawHoist(MeshBuilder mesh, float width, int turn)
    {
        const float height = 1.5f, thickness = 0.3f, drum = 0.34f;
        var ink = Paint.White.Enriched(turn);

        foreach (var post in mesh.Row(2, width))
        {
            post.Box(thickness, height, thickness, ink, 0);
        }

        var beam = mesh.At(0, height - 0.1f, 0);
        beam.Box(width + 0.7f, thickness, thickness + 0.1f, ink, 0);

        beam.At(0, thickness + drum - 0.1f, 0).Reel(drum, width * 0.6f, ink);
    }

    private static void DrawRings(MeshBuilder mesh, float distance, int turn)
    {
        const float inside = 1.22f, middle = 1.45f, outside = 1.72f;
        const int pieces = 2;

        foreach (var rotor in mesh.At(0, 0.27f, 0).Corners(distance, distance))
        {
            rotor.Lathe(
                [(outside, 0), (middle, 0.01f), (inside, 0.02f)],
                band => band == 0 ? Paint.White.Enriched(turn) : Paint.Steel.Enriched(turn, piece: 1),
                segments: 12);
            rotor.Ring(Riches.TurnsInGold(turn, pieces), middle).SetWithGems();
        }
    }
}
