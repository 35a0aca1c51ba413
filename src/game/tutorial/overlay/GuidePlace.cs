namespace Shaftwell.Tutorial;

/// <summary>Where the guide and her words are.</summary>
/// <param name="Middle">Of both, seen from the middle of the screen; its height is that of the words.</param>
/// <param name="IsRight">On which side of her words she stands.</param>
/// <param name="Posture">How she stands there.</param>
internal readonly record struct GuidePlace(Vector2 Middle, bool IsRight, GuidePosture Posture)
{
    /// <summary>How far she stoops.</summary>
    private const float Stoop = 310;

    /// <summary>How far the words are from the middle when somebody stands beside them.</summary>
    private const float WordsAside = 149;

    /// <summary>The middle of the words, seen from that of both.</summary>
    public Vector2 Words => new(Posture == GuidePosture.Away ? 0 : IsRight ? -WordsAside : WordsAside, 0);

    /// <summary>How much lower than upright she is.</summary>
    public static float DepthOf(GuidePosture posture) => posture == GuidePosture.Standing ? 0 : Stoop;
}
