/*
 * Sets eight lamps in a circle on a round deck and gives them to a DroneBeaconsManager, which lets
 * them flash in turn. The deck itself is a still, shared mesh.
 */
namespace Shaftwell.Scene;

/// <summary>Where drones are loaded and unloaded, in a ring of lamps.</summary>
public sealed class LandingDeck : Structure
{
    private const int Lamps = 8;
    private const float LampDistance = 3.7f;

    public LandingDeck()
        : base("LandingDeck", SharedMesh.Of(Draw))
    {
        var lamps = new DroneLight[Lamps];

        for (var i = 0; i < Lamps; i++)
        {
            // Lamp 0 stands at +z and lamp 2 at +x. Their order in the array is the order in which
            // they flash.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Lamps);
            lamps[i] = new DroneLight().At(LampDistance * sin, 1.16f, LampDistance * cos);
            Add(lamps[i]);
        }

        // With the default settings the last lamp starts 7 * 0.172 = 1.204 seconds into a round of
        // 2. Start times have to stay within the round, since the manager wraps a lamp's age only
        // once.
        Add(new DroneBeaconsManager(new BeaconsSettings(), lamps));
    }

    private static void Draw(MeshBuilder mesh)
    {
        mesh.Cylinder(4.3f, 1.1f, Paint.DarkSteel, rim: 0.2f, segments: Lamps);
        // The lamps, at 3.7, stand on the ring that stays visible between 3.5 and 4.1.
        mesh.At(0, 1.02f, 0).Cylinder(4.1f, 0.16f, Palette.Ruby.Sign, rim: 0.05f, segments: Lamps);
        mesh.At(0, 1.08f, 0).Cylinder(3.5f, 0.16f, Paint.White, rim: 0.05f, segments: Lamps);
        mesh.At(0, 1.14f, 0).Cylinder(3.1f, 0.16f, Paint.Asphalt, rim: 0.05f, segments: Lamps);
        mesh.At(0, 1.26f, 0, yaw: 45).Box(0.5f, 0.1f, 3, Paint.White, 0);
        mesh.At(0, 1.26f, 0, yaw: -45).Box(0.5f, 0.1f, 3, Paint.White, 0);
    }
}
