using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Brings the finished goods to the exchange. Each level has a colour and a cab of its own.</summary>
public sealed class Lorry : Chassis
{
    private const float BedWidth = 2.5f;
    private const float BedLength = 3.7f;

    /// <summary>Where the goods lie, on every level.</summary>
    public static readonly CargoHold Hold = new(new(0, 1.26f, -0.95f), new(0.1f, 2.2f, 0), new(0.25f, 1.2f, 0.05f), Floor: 0.28f);

    /// <param name="palette">The production line.</param>
    /// <param name="level">From 0.</param>
    public Lorry(Palette palette, int level)
        : this(palette, TruckLook.Of(palette, level))
    {
    }

    private Lorry(Palette palette, TruckLook look)
        : base("Lorry", static (mesh, look) => look.DrawFront(mesh), look)
    {
        var bed = new LoadBed(SharedMesh.Of(DrawBed, look), Hold);
        bed.Add(VehicleEquipment.Boards(new Vector3(BedWidth, Hold.Floor + look.Boards, BedLength)));
        Body.Add(bed);
        Body.Equip(
            VehicleEquipment.Hoist(UpgradeTypes.GoldMine_Exchange_LoadingOptimization, new Vector3(0, 1, 1.12f), 3),
            VehicleEquipment.Hoist(UpgradeTypes.GoldMine_Exchange_UnloadingManagement, new Vector3(0, 1, -3), 3));
    }

    /// <summary>A wooden floor between low boards, and a wall that keeps the goods from the cab.</summary>
    private static void DrawBed(MeshBuilder mesh, TruckLook look)
    {
        mesh.Box(BedWidth, Hold.Floor, BedLength, Paint.Wood, 0);
        mesh.Boards(BedWidth, BedLength, 0.08f, Hold.Floor + look.Boards, look.Body);
    }
}
