using System.Numerics;

namespace Engine.Input;

internal enum InputKind
{
    MouseMoved,
    Pressed,
    Released,
    Scrolled,
    Typed,
    FingerDown,
    FingerMoved,
    FingerUp,
}

/// <summary>One thing that the player's hands did. The number is a key, a finger or a character.</summary>
internal readonly record struct InputEvent(InputKind Kind, int Number = 0, Vector2 Position = default)
{
    /// <summary>What it concerns: events of one control that change it must not share a frame.</summary>
    public int Control => Kind switch
    {
        InputKind.MouseMoved => (int)Key.MouseLeft,
        InputKind.FingerDown or InputKind.FingerMoved or InputKind.FingerUp => -1 - Number,
        _ => Number,
    };

    public bool ChangesWhatIsHeld =>
        Kind is InputKind.Pressed or InputKind.Released or InputKind.FingerDown or InputKind.FingerUp;

    public bool MayWait => ChangesWhatIsHeld || Kind is InputKind.MouseMoved or InputKind.FingerMoved;
}
