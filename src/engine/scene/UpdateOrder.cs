namespace Engine.Scene;

/// <summary>Who comes first within a frame, so that a tap is answered in its own frame.</summary>
public enum UpdateOrder
{
    Input,
    Camera,
    Taps,
    Normal,
}
