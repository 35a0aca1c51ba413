using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>A tub on rails.</summary>
public sealed class MineCart : SceneObject
{
    /// <summary>Where its load lies.</summary>
    public static readonly Vector3 CargoPlace = new(0, 1.75f, 0);

    public MineCart(Palette palette)
        : base("MineCart")
    {
        Ore = new Part("Ore", SharedMesh.Of(DrawOre, palette), CargoPlace);
        Add(new Model { Mesh = SharedMesh.Of(Draw, palette) });
        Add(Ore);
        Add(VehicleEquipment.Boards(new Vector3(0, 1.8f, 0), new Vector3(1.85f, 0.4f, 2.6f)));
        Add(VehicleEquipment.Crown(new Vector3(0, 2.5f, 0), new Vector2(2.5f, 3)));
        Add(VehicleEquipment.Guards(new AxleLook(0.5f, 0.3f, 1.9f, Paint.White), 1.45f, 0.8f, -0.8f));
    }

    /// <summary>What it carries.</summary>
    public SceneObject Ore { get; }

    internal static void Draw(MeshBuilder mesh, Palette palette)
    {
        mesh.At(0, 0.45f, 0).Box(1.5f, 0.35f, 2.6f, Paint.Charcoal, 0);
        mesh.At(0, 0.75f, 0).Box(1.6f, 1, 2.4f, palette.Cool, 0.14f, topWidth: 1.16f, topDepth: 1.1f);
        mesh.At(0, 1.65f, 0).Box(1.95f, 0.2f, 2.75f, Paint.White, 0.08f);
        mesh.At(0, 1.8f, 0).Box(1.6f, 0.07f, 2.4f, Paint.Charcoal, 0);
        mesh.RailWheels(Paint.Steel, -0.8f, 0.8f);
    }

    internal static void DrawOre(MeshBuilder mesh, Palette palette) =>
        mesh.OreHeap(palette, 1.5f, 0.6f, 2.2f, 10);
}
