namespace Shaftwell.Scene;

/// <summary>The southern end of the floor on each layer of the diamond pit. No chunk lies beyond it.</summary>
public static class DiamondBulldozerRouteHillEndPoints
{
    /// <summary>From the foot of the ramp.</summary>
    public const float Distance = 18.5f;

    public static IReadOnlyList<Vector3> All { get; } =
    [
        .. Enumerable.Range(0, Quarry.Layers)
            .Select(static layer => PitPlan.RampFoot(layer) + new Vector3(0, 0, Distance)),
    ];
}
