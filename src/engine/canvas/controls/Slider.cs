using Engine.Events;
using Engine.Input;

namespace Engine.Canvas;

/// <summary>Chooses a value from 0 to 1 by dragging along its element from left to right.</summary>
public class Slider : Control, IDrag
{
    public float Value
    {
        get;
        set
        {
            var clamped = Math.Clamp(value, 0, 1);

            if (field != clamped)
            {
                field = clamped;
                Changed.Raise(clamped);
            }
        }
    }

    public Event<float> Changed { get; } = new();

    public override void PointerDown(Pointer pointer)
    {
        base.PointerDown(pointer);
        Drag(pointer);
    }

    public void Drag(Pointer pointer)
    {
        if (IsUsable && SceneObject is Element element
            && element.FromCanvas(Host.Current.Canvas.FromScreen(pointer.Position)) is { } point)
        {
            Value = point.X / element.ActualSize.X;
        }
    }
}
