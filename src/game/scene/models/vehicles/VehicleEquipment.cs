using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What a vehicle gets from the player. If it can carry more, the boards of its bed and its guards take turns in coming anew, a little larger. A
/// stronger engine has chimneys on another roof, and a lorry that loads or unloads faster gets a hoist. Most of it brings other
/// <see cref="VehicleGear"/> each time, instead of the last one. So each purchase is seen from afar.
/// </summary>
internal static class VehicleEquipment
{
    /// <summary>Stands for the size of whichever vehicle wears the part: each has one of its own to buy.</summary>
    public const UpgradeTypes Size = UpgradeTypes.Gold_Dumper_1_Size;

    private const int MostRings = 4;

    /// <summary>Around its bed, outside of those that it has already. What it carries stays in sight.</summary>
    /// <param name="place">The middle of the bed, at the height where it ends.</param>
    /// <param name="size">Of the bed.</param>
    public static Extra Boards(Vector3 place, Vector3 size) => Make(Size, 1, DrawBoards, size, place);

    /// <summary>A broad one, which carries the vehicle's number between two chimneys. Complete tiers crown it.</summary>
    /// <param name="place">The middle of its own roof.</param>
    /// <param name="size">From door to door, and from the windscreen to the back.</param>
    public static IEnumerable<Extra> Roof(Vector3 place, Vector2 size) => [Make(UpgradeTypes.None, 1, DrawRoof, size, place), Crown(place, size)];

    /// <summary>Golden points for complete tiers.</summary>
    /// <param name="place">In their middle.</param>
    /// <param name="size">From side to side, and from front to back.</param>
    public static Extra Crown(Vector3 place, Vector2 size) =>
        new(1, Extra.Storeys(DrawCrown, () => size), place) { Room = Vector3.Zero, IsPrize = true, MostStoreys = 4 };

    /// <summary>Over its wheels, behind them, and a bumper in front.</summary>
    /// <param name="wheels">All of its wheels.</param>
    /// <param name="front">Where its body ends.</param>
    /// <param name="axles">Where its axles are, the first one first.</param>
    public static Extra Guards(AxleLook wheels, float front, params ReadOnlySpan<float> axles) =>
        Make(Size, 2, DrawGuards, (wheels, front, axles[0], axles[^1]), Vector3.Zero);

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

    private static void DrawBoards(MeshBuilder mesh, (Vector3 Size, VehicleCoat Coat) key)
    {
        var (size, coat) = key;
        var top = 0.7f + (0.7f * coat.Growth);
        var reach = 0.46f + (0.05f * coat.Growth);
        var grid = new Vector3[4, 4];

        for (var corner = 0; corner < 4; corner++)
        {
            var side = new Vector3(corner is 0 or 3 ? 1 : -1, 0, corner < 2 ? 1 : -1);
            grid[corner, 0] = Point(0.3f, -size.Y);
            grid[corner, 1] = Point(reach, top);
            grid[corner, 2] = Point(reach - 0.24f, top);
            grid[corner, 3] = Point(0.06f, -size.Y);

            // Less to the back, where the next vehicle waits.
            Vector3 Point(float distance, float height) =>
                (side * ((size / 2) + new Vector3(distance, 0, distance / 2))) + new Vector3(0, height, 0);
        }

        mesh.Loft(grid, true, (_, band) => band == 2 ? coat.Trim : coat.Ink);
        VehicleGear.AroundBed(mesh.At(0, top, 0), (size.X / 2) + reach, (size.Z / 2) + (reach / 2), coat);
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

    private static void DrawGuards(MeshBuilder mesh, ((AxleLook Wheels, float Front, float First, float Last) Look, VehicleCoat Coat) key)
    {
        var (((radius, width, track, _), front, first, last), coat) = key;
        width += 0.3f + (0.2f * coat.Growth);

        // The inner half of a wheel is below the bed, and larger guards would come through its floor.
        var guard = (width / 2) + 0.12f;

        foreach (var side in mesh.BothSides())
        {
            foreach (var z in (ReadOnlySpan<float>)[first, last])
            {
                side.At((track + guard) / 2, radius, z).Arch(radius + 0.1f, guard, coat);
            }

            side.At((track + width) / 2, radius * 0.6f, (first + last) / 2)
                .Box(0.5f, radius * 1.5f, first - last - (2 * radius), coat.Ink, 0.14f);
        }

        mesh.At(0, 0.3f, front - 0.3f).Box(track + width, radius * (1.3f + (0.4f * coat.Growth)), 0.6f, coat.Ink, 0.2f);
        mesh.At(0, radius, last - radius).Box(track + width, 0.6f, 0.5f, coat.Ink, 0.14f);
        VehicleGear.AroundWheels(mesh, (track + width) / 2, radius, front, (first, last), coat);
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
        var (distance, coat) = key;
        var width = 0.4f + (0.2f * coat.Growth);

        foreach (var rotor in mesh.Corners(distance, distance))
        {
            for (var i = 0; i < Math.Min(coat.Round, MostRings); i++)
            {
                // Each time another one is a broad brim.
                var brim = width + (i == coat.Gear ? 0.3f : 0);
                rotor.At(0, 0.45f * i, 0).Lathe([(1.22f + brim, 0), (1.22f, 0.3f)], i % 2 == 0 ? coat.Ink : coat.Trim, 14);
            }
        }
    }

    /// <summary>Half a pipe over a wheel.</summary>
    private static void Arch(this MeshBuilder mesh, float radius, float width, VehicleCoat coat)
    {
        const int steps = 5;
        var grid = new Vector3[steps + 1, 4];

        for (var ring = 0; ring <= steps; ring++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * ring / steps);
            grid[ring, 0] = new Vector3(-width / 2, sin * radius, cos * radius);
            grid[ring, 1] = new Vector3(-width / 2, sin * (radius + 0.18f), cos * (radius + 0.18f));
            grid[ring, 2] = grid[ring, 1] with { X = width / 2 };
            grid[ring, 3] = grid[ring, 0] with { X = width / 2 };
        }

        mesh.Loft(grid, false, (_, band) => band == 1 ? coat.Ink : coat.Trim);
    }
}
