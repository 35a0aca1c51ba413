/*
 * Builds a rail tub as one fixed mesh with children: the ore heap and the bed of boards both get
 * their place from Hold, so a change there concerns both. The bought boards and the crown stay
 * inactive until they are shown.
 */
namespace Shaftwell.Scene;

/// <summary>A tub on rails.</summary>
public sealed class MineCart : Part
{
    /// <summary>Where its load lies.</summary>
    public static readonly CargoHold Hold = new(new(0, 1.75f, 0), new(0.2f, 2.5f, 0), new(0.2f, 1, 0));

    /// <summary>
    /// These sizes serve the plain sides and the bought boards alike, so that the two keep fitting
    /// each other.
    /// </summary>
    private const float Width = 1.85f;
    private const float Length = 2.65f;
    private const float Height = 0.25f;

    public MineCart(Palette palette)
        : base("MineCart", SharedMesh.Of(Draw, palette))
    {
        Ore = new Part("Ore", SharedMesh.Of(DrawOre, palette), Hold.Place);
        Add(Ore);
        var bed = new LoadBed(SharedMesh.Of(DrawBed, palette), Hold);
        bed.Add(VehicleEquipment.Boards(new Vector3(Width, Height, Length)));
        Add(bed);
        Add(Equipment.Crown(new Vector3(0, 1.9f, 0), new Vector2(1.4f, 2.2f)));
    }

    /// <summary>What it carries.</summary>
    public SceneObject Ore { get; }

    internal static void Draw(MeshBuilder mesh, Palette palette)
    {
        mesh.At(0, 0.45f, 0).Box(1.5f, 0.35f, 2.6f, Paint.Charcoal, 0);
        mesh.At(0, 0.75f, 0).Box(1.6f, 1, 2.4f, palette.Cool, 0.14f, topWidth: 1.16f, topDepth: 1.1f);
        mesh.At(0, 1.65f, 0).Box(1.95f, 0.2f, 2.75f, Paint.White, 0.08f);
        // Its top at 1.87 lies just above the rim's 1.85, so the tub looks dark inside and not
        // white.
        mesh.At(0, 1.8f, 0).Box(1.6f, 0.07f, 2.4f, Paint.Charcoal, 0);
        mesh.RailWheels(Paint.Steel, -0.8f, 0.8f);
    }

    private static void DrawBed(MeshBuilder mesh, Palette palette) => mesh.Boards(Width, Length, -0.1f, Height, palette.Cool);

    internal static void DrawOre(MeshBuilder mesh, Palette palette) =>
        mesh.OreHeap(palette, 1.5f, 0.6f, 2.2f, 10);
}
