namespace Engine.Canvas;

/// <summary>What a control shows of itself.</summary>
public enum ControlState
{
    Normal,

    /// <summary>The mouse rests on it.</summary>
    Highlighted,
    Pressed,
    Disabled,
}
