using System.Numerics;

namespace Engine.Input;

/// <summary>
/// What the player's hands do. The window or a test feeds it at any time; the game reads a picture that stands still
/// for a whole frame. Positions are pixels from the top left corner of the screen.
/// </summary>
public sealed class PlayerInput
{
    private readonly InputQueue queue = new();
    private readonly List<Touch> fingers = [];
    private readonly List<Touch> touches = [];
    private readonly List<char> typed = [];
    private readonly bool[] held = new bool[Enum.GetValues<Key>().Length];
    private readonly bool[] heldBefore = new bool[Enum.GetValues<Key>().Length];

    /// <summary>Where the mouse or the first finger was last; outside the screen until one of them moves.</summary>
    public Vector2 MousePosition { get; private set; } = new(-1);

    /// <summary>How far the wheel turned in this frame; away from the player is positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>Every finger on the screen. The first one and the left mouse button are the same to the game.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>What was typed in this frame.</summary>
    public IReadOnlyList<char> Typed => typed;

    /// <summary>All fingers but the first.</summary>
    internal IReadOnlyList<Touch> Fingers => fingers;

    public bool IsHeld(Key key) => held[(int)key];

    /// <summary>Whether the key went down in this frame.</summary>
    public bool WasPressed(Key key) => held[(int)key] && !heldBefore[(int)key];

    /// <summary>Tells the same, and nobody else hears of it.</summary>
    public bool Take(Key key)
    {
        var wasPressed = WasPressed(key);
        heldBefore[(int)key] |= wasPressed;
        return wasPressed;
    }

    /// <summary>Whether the key came up in this frame.</summary>
    public bool WasReleased(Key key) => !held[(int)key] && heldBefore[(int)key];

    /// <summary>Whether a finger or the mouse let go in this frame, wherever that was.</summary>
    public bool HasTapped => WasReleased(Key.MouseLeft);

    public void MoveMouse(Vector2 position) => queue.Add(new InputEvent(InputKind.MouseMoved, Position: position));

    public void Press(Key key) => queue.Add(new InputEvent(InputKind.Pressed, (int)key));

    public void Release(Key key) => queue.Add(new InputEvent(InputKind.Released, (int)key));

    public void Scroll(float amount) => queue.Add(new InputEvent(InputKind.Scrolled, Position: new Vector2(0, amount)));

    public void Type(char character) => queue.Add(new InputEvent(InputKind.Typed, character));

    public void TouchDown(int finger, Vector2 position)
    {
        if (finger == 0)
        {
            MoveMouse(position);
            Press(Key.MouseLeft);
        }
        else
        {
            queue.Add(new InputEvent(InputKind.FingerDown, finger, position));
        }
    }

    public void TouchMove(int finger, Vector2 position) => queue.Add(finger == 0
        ? new InputEvent(InputKind.MouseMoved, Position: position)
        : new InputEvent(InputKind.FingerMoved, finger, position));

    public void TouchUp(int finger) => queue.Add(finger == 0
        ? new InputEvent(InputKind.Released, (int)Key.MouseLeft)
        : new InputEvent(InputKind.FingerUp, finger));

    internal bool HasFinger(int id) => PlaceOfFinger(id) >= 0;

    internal void BeginFrame()
    {
        held.CopyTo(heldBefore, 0);
        Wheel = 0;
        typed.Clear();
        queue.BeginFrame();

        while (queue.TryTake(out var next))
        {
            Apply(next);
        }

        touches.Clear();

        if (IsHeld(Key.MouseLeft))
        {
            touches.Add(new Touch(0, MousePosition));
        }

        touches.AddRange(fingers);
    }

    private void Apply(InputEvent next)
    {
        switch (next.Kind)
        {
            case InputKind.MouseMoved:
                MousePosition = next.Position;
                break;
            case InputKind.Pressed or InputKind.Released:
                held[next.Number] = next.Kind == InputKind.Pressed;
                break;
            case InputKind.Scrolled:
                Wheel += next.Position.Y;
                break;
            case InputKind.Typed:
                typed.Add((char)next.Number);
                break;
            default:
                ApplyFinger(next);
                break;
        }
    }

    private void ApplyFinger(InputEvent next)
    {
        var place = PlaceOfFinger(next.Number);

        if (next.Kind == InputKind.FingerUp)
        {
            if (place >= 0)
            {
                fingers.RemoveAt(place);
            }
        }
        else if (place >= 0)
        {
            fingers[place] = new Touch(next.Number, next.Position);
        }
        else if (next.Kind == InputKind.FingerDown)
        {
            fingers.Add(new Touch(next.Number, next.Position));
        }
    }

    private int PlaceOfFinger(int id) => fingers.FindIndex(finger => finger.Id == id);
}
