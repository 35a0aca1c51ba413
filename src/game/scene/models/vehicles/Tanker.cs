/*
 * Sets a tank behind the front that TruckLook draws. The level is turned into a look once, and the
 * private constructor uses it for both, so their colours match. The tank and its hoops hang on
 * Body through one LoadBed.
 */
namespace Shaftwell.Scene;

/// <summary>Carries liquid emeralds from the pool to the refinery.</summary>
public sealed class Tanker : Chassis
{
    /// <summary>The middle of the tank, on every level.</summary>
    public static readonly CargoHold Hold = new(new(0, 2.05f, -0.95f), new(0.3f, 0.3f, 0), new(0.3f, 0.3f, 0));

    /// <param name="palette">The production line.</param>
    /// <param name="level">From 0.</param>
    public Tanker(Palette palette, int level)
        : this(TruckLook.Of(palette, level))
    {
    }

    private Tanker(TruckLook look)
        : base("Tanker", static (mesh, look) => look.DrawFront(mesh), look)
    {
        var tank = new LoadBed(SharedMesh.Of(DrawTank, look), Hold);
        // Wider than the tank's own rings at 1.28, so the bought hoops cover them.
        tank.Add(VehicleEquipment.Hoops(1.36f));
        Body.Add(tank);
    }

    private static void DrawTank(MeshBuilder mesh, TruckLook look)
    {
        // Pitched by 90 degrees, the heights of the profile run along the vehicle. The window,
        // band 6, reaches from 1.32 - 1.9 = -0.58 to 2.48 - 1.9 = 0.58, even about the middle.
        mesh.At(0, 0, -1.9f, pitch: 90).Lathe(
            [
                (0, 0), (0.9f, 0.12f), (1.2f, 0.4f), (1.2f, 1), (1.28f, 1.02f), (1.28f, 1.3f), (1.12f, 1.32f),
                (1.12f, 2.48f), (1.28f, 2.5f), (1.28f, 2.78f), (1.2f, 2.8f), (1.2f, 3.45f), (0.9f, 3.75f), (0, 3.87f),
            ],
            band => band switch { 3 or 4 or 5 or 7 or 8 or 9 => Paint.White, 6 => Paint.Glass, _ => look.Body },
            segments: 12);
        mesh.At(0, 1.05f, 0).Cylinder(0.4f, 0.32f, Paint.DarkSteel, segments: 9);
        mesh.At(0, 1.15f, 0).Box(0.7f, 0.1f, 3, Paint.DarkSteel, 0);
    }
}
