namespace Shaftwell.Rewards;

/// <summary>When a granted currency appears in the counters at the top of the screen.</summary>
public enum RefreshType
{
    /// <summary>Never: the player has not got it.</summary>
    None = 0,

    /// <summary>With the grant.</summary>
    Instant = 1,

    /// <summary>When whoever presents the reward has shown it.</summary>
    Deferred = 2,
}
