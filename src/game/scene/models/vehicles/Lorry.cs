using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Brings the finished goods to the exchange. Each level has a colour and a cab of its own.</summary>
public sealed class Lorry : Chassis
{
    private const float BedLength = 3.7f;

    /// <summary>Where the goods lie, on every level.</summary>
    public static readonly Vector3 CargoPlace = new(0, 1.26f, -0.95f);

    /// <param name="palette">The production line.</param>
    /// <param name="level">From 0.</param>
    public Lorry(Palette palette, int level)
        : this(palette, TruckLook.Of(palette, level))
    {
    }

    private Lorry(Palette palette, TruckLook look)
        : base("Lorry", Draw, look) => Body.Equip(
            VehicleEquipment.Boards(new Vector3(0, 1.12f + look.Boards, -0.95f), new Vector3(2.44f, look.Boards, BedLength - 0.1f)),
            VehicleEquipment.Hoist(UpgradeTypes.GoldMine_Exchange_LoadingOptimization, new Vector3(0, 1, 0.3f), 3),
            VehicleEquipment.Hoist(UpgradeTypes.GoldMine_Exchange_UnloadingManagement, new Vector3(0, 1, -2.3f), 3));

    /// <summary>A wooden floor between low boards, and a wall that keeps the goods from the cab.</summary>
    private static void Draw(MeshBuilder mesh, TruckLook look)
    {
        look.DrawFront(mesh);

        var bed = mesh.At(0, 0.98f, -0.95f);
        bed.Box(2.5f, 0.28f, BedLength, Paint.Wood, 0.08f);
        bed.At(0, 0.16f, 1.8f).Box(2.5f, 0.95f, 0.2f, look.Trim, 0.08f);
        bed.At(0, 0.14f, -1.8f).Box(2.5f, look.Boards, 0.14f, look.Body, 0.07f);

        foreach (var board in bed.At(0, 0.14f, 0).Row(2, 2.44f))
        {
            board.Box(0.16f, look.Boards, BedLength, look.Body, 0.07f);
        }
    }
}
