using System.Numerics;
using Engine.Scene;

namespace Engine.Input;

/// <summary>The mouse or one finger, as the handlers see it.</summary>
public sealed class Pointer
{
    /// <summary>The id of the mouse with its left button, which also is the first finger.</summary>
    public const int Mouse = -1;

    internal Pointer(int id, Host host) => (Id, LastTap) = (id, new LastTap(host));

    public int Id { get; }

    /// <summary>The mouse or the first finger: the only ones that most things in the game answer.</summary>
    public bool IsPrimary => Id == Mouse;

    /// <summary>In pixels from the top left corner of the screen.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where it went down last.</summary>
    public Vector2 PressPosition { get; internal set; }

    public bool IsDown { get; internal set; }

    /// <summary>Moved so far since it went down that it is no longer a tap.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>What lies under it now.</summary>
    public SceneObject? Target { get; private set; }

    /// <summary>Who hears when it is let go.</summary>
    internal SceneObject? Pressed { get; set; }

    /// <summary>Who is clicked if it is let go there.</summary>
    internal SceneObject? Clicked { get; set; }

    internal SceneObject? Dragged { get; set; }

    internal IPointerSurface? PressedSurface { get; set; }

    internal LastTap LastTap { get; }

    /// <summary>Takes it away from what it holds. That hears of it as if it were lifted, but is not clicked.</summary>
    public void LetGo()
    {
        ForgoClick();
        TellReleased();
    }

    /// <summary>Whatever it holds is not clicked when it is lifted: it has had its click already.</summary>
    public void ForgoClick() => Clicked = null;

    /// <summary>Tells what it leaves, and then what lies under it now.</summary>
    internal void PointAt(SceneObject? target)
    {
        var before = Target;

        if (before == target)
        {
            return;
        }

        Target = target;
        ToAllBetween<IPointerExit>(before, target, static (handler, pointer) => handler.PointerExit(pointer));
        ToAllBetween<IPointerEnter>(target, before, static (handler, pointer) => handler.PointerEnter(pointer));
    }

    internal void TellReleased()
    {
        var pressed = Pressed;
        Pressed = null;
        Tell<IPointerUp>(pressed, static (handler, pointer) => handler.PointerUp(pointer));
    }

    /// <summary>Calls all components of an object that hear of such a thing.</summary>
    internal void Tell<T>(SceneObject? target, Action<T, Pointer> call) => HandlerCalls.To(target, this, call);

    /// <summary>Calls all at or above one object that are not at or above the other, the lowest first.</summary>
    private void ToAllBetween<T>(SceneObject? from, SceneObject? other, Action<T, Pointer> call)
    {
        for (var candidate = from; candidate != null && !candidate.IsAtOrAbove(other); candidate = candidate.Parent)
        {
            Tell(candidate, call);
        }
    }
}
