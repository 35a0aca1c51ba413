/*
 * Builds a helicopter from a fixed body and a rotor, and passes the switching of its power on to
 * one motor. That motor is a component of the rotor part, so the blades can turn while the body
 * stays still. Downwash reads IsRotorOn and lets its dust play only while that is true and the
 * helicopter is low enough.
 */
namespace Shaftwell.Scene;

/// <summary>Brings guests.</summary>
public sealed class Helicopter : Part
{
    private readonly RotorMotor motor = new();

    public Helicopter()
        : base("Helicopter", SharedMesh.Of(DrawBody))
    {
        // Sits on top of the mast that DrawBody draws: 3.1 + 0.8 = 3.9.
        var rotor = new Part("Rotor", SharedMesh.Of(DrawRotor), new Vector3(0, 3.9f, 0));
        rotor.Add(motor);
        Add(rotor);
    }

    /// <summary>Whether the rotor has power; without it, it still turns for a while.</summary>
    public bool IsRotorOn => motor.IsOn;

    /// <inheritdoc cref="RotorMotor.TurnOn"/>
    public void PropellersOn(bool isInFlight = false) => motor.TurnOn(isInFlight);

    public void PropellersOff() => motor.TurnOff();

    /// <summary>
    /// The seven points of the hull make six bands; the last two, from height 1 to 2.2, are glass
    /// and become the nose once the hull is pitched forwards.
    /// </summary>
    private static void DrawBody(MeshBuilder mesh)
    {
        var ink = Paint.Red;
        DrawSkids(mesh);

        // A drop of glass and tin, lying on its side.
        mesh.At(0, 1.85f, 0.2f, pitch: 90).Lathe(
            [(0, -2.2f), (0.9f, -1.9f), (1.35f, -1), (1.45f, 0), (1.35f, 1), (0.95f, 1.8f), (0, 2.2f)],
            band => band >= 4 ? Paint.Glass : ink,
            14,
            80);
        mesh.At(0, 1.55f, -0.2f).Box(2.86f, 0.3f, 2.4f, Paint.White);
        // Pitched the other way than the hull, so it runs backwards from -1.4 to about -5, where
        // the fins sit.
        mesh.At(0, 2.1f, -1.4f, pitch: -90).Lathe([(0.55f, 0), (0.24f, 3.6f), (0, 3.65f)], ink, 10);
        mesh.At(0, 2, -4.9f).Box(0.2f, 1.5f, 0.9f, Paint.White, 0.08f, topWidth: 0.8f, topDepth: 0.6f, lean: -0.4f);
        mesh.At(0, 2.1f, -4.3f).Box(1.6f, 0.14f, 0.6f, ink, 0.06f);
        mesh.At(0, 3.1f, 0).Cylinder(0.3f, 0.8f, Paint.Charcoal, segments: 8);
    }

    private static void DrawSkids(MeshBuilder mesh)
    {
        foreach (var side in mesh.BothSides())
        {
            side.At(1.1f, 0.15f, 0)
                .Tube([new(0, 0.2f, 1.9f), new(0, 0, 1.5f), new(0, 0, -1.4f)], 0.12f, Paint.Charcoal, 6);
            side.At(1, 0.15f, 0.8f, roll: 10).Box(0.14f, 0.9f, 0.14f, Paint.Charcoal, 0);
            side.At(1, 0.15f, -0.8f, roll: 10).Box(0.14f, 0.9f, 0.14f, Paint.Charcoal, 0);
        }
    }

    private static void DrawRotor(MeshBuilder mesh)
    {
        // Both bars cross at the origin of the part, so they turn about their middle.
        mesh.Box(0.4f, 0.1f, 8.4f, Paint.White, 0);
        mesh.Box(8.4f, 0.1f, 0.4f, Palette.Gold.Warm, 0);
        mesh.Cylinder(0.3f, 0.3f, Paint.Charcoal, segments: 8);
    }
}
