namespace Shaftwell.Scene;

/// <summary>Winds up a rope or a hose, or drives a belt.</summary>
internal static class Winch
{
    /// <summary>On a stand of its own, for whatever fills vehicles faster.</summary>
    /// <param name="foot">Between its legs.</param>
    /// <param name="coat">How large it is.</param>
    public static void Draw(MeshBuilder foot, MachineCoat coat)
    {
        var radius = 1.2f + (0.25f * coat.Storeys);

        foreach (var leg in foot.Row(2, 3))
        {
            leg.Box(0.5f, radius + 0.6f, 1.6f, coat.Ink, 0.1f, topDepth: 0.5f);
        }

        foot.At(0, radius + 0.3f, 0).Reel(radius, 2.4f, coat.Trim);
    }

    /// <summary>A drum between two discs, from side to side.</summary>
    /// <param name="middle">Of its axle.</param>
    /// <param name="radius">Of its discs.</param>
    /// <param name="length">From one end to the other.</param>
    /// <param name="discs">Their colour.</param>
    public static void Reel(this MeshBuilder middle, float radius, float length, Ink discs)
    {
        const float thickness = 0.3f;
        var end = middle.At(-length / 2, 0, 0, roll: -90);
        end.At(0, 0.1f, 0).Cylinder(radius * 0.65f, length - 0.2f, Paint.Charcoal, segments: 12);

        foreach (var y in (ReadOnlySpan<float>)[0, length - thickness])
        {
            end.At(0, y, 0).Cylinder(radius, thickness, discs, rim: 0.05f, segments: 12, hasBase: true);
        }
    }
}
