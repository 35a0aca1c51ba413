using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What a vehicle gets from the player besides its size. If it can carry more, its bed is painted anew, band by band. A stronger engine has chimneys
/// on another roof, which brings other <see cref="VehicleGear"/> each time, and a lorry that loads or unloads faster gets a hoist.
/// </summary>
internal static class VehicleEquipment
{
    /// <summary>Stands for the size of whichever vehicle wears the part: each has one of its own to buy.</summary>
    public const UpgradeTypes Size = UpgradeTypes.Gold_Dumper_1_Size;

    /// <summary>Along a tank, from its middle.</summary>
    private static readonly float[] HoopPlaces = [-0.9f, 0.9f, -1.45f];

    /// <summary>Bands of colour around its bed. They make it no larger: only what it carries does.</summary>
    /// <param name="size">Of the bed, from its foot.</param>
    public static Extra Boards(Vector3 size) => Make(Size, 1, DrawBoards, size, Vector3.Zero);

    /// <summary>The same around a tank.</summary>
    /// <param name="radius">Of the tank.</param>
    public static Extra Hoops(float radius) => Make(Size, 1, DrawHoops, radius, Vector3.Zero);

    /// <summary>A broad one, which carries the vehicle's number between two chimneys. Complete tiers crown it.</summary>
    /// <param name="place">The middle of its own roof.</param>
    /// <param name="size">From door to door, and from the windscreen to the back.</param>
    public static IEnumerable<Extra> Roof(Vector3 place, Vector2 size) => [Make(UpgradeTypes.None, 1, DrawRoof, size, place), Crown(place, size)];

    /// <summary>Golden points for complete tiers.</summary>
    /// <param name="place">In their middle.</param>
    /// <param name="size">From side to side, and from front to back.</param>
    public static Extra Crown(Vector3 place, Vector2 size) =>
        new(1, Extra.Storeys(DrawCrown, () => size), place) { Room = Vector3.Zero, IsPrize = true, MostStoreys = 4 };

    /// <summary>Over its bed, for whoever loads or unloads it.</summary>
    /// <param name="upgrade">Which of the two becomes faster.</param>
    /// <param name="place">Between its feet.</param>
    /// <param name="width">From one foot to the other.</param>
    public static Extra Hoist(UpgradeTypes upgrade, Vector3 place, float width) => Make(upgrade, 1, DrawHoist, width, place);

    /// <summary>Around all of its rotors at once: with larger ones on one side it would look about to tip over.</summary>
    /// <param name="place">Between them.</param>
    /// <param name="distance">From there to each, along both sides.</param>
    public static Extra Rings(Vector3 place, float distance) => Make(Size, 1, DrawRings, distance, place);

    private static Extra Make<TLook>(
        UpgradeTypes upgrade, int order, Action<MeshBuilder, (TLook Look, VehicleCoat Coat)> draw, TLook look, Vector3 place)
        where TLook : notnull =>
        new(order, (round, vehicle) => SharedMesh.Of(draw, (look, VehicleCoat.Of(round, vehicle))), place)
        {
            Upgrade = upgrade, Room = Vector3.Zero,
        };

    /// <summary>They come from the top down, and when they cover all of it the first one gets the next colour.</summary>
    private static void DrawBoards(MeshBuilder mesh, (Vector3 Size, VehicleCoat Coat) key)
    {
        const float thickness = 0.1f;
        var (size, coat) = key;
        var height = size.Y / VehicleCoat.Bands;

        for (var band = 0; band < VehicleCoat.Bands; band++)
        {
            if (coat.InkOfBand(band) is { } ink)
            {
                mesh.Boards(size.X, size.Z, size.Y - ((band + 1) * height), size.Y - (band * height) + 0.03f, ink, thickness);
            }
        }
    }

    private static void DrawHoops(MeshBuilder mesh, (float Radius, VehicleCoat Coat) key)
    {
        const float width = 0.5f;

        for (var band = 0; band < VehicleCoat.Bands; band++)
        {
            if (key.Coat.InkOfBand(band) is { } ink)
            {
                // On both sides of the window, and at the back.
                mesh.At(0, 0, HoopPlaces[band] - (width / 2), pitch: 90).Cylinder(key.Radius, width, ink, rim: 0.1f, segments: 12, hasBase: true);
            }
        }
    }

    private static void DrawRoof(MeshBuilder mesh, (Vector2 Size, VehicleCoat Coat) key)
    {
        var (size, coat) = key;
        var brim = 0.5f + (0.2f * coat.Growth);
        mesh.At(0, -0.25f, 0).Box(size.X + brim, 0.45f, size.Y + brim, coat.Ink, 0.2f);
        var top = VehicleGear.OnRoof(mesh, (size.X + brim) / 2, (size.Y + brim) / 2, coat);
        top.At(0, 0.15f, 0).Box(size.X * 0.8f, 0.14f, size.Y * 0.9f, Paint.White, 0.06f);
        top.At(0, 0.28f, 0, scale: size.X / 2.2f).Mark(Hooks.Head);
        DrawChimneys(mesh.At(0, -1.2f, -0.15f - (size.Y / 2)), size.X - 0.3f, coat);
    }

    /// <summary>Seen from any side, they leave the number and the windows free.</summary>
    private static void DrawChimneys(MeshBuilder mesh, float distance, VehicleCoat coat)
    {
        var height = coat.Gear == 0 ? 2 : 2.3f + (0.4f * coat.Storeys);
        var radius = 0.3f + (0.08f * coat.Growth);

        foreach (var place in mesh.Row(2, distance))
        {
            place.Cylinder(radius, height, coat.Ink, segments: 7);
            place.At(0, height - 0.3f, 0).Cylinder(radius * 1.3f, 0.5f, coat.Trim, segments: 7, hasBase: true);
        }
    }

    private static void DrawCrown(MeshBuilder mesh, Vector2 size, int tiers)
    {
        foreach (var corner in mesh.At(0, 0.1f, 0).Corners(size.X / 2, size.Y / 2))
        {
            corner.At(0, 0, 0, scale: size.X * (0.35f + (0.08f * tiers))).Lathe([(0.2f, 0), (0.3f, 0.3f), (0, 0.7f)], Paint.Gold, 5);
        }
    }

    /// <summary>It gets higher and stronger, with one more winch each time, and its colours change places.</summary>
    private static void DrawHoist(MeshBuilder mesh, (float Width, VehicleCoat Coat) key)
    {
        const int mostWinches = 4;
        var (width, coat) = key;
        var (frame, winches) = coat.Round % 2 == 0 ? (coat.Trim, coat.Ink) : (coat.Ink, coat.Trim);
        var (height, thickness) = (2.3f + (0.6f * coat.Growth), 0.34f + (0.16f * coat.Growth));

        foreach (var post in mesh.Row(2, width))
        {
            post.Box(thickness, height, thickness, frame, 0);
        }

        var beam = mesh.At(0, height - 0.1f, 0);
        beam.Box(width + 0.7f, thickness, thickness + 0.1f, frame, 0);

        foreach (var winch in beam.Row(Math.Min(coat.Round, mostWinches), width / mostWinches))
        {
            winch.At(0, thickness - 0.05f, 0).Box(0.5f, 0.5f, 0.8f, winches, 0);
            winch.At(0, -0.7f, 0).Box(0.14f, 0.8f, 0.3f, winches, 0);
        }
    }

    private static void DrawRings(MeshBuilder mesh, (float Distance, VehicleCoat Coat) key)
    {
        const float width = 0.2f;
        var (distance, coat) = key;

        foreach (var rotor in mesh.Corners(distance, distance))
        {
            for (var band = 0; band < VehicleCoat.Bands; band++)
            {
                if (coat.InkOfBand(band) is { } ink)
                {
                    var inner = 1.22f + (band * width);
                    rotor.At(0, 0.27f, 0).Lathe([(inner + width, 0), (inner, 0.02f)], ink, 14);
                }
            }
        }
    }
}
