namespace Engine.Input;

/// <summary>Whatever can be held down: buttons of the mouse and the keys that the game answers.</summary>
public enum Key
{
    MouseLeft,
    MouseRight,

    /// <summary>A phone's back key; Escape on a keyboard.</summary>
    Back,
    Enter,
    Erase,
    Delete,
    Left,
    Right,
    Home,
    End,
}
