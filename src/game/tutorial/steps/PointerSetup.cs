namespace Shaftwell.Tutorial;

/// <summary>Where the finger points.</summary>
/// <param name="TargetItemId">The tagged thing.</param>
/// <param name="Offset">In units of the canvas, from the target.</param>
public sealed record PointerSetup(string TargetItemId, Vector2 Offset = default)
{
    /// <summary>Whether it follows its target in each frame.</summary>
    public bool IsDynamic { get; init; } = true;

    /// <summary>Whether it turns round at the edges of the screen.</summary>
    public bool AdjustPointerOrientation { get; init; } = true;
}
