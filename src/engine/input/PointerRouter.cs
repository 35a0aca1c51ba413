using System.Numerics;
using Engine.Scene;

namespace Engine.Input;

/// <summary>Tells the components of the scene what the mouse and the fingers do to them.</summary>
public sealed class PointerRouter
{
    private readonly Host host;
    // The front-most one first.
    private readonly List<IPointerSurface> surfaces = [];
    private readonly Pointer mouse;
    private readonly List<Pointer> fingers = [];

    internal PointerRouter(Host host) => (this.host, mouse) = (host, new Pointer(Pointer.Mouse, host));

    /// <summary>Pixels that a pointer may slip before a tap becomes a drag.</summary>
    public float DragThreshold => host.Screen.Height / 80f;

    /// <summary>What lies under the mouse, on a canvas or in the world.</summary>
    public SceneObject? Pointed => mouse.Target;

    /// <summary>Whether a tap there is answered. The game says so, and a window can show it.</summary>
    public bool IsOverAnswer { get; set; }

    /// <summary>Puts a surface behind all of the same order or a higher one.</summary>
    public void Add(IPointerSurface surface) =>
        surfaces.Insert(surfaces.Count(other => other.Order >= surface.Order), surface);

    /// <summary>The front-most object at a point of the screen.</summary>
    /// <param name="screenPoint">In pixels from the top left corner.</param>
    /// <param name="lowestOrder">Surfaces behind this are not asked; 0 leaves only the canvas.</param>
    public SceneObject? Find(Vector2 screenPoint, int lowestOrder = int.MinValue) =>
        Find(screenPoint, lowestOrder, out _);

    /// <summary>What was tapped last goes: whoever taps it once more does not mean what lies behind it.</summary>
    /// <param name="seconds">How long such a tap may take.</param>
    public void ExpectLateTap(double seconds) => mouse.LastTap.Outlast(seconds);

    /// <summary>Whatever a pointer has gone down on has made room: it goes down once more, on what lies there now.</summary>
    public void PressAgain(Pointer pointer)
    {
        pointer.PointAt(Find(pointer.Position, int.MinValue, out var surface));
        pointer.PressedSurface = surface;
        Press(pointer);
    }

    /// <summary>Whether two taps there are meant for the same place.</summary>
    public bool AreNear(Vector2 place, Vector2 other) => Vector2.Distance(place, other) <= 2 * DragThreshold;

    /// <summary>Passes on what changed since the last frame.</summary>
    internal void Route()
    {
        var input = host.Input;
        Follow(mouse, input.MousePosition, input.IsHeld(Key.MouseLeft));

        if (input.Wheel != 0)
        {
            HandlerCalls.ToNearest<IScroll, (Pointer Pointer, float Amount)>(
                mouse.Target, (mouse, input.Wheel),
                static (handler, turn) => handler.Scroll(turn.Pointer, turn.Amount));
        }

        for (var i = 0; i < input.Fingers.Count; i++)
        {
            Follow(FingerOf(input.Fingers[i].Id), input.Fingers[i].Position, true);
        }

        foreach (var finger in fingers)
        {
            if (finger.IsDown && !input.HasFinger(finger.Id))
            {
                Follow(finger, finger.Position, false);
                finger.PointAt(null);
            }
        }
    }

    private void Follow(Pointer pointer, Vector2 position, bool isDown)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.PointAt(Find(position, int.MinValue, out var surface));

        if (isDown && !pointer.IsDown)
        {
            pointer.PressedSurface = surface;
            Press(pointer);
        }
        else if (isDown)
        {
            Drag(pointer);
        }
        else if (pointer.IsDown)
        {
            Release(pointer);
        }
    }

    private void Press(Pointer pointer)
    {
        pointer.IsDown = true;
        pointer.IsDragging = false;
        pointer.PressPosition = pointer.Position;
        pointer.Pressed = pointer.Target?.FindRunning<IPointerUp>();
        pointer.Clicked = pointer.Target?.FindRunning<IPointerClick>();
        pointer.Dragged = pointer.Target?.FindRunning<IDrag>();

        if (pointer.LastTap.LetsThrough(pointer.Clicked, pointer.Position))
        {
            pointer.Tell<IPointerDown>(
                pointer.Target?.FindRunning<IPointerDown>(), static (handler, pointer) => handler.PointerDown(pointer));
        }
        else
        {
            pointer.Pressed = pointer.Clicked = null;
        }
    }

    private void Drag(Pointer pointer)
    {
        if (!pointer.IsDragging && Vector2.Distance(pointer.Position, pointer.PressPosition) > DragThreshold)
        {
            BeginDrag(pointer);
        }

        if (pointer.IsDragging && pointer.Delta != Vector2.Zero)
        {
            pointer.Tell<IDrag>(pointer.Dragged, static (handler, pointer) => handler.Drag(pointer));
        }
    }

    private static void BeginDrag(Pointer pointer)
    {
        pointer.IsDragging = true;

        if (pointer.PressedSurface is { MovesWithDrags: true })
        {
            pointer.Clicked = null;
        }

        // A list that begins to scroll takes the pointer away from the button on which it went down.
        if (pointer.Dragged != null && pointer.Dragged != pointer.Clicked)
        {
            pointer.Clicked = null;

            if (pointer.Dragged != pointer.Pressed)
            {
                pointer.TellReleased();
            }
        }

        pointer.Tell<IDragBegin>(pointer.Dragged, static (handler, pointer) => handler.DragBegin(pointer));
    }

    private void Release(Pointer pointer)
    {
        pointer.IsDown = false;

        if (!AreNear(pointer.PressPosition, pointer.Position))
        {
            pointer.LastTap.Forget();
        }

        pointer.TellReleased();

        if (pointer.Clicked != null && pointer.Clicked == pointer.Target?.FindRunning<IPointerClick>())
        {
            pointer.Tell<IPointerClick>(pointer.Clicked, static (handler, pointer) => handler.PointerClick(pointer));
        }

        if (pointer.IsDragging)
        {
            pointer.Tell<IDragEnd>(pointer.Dragged, static (handler, pointer) => handler.DragEnd(pointer));
        }

        pointer.IsDragging = false;
        pointer.Clicked = null;
        pointer.Dragged = null;
    }

    private SceneObject? Find(Vector2 screenPoint, int lowestOrder, out IPointerSurface? foundOn)
    {
        foundOn = null;

        if (Vector2.Clamp(screenPoint, Vector2.Zero, host.Screen.Size) != screenPoint)
        {
            return null;
        }

        foreach (var surface in surfaces)
        {
            if (surface.Order < lowestOrder)
            {
                break;
            }

            if (surface.Find(screenPoint) is { IsActive: true } found)
            {
                foundOn = surface;
                return found;
            }
        }

        return null;
    }

    private Pointer FingerOf(int id)
    {
        foreach (var finger in fingers)
        {
            if (finger.Id == id)
            {
                return finger;
            }
        }

        var newFinger = new Pointer(id, host);
        fingers.Add(newFinger);
        return newFinger;
    }
}
