namespace Shaftwell.Scene;

/// <summary>Where the island ends.</summary>
public static class Coast
{
    public static readonly IReadOnlyList<Vector2> Shore = Outlines.Smooth(
    [
        new(-73, -20), new(-72, 0), new(-68, 15), new(-54, 21), new(-36, 22), new(-16, 20), new(4, 19), new(24, 22),
        new(48, 24), new(70, 34), new(94, 46), new(122, 50), new(146, 47), new(163, 34), new(168, 10), new(165, -14),
        new(163, -38), new(167, -60), new(169, -90), new(166, -120), new(156, -142), new(136, -150), new(112, -146),
        new(90, -138), new(70, -146), new(46, -158), new(18, -164), new(-10, -160), new(-34, -150), new(-56, -136),
        new(-70, -116), new(-76, -92), new(-75, -56),
    ]);
}
