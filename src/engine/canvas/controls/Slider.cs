using System.Numerics;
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
        if (!IsUsable || SceneObject is not Element element || !Matrix4x4.Invert(element.WorldMatrix, out var inverse))
        {
            return;
        }

        var point = Vector2.Transform(Host.Current.Canvas.FromScreen(pointer.Position), inverse) - element.LowerLeft;
        Value = point.X / element.ActualSize.X;
    }
}
