namespace Engine.Motion;

/// <summary>How a value gets from its beginning to its end.</summary>
public enum Ease
{
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutQuart,
    InExpo,
    InOutCirc,

    /// <summary>Draws back before it leaves.</summary>
    InBack,

    /// <summary>Goes beyond its end and comes back.</summary>
    OutBack,
    OutBounce,

    /// <summary>Swings towards the end and back, and comes to rest where it began.</summary>
    Punch,
}
