namespace Engine.Canvas;

/// <summary>Where something lies in more room than it needs.</summary>
public enum Placing
{
    /// <summary>At the left or upper end.</summary>
    Start,
    Middle,

    /// <summary>At the right or lower end.</summary>
    End,

    /// <summary>Over all of it, if it has no size of its own.</summary>
    Stretch,
}
