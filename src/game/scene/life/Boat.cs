using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>Lies at anchor and rocks. Its place is on the water.</summary>
internal sealed class Boat : Part
{
    private static readonly Ink Foam = 0xF2FFFB;

    private Boat(Mesh mesh)
        : base("Boat", mesh) =>
        Add(new Floating());

    public static Boat Sailing(Ink sail) => new(SharedMesh.Of(DrawSailingBoat, sail));

    public static Boat Motor() => new(SharedMesh.Of(DrawMotorBoat));

    private static void DrawSailingBoat(MeshBuilder mesh, Ink ink)
    {
        Vector2[] mainSail = [new(0.5f, 1.6f), new(0.5f, 6.6f), new(-2.4f, 1.6f)];
        Vector2[] foreSail = [new(0.8f, 1.8f), new(0.8f, 5.4f), new(2.6f, 1.8f)];
        DrawHull(mesh, ink);
        mesh.At(0, 0.8f, -0.4f).Box(1.7f, 0.1f, 3, Paint.Wood, 0);
        mesh.At(0, 0.7f, 0.2f).Cylinder(0.12f, 6.4f, Paint.Wood, segments: 6);
        mesh.At(0, 0, 0, yaw: -90).Plate(mainSail, 0.14f, Paint.White, rim: 0.04f);
        mesh.At(0, 0, 0, yaw: -90).Plate(foreSail, 0.14f, ink, rim: 0.04f);
    }

    private static void DrawMotorBoat(MeshBuilder mesh)
    {
        DrawHull(mesh, Palette.Gold.Warm);
        mesh.At(0, 0.85f, -0.6f).Box(2, 0.1f, 3.4f, Paint.Wood, 0);
        mesh.At(0, 0.9f, -1.2f).Cab(1.5f, 1.4f, 1.5f, Palette.Gold.Cool);
    }

    private static void DrawHull(MeshBuilder mesh, Ink ink)
    {
        var outline = Outlines.Smooth(
            [
                new(0, 3.4f), new(-1.4f, 1.3f), new(-1.4f, -2.1f), new(-1.05f, -2.7f), new(1.05f, -2.7f),
                new(1.4f, -2.1f), new(1.4f, 1.3f),
            ],
            4);
        mesh.Slab(outline, -0.5f, 0.85f, Paint.White, ink, 0.2f, slope: -0.3f);
        mesh.Slab([.. outline.Select(corner => corner * 1.14f)], 0.1f, 0.12f, Foam, rim: 0);
    }
}
