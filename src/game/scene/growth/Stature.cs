namespace Shaftwell.Scene;

/// <summary>How large things stand for good: each purchase leaves them larger, the first ones most.</summary>
public static class Stature
{
    /// <summary>So many levels bring half of all growth.</summary>
    private const float HalfGrown = 5;

    /// <param name="levels">What the player has bought for the thing.</param>
    /// <param name="room">By what share of its first size it can grow before it touches its neighbours.</param>
    public static float Of(int levels, float room) => 1 + (room * levels / (levels + HalfGrown));
}
