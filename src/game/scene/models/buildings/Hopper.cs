using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>A funnel that swallows what vehicles tip into it.</summary>
public sealed class Hopper : Structure
{
    /// <summary>Over which a vehicle tips.</summary>
    public const float Height = 4;

    private readonly Palette palette;
    private readonly bool isHigh;

    /// <param name="palette">The production line.</param>
    /// <param name="isHigh">Whether it stands as high as the mine railway.</param>
    public Hopper(Palette palette, bool isHigh = false)
        : base("Hopper", SharedMesh.Of(Draw, palette, isHigh))
    {
        (this.palette, this.isHigh) = (palette, isHigh);
        var size = Measure(isHigh);

        // Behind a high one nobody would see them.
        var side = ((size.X / 2) + 0.9f) * (isHigh ? -1 : 1);

        // Vehicles pass close by, so it grows upwards, but never so high that it hides them.
        var crane = Equipment.Piece(1, FindInk, Crane.Draw, new Vector3(side, 0, 0), isHigh ? 1.2f : 0.9f);
        crane.Yaw = isHigh ? 180 : 0;
        Add(crane);
        Add(new Extra(Extra.EachTime, turn => SharedMesh.Of(DrawLargeFunnel, palette, isHigh, turn), new Vector3(0, size.Y - 0.2f, 0))
        {
            IsReplaced = true, Unfolds = true, Room = new Vector3(0, 0.5f, 0),
        });
        Add(Equipment.Crown(new Vector3(0, size.Y + 0.2f, 0), new Vector2(size.X - 0.6f, size.Z - 0.6f)));

        Ink FindInk() => palette.OfGear(1);
    }

    /// <summary>Lets it answer what makes it faster. The player sees that together with the vehicle that it serves.</summary>
    /// <param name="speed">What makes it faster.</param>
    /// <param name="customer">Where such a vehicle stops.</param>
    /// <returns>This one.</returns>
    public Hopper AnswerFor(UpgradeTypes speed, Vector3 customer)
    {
        var height = Height + Measure(isHigh).Y - Measure(false).Y;
        Add(new MachinesJoy(palette, speed) { Height = height, RoomToGrow = Vector3.Zero, FindCustomer = () => customer });
        return this;
    }

    private static Vector3 Measure(bool isHigh) => isHigh ? new(2.6f, 2.6f, 2.6f) : new(3.4f, 0.6f, 2.4f);

    private static void Draw(MeshBuilder mesh, Palette palette, bool isHigh)
    {
        var size = Measure(isHigh);
        mesh.Box(size.X, size.Y, size.Z, Paint.DarkSteel, 0.15f);
        DrawFunnel(mesh.At(0, size.Y - 0.2f, 0), size, palette.Bright);
        DrawOre(mesh.At(0, size.Y + 0.8f, 0), palette, isHigh);
    }

    /// <summary>It is richer each time, with a stronger edge.</summary>
    private static void DrawLargeFunnel(MeshBuilder mesh, Palette palette, bool isHigh, int turn)
    {
        const float height = 1.5f;
        var coat = new MachineCoat(palette.OfGear(1), turn);
        var size = Measure(isHigh);
        DrawFunnel(mesh.Stretch(1.14f, height, 1.14f), size, coat.Trim);
        var edge = 0.2f + (0.12f * Math.Min(turn, 5));
        mesh.At(0, (1.12f * height) - edge, 0).Box((size.X - 0.6f) * 1.47f, edge, (size.Z - 0.4f) * 1.47f, coat.Ink, 0.1f);
        mesh.At(0, height, 0, scale: 1.4f).Attach(() => new Part("Ore", SharedMesh.Of(DrawOre, palette, isHigh), castsShadow: false));
    }

    private static void DrawFunnel(MeshBuilder mesh, Vector3 size, Ink ink) =>
        mesh.Box(size.X - 0.6f, 1.1f, size.Z - 0.4f, ink, 0.15f, topWidth: 1.35f, topDepth: 1.35f);

    private static void DrawOre(MeshBuilder mesh, Palette palette, bool isHigh)
    {
        var size = Measure(isHigh);
        mesh.OreHeap(palette, size.X * 0.9f, 0.6f, size.Z * 0.9f, 12);
    }
}
