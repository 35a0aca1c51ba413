namespace Shaftwell.Scene;

/// <summary>Hauls ore from the quarry. Each level has a colour of its own and a little more of everything.</summary>
public sealed class Dumper : Chassis
{
    /// <summary>From the rear edge of the bed.</summary>
    private const float BedMiddle = 1.45f;

    /// <summary>Where the ore lies, on every level.</summary>
    public static readonly Vector3 CargoPlace = new(0, 1.78f, -0.65f);

    /// <param name="palette">The production line.</param>
    /// <param name="level">From 0.</param>
    public Dumper(Palette palette, int level)
        : this(palette, DumperLook.Of(palette, level))
    {
    }

    private Dumper(Palette palette, DumperLook look)
        : base("Dumper", SharedMesh.Of(DrawBody, (palette, look)), look.Wheels, look.Axles)
    {
        BedPlace = new Vector3(0, 1.48f, -2.1f * look.Size);
        Bed = new Part("Bed", SharedMesh.Of(DrawBed, look), BedPlace);
        Body.Add(Bed);
        var bedTop = new Vector3(0, look.Boards + 0.06f, BedMiddle * look.Size);
        Bed.Add(VehicleEquipment.Boards(bedTop, new Vector3(2.8f * look.Size, look.Boards, 3.1f * look.Size)));
        Body.Equip(VehicleEquipment.Roof(new Vector3(0, 3.7f, 1.42f) * look.Size, new Vector2(2.05f, 1.2f) * look.Size));
        Body.Add(VehicleEquipment.Guards(look.Wheels, 2.8f * look.Size, look.Axles));
    }

    /// <summary>Is tipped to let the ore out.</summary>
    public Part Bed { get; }

    /// <summary>Where it lies level.</summary>
    public Vector3 BedPlace { get; }

    private static void DrawBody(MeshBuilder mesh, (Palette Palette, DumperLook Look) key)
    {
        var look = key.Look;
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
        mesh.At(-0.6f, 3.48f, 1.3f).Beacon(key.Palette.Warm);

        foreach (var side in mesh.BothSides().Take(look.Exhausts))
        {
            side.At(1.14f, 2, 2).Exhaust(1.2f);
        }
    }

    private static void DrawBed(MeshBuilder mesh, DumperLook look)
    {
        var height = look.Boards;
        var rib = look.Trim == look.Body ? look.Body.Shade(1.14f) : look.Trim;
        mesh = mesh.Stretch(look.Size, 1, look.Size);
        mesh.At(0, 0.02f, BedMiddle).Box(2.7f, 0.28f, 3.3f, Paint.DarkSteel, 0);

        foreach (var side in mesh.BothSides())
        {
            var board = side.At(1.32f, 0.08f, BedMiddle, roll: -7);
            board.Box(0.28f, height, 3.3f, look.Body, 0.1f);

            foreach (var place in board.At(0.17f, 0, 0, yaw: 90).Row(3, 1.05f))
            {
                place.Box(0.26f, height - 0.1f, 0.2f, rib, 0);
            }
        }

        mesh.At(0, 0.08f, 3).Box(2.95f, height + 0.1f, 0.28f, look.Body, 0.1f, topWidth: 1.06f);
        mesh.At(0, 0.08f, -0.15f, pitch: -14).Box(2.7f, height * 0.72f, 0.24f, look.Body, 0.1f, topWidth: 1.05f);

        mesh.At(0, height + 0.06f, 3.05f).Box(3.1f, 0.22f, 0.5f, rib, 0.1f);
    }
}
