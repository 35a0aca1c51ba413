namespace Shaftwell.Scene;

/// <summary>Where the machines of the diamond pit work.</summary>
public static class PitPlan
{
    /// <summary>The digger clears so much to each side.</summary>
    public const float CutRadius = 3.1f;

    /// <summary>What it clears lies so far ahead of its middle: it reaches from its tail to its cutter.</summary>
    public const float CutReach = 0.8f;

    private const float RampSlope = 0.8f;

    /// <summary>
    /// The ramp is one straight slope. Most of it lies in the ground and comes to light as the pit gets deeper.
    /// </summary>
    public static readonly Vector3 RampTop = new(Quarry.Diamond.Ramp!.Value, 0.5f, -87);

    /// <summary>Before the pile.</summary>
    public static readonly Vector3 Unload = new(RampTop.X, 0.1f, -89.5f);

    /// <summary>The ground that a finished layer leaves.</summary>
    public static float Floor(int layer) => Quarry.Diamond.LayerHeight(layer + 1);

    /// <summary>Where the ramp meets the floor of a layer.</summary>
    public static Vector3 RampFoot(int layer) =>
        RampTop with { Y = Floor(layer), Z = RampTop.Z + ((RampTop.Y - Floor(layer)) / RampSlope) };
}
