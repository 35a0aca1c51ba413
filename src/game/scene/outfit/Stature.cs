namespace Shaftwell.Scene;

/// <summary>
/// How far things have come with what was bought for them. Whenever that has doubled, they take the same step: the first
/// purchases show most, and even the last ones are seen.
/// </summary>
public static class Stature
{
    /// <summary>After so many purchases a house is at its best, though there are more.</summary>
    private const int MostOfHouse = 63;

    /// <summary>From 0 to 1.</summary>
    /// <param name="levels">What the player has bought for the thing.</param>
    /// <param name="most">With how many it is at its best.</param>
    public static float Share(int levels, int most = MostOfHouse) => Math.Min(MathF.Log2(1 + levels) / MathF.Log2(1 + most), 1);

    /// <summary>How large it stands for good; 1 is as it was built.</summary>
    /// <param name="levels">What the player has bought for the thing.</param>
    /// <param name="room">By what share of its first size it can grow before it touches its neighbours.</param>
    public static float Of(int levels, float room) => 1 + (room * Share(levels));
}
