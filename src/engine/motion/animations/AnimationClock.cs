namespace Engine.Motion;

/// <summary>Which time an animation goes by.</summary>
public enum AnimationClock
{
    /// <summary>Game time, once a frame.</summary>
    Scaled,

    /// <summary>The time of the frames, also while the game stands still.</summary>
    Unscaled,

    /// <summary>Game time in fixed steps, together with the contacts.</summary>
    Fixed,
}
