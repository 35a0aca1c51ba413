namespace Shaftwell.Ui;

/// <summary>The road of the loading screen as the player sees it, in units from the middle of the canvas.</summary>
internal static class Road
{
    /// <summary>Half the width of the road where things have their own size.</summary>
    public const float HalfWidth = 560;

    public const float Horizon = -76;

    private const float Height = 900;
    private const float Middle = 20;
    private const float Bend = -70;

    /// <summary>Where something on the ground is seen.</summary>
    /// <param name="across">-1 and 1 are the edges of the road.</param>
    /// <param name="distance">At 1 things have their own size, at 2 half of it.</param>
    public static Vector2 PointAt(float across, float distance)
    {
        var scale = 1 / distance;
        var bend = Bend * (1 - scale) * (1 - scale);
        return new Vector2(Middle + bend + across * HalfWidth * scale, Horizon - Height * scale);
    }
}
