using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What a vehicle gets from the player besides its size. If it can carry more, its bed is painted anew, band by band. A stronger engine has
/// chimneys behind a broad roof, and a lorry that loads or unloads faster gets a hoist.
/// </summary>
internal static class VehicleEquipment
{
    /// <summary>Stands for the size of whichever vehicle wears the part: each has one of its own to buy.</summary>
    public const UpgradeTypes Size = UpgradeTypes.Gold_Dumper_1_Size;

    /// <summary>Along a tank, from its middle: on both sides of its window, and at the back.</summary>
    private static readonly float[] HoopPlaces = [-0.9f, 0.9f, -1.45f];

    /// <summary>Bands of colour around its bed. They make it no larger: only what it carries does.</summary>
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

    private static Extra Make<TLook>(
        UpgradeTypes upgrade, Action<MeshBuilder, TLook, VehicleCoat> draw, TLook look, Vector3 place)
        where TLook : notnull =>
        new(1, (round, vehicle) => SharedMesh.Of(draw, look, VehicleCoat.Of(round, vehicle)), place)
        {
            Upgrade = upgrade, Room = Vector3.Zero,
        };

    /// <summary>From the top down.</summary>
    private static void DrawBoards(MeshBuilder mesh, Vector3 size, VehicleCoat coat)
    {
        const int bands = 3;
        const float thickness = 0.1f;
        var height = size.Y / bands;

        foreach (var (band, ink) in coat.Parts(bands))
        {
            mesh.Boards(size.X, size.Z, size.Y - ((band + 1) * height), size.Y - (band * height) + 0.03f, ink, thickness);
        }
    }

    private static void DrawHoops(MeshBuilder mesh, float radius, VehicleCoat coat)
    {
        const float width = 0.5f;

        foreach (var (hoop, ink) in coat.Parts(HoopPlaces.Length))
        {
            mesh.At(0, 0, HoopPlaces[hoop] - (width / 2), pitch: 90).Cylinder(radius, width, ink, rim: 0.1f, segments: 12, hasBase: true);
        }
    }

    private static void DrawRoof(MeshBuilder mesh, Vector2 size, VehicleCoat coat)
    {
        const float brim = 0.6f;
        mesh.At(0, -0.25f, 0).Box(size.X + brim, 0.45f, size.Y + brim, coat.Ink, 0.2f);
        mesh.At(0, 0.15f, 0).Box(size.X * 0.8f, 0.14f, size.Y * 0.9f, Paint.White, 0.06f);
        mesh.At(0, 0.28f, 0, scale: size.X / 2.2f).Mark(Hooks.Head);
        DrawChimneys(mesh.At(0, -1.2f, -0.15f - (size.Y / 2)), size.X - 0.3f, coat);
    }

    /// <summary>They rise in turns. Seen from any side, they leave the number and the windows free.</summary>
    private static void DrawChimneys(MeshBuilder mesh, float distance, VehicleCoat coat)
    {
        const int sections = 6;
        const float foot = 1.3f, height = 0.44f, radius = 0.3f;
        var pipes = mesh.Row(2, distance).ToList();
        pipes.ForEach(static pipe => pipe.Cylinder(0.24f, foot, Paint.Steel, segments: 7));

        foreach (var (section, ink) in coat.Parts(sections))
        {
            var ring = pipes[section % 2].At(0, foot + (section / 2 * height), 0);
            ring.Cylinder(radius, height, ink, rim: 0.06f, segments: 8, hasBase: true);

            // The next one covers its mouth.
            ring.At(0, height, 0).Cylinder(radius * 0.6f, 0.03f, Paint.Charcoal, rim: 0, segments: 8);
        }
    }

    /// <summary>A frame with one more winch each time.</summary>
    private static void DrawHoist(MeshBuilder mesh, float width, VehicleCoat coat)
    {
        const int winches = 4;
        const float height = 2.9f, thickness = 0.3f;
        foreach (var post in mesh.Row(2, width))
        {
            post.Box(thickness, height, thickness, coat.Ink, 0);
        }

        var beam = mesh.At(0, height - 0.1f, 0);
        beam.Box(width + 0.7f, thickness, thickness + 0.1f, coat.Ink, 0);
        var places = beam.At(0, thickness - 0.05f, 0).Row(winches, width / winches).ToList();

        foreach (var (winch, ink) in coat.Parts(winches))
        {
            places[winch].Box(0.6f, 0.45f, 0.62f, ink, 0.1f);
        }
    }

    private static void DrawRings(MeshBuilder mesh, float distance, VehicleCoat coat)
    {
        const int rings = 3;
        const float width = 0.2f;
        foreach (var rotor in mesh.At(0, 0.27f, 0).Corners(distance, distance))
        {
            foreach (var (ring, ink) in coat.Parts(rings))
            {
                var inner = 1.22f + (ring * width);
                rotor.Lathe([(inner + width, 0), (inner, 0.02f)], ink, 14);
            }
        }
    }
}
