using Engine.Events;
using Engine.Input;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>Something to tap on. It knows in which state it is; how that looks is up to its element.</summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private bool isPressed;
    private bool isPointedAt;

    /// <summary>Whether it answers the player.</summary>
    public bool IsUsable
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Refresh();
            }
        }
    } = true;

    public ControlState State { get; private set; }

    public Event<ControlState> StateChanged { get; } = new();

    public virtual void PointerDown(Pointer pointer)
    {
        isPressed = true;
        Refresh();
    }

    public virtual void PointerUp(Pointer pointer)
    {
        isPressed = false;
        Refresh();
    }

    public virtual void PointerEnter(Pointer pointer)
    {
        isPointedAt = true;
        Refresh();
    }

    public virtual void PointerExit(Pointer pointer)
    {
        isPointedAt = false;
        Refresh();
    }

    protected override void SwitchedOff()
    {
        isPressed = false;
        isPointedAt = false;
        Refresh();
    }

    /// <summary>Runs after each change of its state, before others hear of it.</summary>
    protected virtual void Show(ControlState state)
    {
    }

    private void Refresh()
    {
        var state = !IsUsable ? ControlState.Disabled
            : isPressed && isPointedAt ? ControlState.Pressed
            : isPressed || isPointedAt ? ControlState.Highlighted
            : ControlState.Normal;

        if (State != state)
        {
            State = state;
            Show(state);
            StateChanged.Raise(state);
        }
    }
}
