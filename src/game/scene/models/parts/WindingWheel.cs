using Shaftwell.Production;
using Wicker.Views;

namespace Shaftwell.Scene;

/// <summary>Lets the cage down into a shaft. It turns about x.</summary>
public sealed class WindingWheel : Part
{
    /// <summary>In so many steps it becomes as large as it can. Then it gets thicker.</summary>
    private const int Sizes = 4;

    private readonly ConstantGObjectRotator winding = new() { Velocity = new Vector3(80, 0, 0) };

    /// <param name="tyre">The ink of its rim.</param>
    /// <param name="growth">How much larger the player can make it.</param>
    /// <param name="upgrade">What makes it larger. Without one all do that have no part of their own.</param>
    public WindingWheel(Ink tyre, float growth = 1.6f, UpgradeTypes upgrade = UpgradeTypes.None)
        : base("Wheel", SharedMesh.Of(Draw, tyre))
    {
        Add(winding);
        Add(new Extra(1, turn => SharedMesh.Of(DrawLarge, growth, turn)) { Room = Vector3.Zero, Upgrade = upgrade });
    }

    /// <summary>Whether it turns. It takes a while to run down.</summary>
    public bool IsWinding
    {
        get => winding.IsOn;
        set => winding.IsOn = value;
    }

    private static void DrawLarge(MeshBuilder mesh, float growth, int turn)
    {
        var size = float.Lerp(1, growth, (Sizes + Math.Min(turn, Sizes)) / (2f * Sizes));
        Draw(mesh.Stretch(size * (1 + (0.12f * Math.Max(turn - Sizes, 0))), size, size), Paint.Silver.Enriched(turn + 1));
    }

    private static void Draw(MeshBuilder mesh, Ink tyre)
    {
        mesh.At(0, 0, 0, roll: 90).Lathe(
            [(0.85f, -0.2f), (1.1f, -0.2f), (1.15f, 0), (1.1f, 0.2f), (0.85f, 0.2f), (0.85f, -0.2f)],
            tyre,
            14);
        mesh.At(0, -0.1f, 0).Box(0.2f, 0.2f, 1.8f, Paint.White, 0);
        mesh.At(0, -0.9f, 0).Box(0.2f, 1.8f, 0.2f, Paint.White, 0);
    }
}
