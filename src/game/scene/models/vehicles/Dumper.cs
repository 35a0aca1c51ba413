namespace Shaftwell.Scene;

/// <summary>Hauls ore from the quarry. Each level has a colour of its own and a little more of everything.</summary>
public sealed class Dumper : Chassis
{
    /// <summary>Where the ore lies, on every level.</summary>
    public static readonly CargoHold Hold = new(new(0, 1.78f, -0.65f), new(0.1f, 2.8f, 0), new(0.3f, 1.3f, 0.15f), Floor: 0.5f);

    /// <param name="palette">The production line.</param>
    /// <param name="level">From 0.</param>
    public Dumper(Palette palette, int level)
        : this(palette, DumperLook.Of(palette, level))
    {
    }

    private Dumper(Palette palette, DumperLook look)
        : base("Dumper", SharedMesh.Of(DrawBody, palette, look), look.Wheels, look.Axles)
    {
        Bed = new LoadBed(SharedMesh.Of(DrawBed, look), Hold);
        Body.Add(Bed);
        var (width, length) = BedOf(look);
        Bed.Add(VehicleEquipment.Boards(new Vector3(width, look.Boards, length)));
        Body.Equip(VehicleEquipment.Roof(new Vector3(0, 3.7f, 1.42f) * look.Size, new Vector2(2.05f, 1.2f) * look.Size));
    }

    /// <summary>Is tipped to let the ore out.</summary>
    public LoadBed Bed { get; }

    private static void DrawBody(MeshBuilder mesh, Palette palette, DumperLook look)
    {
        mesh = mesh.At(0, 0.1f, 0, scale: look.Size);
        mesh.At(0, 0.75f, 0).Box(1.7f, 0.6f, 4.5f, Paint.Charcoal, 0);
        mesh.At(0, 0.6f, 2.3f).Box(2.75f, 0.52f, 0.5f, Paint.Charcoal, 0.14f);

        foreach (var light in mesh.At(0, 0.76f, 2.32f).Row(2, 1.7f))
        {
            light.Box(0.52f, 0.18f, 0.54f, look.Trim, 0);
        }

        // The hood with its face, and the cab behind it.
        mesh.At(0, 1.1f, 1.72f).Box(2.5f, 1.05f, 1.35f, look.Body, 0.22f, topWidth: 0.96f, topDepth: 0.9f);
        mesh.At(0, 1.24f, 2.36f).Grille(1.05f, 0.64f);
        mesh.At(0, 1.62f, 2.4f).Headlights(1.84f);
        mesh.At(0, 2.05f, 1.42f).Cab(2.05f, 1.2f, 1.15f, look.Body.Shade(1.05f));
        mesh.At(-0.6f, 3.48f, 1.3f).Beacon(palette.Warm);

        foreach (var side in mesh.BothSides().Take(look.Exhausts))
        {
            side.At(1.14f, 2, 2).Exhaust(1.2f);
        }
    }

    private static void DrawBed(MeshBuilder mesh, DumperLook look)
    {
        var (width, length) = BedOf(look);
        mesh.Box(width, Hold.Floor, length, Paint.DarkSteel, 0);
        mesh.Boards(width, length, 0.1f, look.Boards, look.Body);
    }

    private static (float Width, float Length) BedOf(DumperLook look) => (2.7f * look.Size, 3.3f * look.Size);
}
