using Wicker.Views;

namespace Shaftwell.Scene;

/// <summary>Flies rubies over the mesas in a basket.</summary>
public sealed class Drone : Part
{
    /// <summary>Where the gems lie.</summary>
    public static readonly CargoHold Hold = new(new(0, -2.1f, 0), new(0.4f, 0.8f, 0.4f), new(0.4f, 0.8f, 0.4f));

    /// <summary>From its route down to where lumps hop into its basket.</summary>
    private const float HoverDepth = 5.2f;

    private const float RotorDistance = 1.85f;

    /// <param name="palette">The production line.</param>
    /// <param name="level">From 0.</param>
    public Drone(Palette palette, int level)
        : base("Drone", SharedMesh.Of(Draw, TruckLook.Of(palette, level)))
    {
        this.Equip(VehicleEquipment.Roof(new Vector3(0, 1.1f, 0), new Vector2(1.5f)));
        Add(new LoadBed(SharedMesh.Of(DrawBasket), Hold));
        Add(VehicleEquipment.Rings(new Vector3(0, 0.3f, 0), RotorDistance));

        for (var i = 0; i < 4; i++)
        {
            var (x, z) = (i % 2 == 0 ? -RotorDistance : RotorDistance, i < 2 ? -RotorDistance : RotorDistance);
            var rotor = new Part("Rotor", SharedMesh.Of(DrawRotor), new Vector3(x, 0.48f, z));
            rotor.Add(new ConstantGObjectRotator { Velocity = new Vector3(0, i is 0 or 3 ? 1100 : -1100, 0) });
            Add(rotor);
        }
    }

    /// <summary>How far below its route it hovers while it is loaded or unloaded.</summary>
    /// <param name="share">How much of the time is over.</param>
    /// <param name="seconds">The whole time; if it is short there is no way to come down far.</param>
    public static float SinkingAt(float share, float seconds) =>
        HoverDepth * MathF.Min(seconds, 1) * (Smooth.Between(share, 0, 0.28f) - Smooth.Between(share, 0.74f, 1));

    private static void Draw(MeshBuilder mesh, TruckLook look)
    {
        mesh.Ball(1, look.Body);
        mesh.At(0, 0.5f, 0).Box(1.3f, 0.42f, 1.5f, Paint.White, 0.14f);
        mesh.At(0, 0.1f, 0.75f).Ball(0.42f, Paint.Glass, 9, 5);
        mesh.At(0, 0.9f, -0.2f).Beacon(look.Trim);
        mesh.At(0.1f, 0.9f, 0.25f, scale: 0.75f).Mark(Hooks.Head);

        foreach (var tip in mesh.At(0, -0.1f, 0, yaw: 45).Ring(4, RotorDistance * MathF.Sqrt(2)))
        {
            tip.At(0, 0.2f, -1.1f).Box(0.3f, 0.24f, 2.4f, Paint.Charcoal, 0);
            tip.Cylinder(0.34f, 0.6f, look.Body, segments: 8);
            tip.At(0, 0.45f, 0).Lathe([(1.25f, 0), (1.35f, 0.1f), (1.25f, 0.26f), (1.25f, 0)], look.Trim, 14);
        }

        foreach (var rope in mesh.At(0, -2, 0).Row(2, 1.2f))
        {
            rope.Box(0.07f, 1.5f, 0.07f, Paint.Charcoal, 0);
        }
    }

    private static void DrawBasket(MeshBuilder mesh) =>
        mesh.At(0, -0.6f, 0).Box(1.9f, 0.7f, 1.9f, Paint.DarkSteel, topWidth: 1.12f, topDepth: 1.12f);

    private static void DrawRotor(MeshBuilder mesh)
    {
        mesh.Box(2.3f, 0.07f, 0.26f, Paint.Charcoal, 0);
        mesh.Box(0.26f, 0.07f, 2.3f, Paint.Charcoal, 0);
    }
}
