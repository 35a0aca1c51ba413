namespace Shaftwell.Scene;

/// <summary>Roofs that somebody can stand under.</summary>
internal static class Halls
{
    private const float BayLength = 1.95f;
    private const float RoofFlatness = 0.62f;

    /// <summary>An arched hall along z with its gates in front.</summary>
    /// <param name="mesh">The middle of the hall.</param>
    /// <param name="palette">The production line.</param>
    /// <param name="radius">Half its width.</param>
    /// <param name="height">Up to where the roof begins to curve.</param>
    /// <param name="bays">How many stripes the roof has.</param>
    /// <param name="gates">One or two.</param>
    /// <param name="roof">The ink of the roof.</param>
    /// <param name="trim">The ink of the arches at both ends.</param>
    public static void Hall(
        this MeshBuilder mesh, Palette palette, float radius, float height, int bays, int gates, Ink roof, Ink trim)
    {
        var end = (bays * BayLength / 2) + 0.03f;

        for (var i = 0; i < bays; i++)
        {
            var stripe = i % 2 == 0 ? roof : roof.Shade(1.2f);
            mesh.At(0, 0, (i - ((bays - 1) / 2f)) * BayLength)
                .Plate(Arch(radius, height), 2, palette.Wall, stripe, 0.16f);
        }

        foreach (var arch in (MeshBuilder[])[mesh.At(0, 0, -end), mesh.At(0, 0, end)])
        {
            arch.Plate(Arch(radius + 0.3f, height + 0.1f), 0.5f, trim, rim: 0.12f);
        }

        mesh.At(0, 0, end).Plate(Arch(radius - 0.2f, height - 0.1f), 0.62f, palette.Wall, rim: 0.05f);
        DrawGates(mesh.At(0, 0, end + 0.35f), palette, radius, height, gates);
        DrawFans(mesh.At(0, height + (radius * RoofFlatness) - 0.1f, -0.6f), bays / 2);
    }

    /// <summary>A counter under a striped awning on four posts.</summary>
    public static void Stall(this MeshBuilder mesh, Ink ink)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(1.5f, 0, -1.1f).Box(0.18f, 2.4f, 0.18f, Paint.White, 0);
            side.At(1.5f, 0, 1.1f).Box(0.18f, 2, 0.18f, Paint.White, 0);
        }

        mesh.At(0, 2.25f, 0.1f).Awning(3.5f, 2.9f, ink);
        mesh.At(0, 0, 0.3f).Box(2.6f, 0.9f, 0.8f, Paint.Wood, 0.08f);
        mesh.At(0, 0.9f, 0.3f).Box(2.8f, 0.16f, 1, Paint.White, 0);
    }

    /// <summary>A room with windows all round on a floor that juts out.</summary>
    public static void GlassRoom(this MeshBuilder mesh, float width, float height, Ink floor)
    {
        mesh.Box(width + 0.9f, 0.32f, width + 0.7f, floor, 0.1f);
        mesh.At(0, 0.3f, 0).Box(width, height, width - 0.2f, Paint.Glass, 0);
        var (x, z) = ((width / 2) - 0.08f, (width / 2) - 0.18f);

        foreach (var corner in mesh.At(0, 0.3f, 0).Corners(x, z))
        {
            corner.Box(0.36f, height, 0.36f, Paint.White, 0);
        }

        mesh.At(0, 0.3f, z).Box(0.25f, height, 0.3f, Paint.White, 0);
        mesh.At(x, 0.3f, 0).Box(0.3f, height, 0.25f, Paint.White, 0);
    }

    private static void DrawGates(MeshBuilder front, Palette palette, float radius, float height, int gates)
    {
        var width = radius * (gates == 1 ? 1.15f : 0.68f);

        foreach (var gate in front.Row(gates, radius * 0.86f))
        {
            gate.Door(palette.Bright, width, height + 0.55f);
        }

        // The shield above the gates says what lies behind them.
        var shield = front.At(0, height + 1.55f, -0.05f);
        shield.At(0, 0, 0, pitch: 90).Cylinder(0.72f, 0.2f, Paint.White, segments: 14);
        shield.At(0, -0.2f, 0.2f, yaw: 90).Bar(palette, 0.4f, 0.3f, 0.95f);
    }

    private static void DrawFans(MeshBuilder ridge, int count)
    {
        foreach (var fan in ridge.At(0, 0, 0, yaw: 90).Row(count, 3.6f))
        {
            fan.Cylinder(0.42f, 0.8f, Paint.Steel, segments: 9);
            fan.At(0, 0.7f, 0).Cylinder(0.64f, 0.22f, Paint.DarkSteel, segments: 10);
        }
    }

    private static Vector2[] Arch(float radius, float height) => Openings.Arch(radius, height, RoofFlatness, 12);
}
