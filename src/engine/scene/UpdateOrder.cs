namespace Engine.Scene;

/// <summary>Who comes first within a frame, so that a tap is answered in its own frame.</summary>
public enum UpdateOrder
{
    /// <summary>Whoever covers everything, and so is the only one who is meant.</summary>
    Foremost,
    Input,
    Camera,
    Taps,
    Normal,
}
