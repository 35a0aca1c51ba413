namespace Shaftwell.Scene;

/// <summary>
/// What a vehicle gets while the player lets it carry more, until it is fit for a king. All of it follows the vehicle's own shape, so that
/// it never hides that.
/// </summary>
internal static class VehicleEquipment
{
    /// <summary>As often as it is the turn of each part before the largest dumper is complete.</summary>
    private const int Storeys = 8;

    private const int Planks = 4;
    private const float PlankHeight = 0.24f;
    private const float PlankWidth = 0.2f;

    /// <summary>How far each plank reaches out over the one below.</summary>
    private const float Flare = 0.07f;

    /// <summary>Planks that make its sides higher and end as a crown, and shields along them.</summary>
    /// <param name="palette">The line.</param>
    /// <param name="ink">Of the sides that it has already.</param>
    /// <param name="place">The middle of its bed, at the height where that ends.</param>
    /// <param name="width">From side to side.</param>
    /// <param name="length">From the tail to the cab.</param>
    public static IEnumerable<Extra> OfBed(Palette palette, Ink ink, Vector3 place, float width, float length) =>
    [
        Make(1, DrawSides, (ink, width, length), place),
        Make(4, DrawShields, (palette, width, length), place),
    ];

    /// <summary>Pipes on both sides of it, lamps over its windows, and a crown for complete tiers.</summary>
    /// <param name="roof">The middle of its roof.</param>
    /// <param name="width">From door to door.</param>
    public static IEnumerable<Extra> OfCab(Vector3 roof, float width) =>
    [
        Make(2, DrawPipes, width, roof + new Vector3(0, -1.4f, 0.25f)),
        Lamps(roof + new Vector3(0, 0, (width * 0.28f) + 0.1f), width),
        Make(1, DrawRoofCrown, width, roof, isPrize: true),
    ];

    /// <param name="place">The middle of what they stand on.</param>
    /// <param name="width">From the left one to the right one.</param>
    public static Extra Lamps(Vector3 place, float width) => Make(3, DrawLamps, width, place);

    private static Extra Make<TLook>(
        int order, Action<MeshBuilder, TLook, int> draw, TLook look, Vector3 place, bool isPrize = false)
        where TLook : notnull =>
        new(order, Storeys, Extra.Storeys(draw, look), place) { Room = Vector3.Zero, IsPrize = isPrize };

    private static void DrawSides(MeshBuilder mesh, (Ink Ink, float Width, float Length) look, int storeys)
    {
        var (ink, width, length) = look;
        var planks = Math.Min(storeys, Planks);

        for (var i = 0; i < planks; i++)
        {
            var plank = i == planks - 1 ? Paint.White : ink.Shade(i % 2 == 0 ? 1.15f : 1);
            DrawFrame(mesh.At(0, i * PlankHeight, 0), width + (2 * Flare * i), length, plank);
        }

        DrawCrown(mesh.At(0, planks * PlankHeight, 0), width + (2 * Flare * (planks - 1)), length, storeys - Planks);
    }

    private static void DrawFrame(MeshBuilder mesh, float width, float length, Ink ink)
    {
        foreach (var side in mesh.Row(2, width))
        {
            side.Box(PlankWidth, PlankHeight, length + PlankWidth, ink, 0);
        }

        foreach (var end in mesh.At(0, 0, 0, yaw: 90).Row(2, length))
        {
            end.Box(PlankWidth, PlankHeight, width, ink, 0);
        }
    }

    private static void DrawRoofCrown(MeshBuilder mesh, float width, int storeys)
    {
        var size = 0.7f + (0.1f * storeys);
        DrawCrown(mesh.At(0, 0, 0, scale: size), width / size, width * 0.6f / size, 1);
    }

    /// <param name="mesh">Its middle.</param>
    /// <param name="width">From left to right.</param>
    /// <param name="length">From the front to the back.</param>
    /// <param name="spaces">Between the points along each side.</param>
    private static void DrawCrown(MeshBuilder mesh, float width, float length, int spaces)
    {
        for (var side = 0; side < 4 && spaces > 0; side++)
        {
            var (along, across) = side % 2 == 0 ? (width, length) : (length, width);
            var edge = mesh.At(0, 0, 0, yaw: side * 90).At(0, 0, across / 2);

            for (var i = 0; i < spaces; i++)
            {
                edge.At(along * (((float)i / spaces) - 0.5f), 0, 0)
                    .Lathe([(0.2f, 0), (0.28f, 0.25f), (0.14f, 0.5f), (0, 0.65f)], Paint.Gold, 6);
            }
        }
    }

    /// <summary>Each second step brings another pair, and the one after that gilds it.</summary>
    private static void DrawShields(MeshBuilder mesh, (Palette Palette, float Width, float Length) look, int storeys)
    {
        var (palette, width, length) = look;
        Ink[] inks = [palette.Cool, palette.Warm, palette.Noble, Paint.White];

        foreach (var side in mesh.BothSides())
        {
            for (var i = 0; i * 2 < storeys; i++)
            {
                var shield = side.At((width / 2) + 0.28f, -0.2f, length * (0.375f - (i * 0.25f)), roll: -65);
                shield.Cylinder(0.42f, 0.1f, storeys > (i * 2) + 1 ? Paint.Gold : Paint.White, rim: 0, segments: 10);
                shield.At(0, 0.1f, 0).Cylinder(0.3f, 0.06f, inks[i], rim: 0, segments: 10);
            }
        }
    }

    /// <summary>Like those of an organ. They come as the shields do.</summary>
    private static void DrawPipes(MeshBuilder mesh, float width, int storeys)
    {
        foreach (var side in mesh.BothSides())
        {
            for (var i = 0; i * 2 < storeys; i++)
            {
                var isGolden = storeys > (i * 2) + 1;
                var height = 1.7f + (0.25f * i);
                side.At((width / 2) + 0.2f, 0, -0.29f * i).Lathe(
                    [(0.14f, 0), (0.14f, height - 0.35f), (isGolden ? 0.27f : 0.17f, height), (0.1f, height), (0, height - 0.3f)],
                    band => band > 2 ? Paint.Charcoal : isGolden ? Paint.Gold : Paint.Steel,
                    segments: 7);
            }
        }
    }

    /// <summary>They come as the shields do, the outer ones last.</summary>
    private static void DrawLamps(MeshBuilder mesh, float width, int storeys)
    {
        mesh.Box(width, 0.16f, 0.25f, Paint.Charcoal, 0);

        for (var i = 0; i * 2 < storeys; i++)
        {
            var x = width * (i < 2 ? 0.13f : 0.39f) * (i % 2 == 0 ? -1 : 1);
            mesh.At(x, 0.4f, 0, pitch: 75).Lathe(
                [(0.3f, -0.1f), (0.34f, 0.2f), (0.24f, 0.25f), (0, 0.3f)],
                band => band > 1 ? Paint.Lamp : storeys > (i * 2) + 1 ? Paint.Gold : Paint.White,
                segments: 8);
        }
    }
}
