namespace Shaftwell.Scene;

/// <summary>A funnel that swallows what vehicles tip into it.</summary>
public sealed class Hopper : Structure
{
    /// <summary>Over which a vehicle tips.</summary>
    public const float Height = 4;

    /// <param name="palette">The production line.</param>
    /// <param name="isHigh">Whether it stands as high as the mine railway.</param>
    public Hopper(Palette palette, bool isHigh = false)
        : base("Hopper", SharedMesh.Of(Draw, (palette, isHigh)))
    {
        var size = Measure(isHigh);
        var side = (size.X / 2) + 0.8f;

        // Vehicles pass close by, so it grows upwards.
        var top = new Vector3(0, size.Y - 0.2f, 0);
        Add(Funnel(1, palette.Warm, new Vector3(1.085f, 1.4f, 1.085f)));
        Add(Equipment.Chimneys(2, palette.Warm, new Vector3(-side, 0, 0), 1.2f));
        Add(new Extra(3, SharedMesh.Of(Streets.Floodlight), new Vector3(-side, 0, 1.3f)));
        Add(Funnel(4, Paint.Gold, new Vector3(1.14f, 1.7f, 1.14f)));
        this.Equip(Equipment.Pennants(new Vector3(-side, 0, -1.3f), 5));

        Extra Funnel(int order, Ink ink, Vector3 scale) =>
            new(order, SharedMesh.Of(DrawFunnel, (palette, isHigh, ink, scale)), top) { Room = Vector3.UnitY };
    }

    private static Vector3 Measure(bool isHigh) => isHigh ? new(2.6f, 2.6f, 2.6f) : new(3.4f, 1.2f, 2.4f);

    private static void Draw(MeshBuilder mesh, (Palette Palette, bool IsHigh) key)
    {
        var (palette, isHigh) = key;
        var size = Measure(isHigh);
        mesh.Box(size.X, size.Y, size.Z, Paint.DarkSteel, 0.15f);
        DrawFunnel(mesh.At(0, size.Y - 0.2f, 0), (palette, isHigh, palette.Bright, Vector3.One));
    }

    private static void DrawFunnel(MeshBuilder mesh, (Palette Palette, bool IsHigh, Ink Ink, Vector3 Scale) key)
    {
        var size = Measure(key.IsHigh);
        var funnel = mesh.Stretch(key.Scale.X, key.Scale.Y, key.Scale.Z);
        funnel.Box(size.X - 0.6f, 1.1f, size.Z - 0.4f, key.Ink, 0.15f, topWidth: 1.35f, topDepth: 1.35f);
        funnel.At(0, 1, 0).OreHeap(key.Palette, size.X * 0.9f, 0.6f, size.Z * 0.9f, 12);
    }
}
