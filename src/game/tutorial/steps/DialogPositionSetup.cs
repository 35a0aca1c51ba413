namespace Shaftwell.Tutorial;

/// <summary>Where the dialog lies.</summary>
/// <param name="Pos">Its place, seen from the anchor.</param>
/// <param name="Anchors">A point of the screen in shares from its lower left corner.</param>
public sealed record DialogPositionSetup(Vector2 Pos, Vector2 Anchors)
{
    /// <summary>At the foot of the screen.</summary>
    public static readonly DialogPositionSetup Default = new(new Vector2(0, 240), new Vector2(0.5f, 0));
}
