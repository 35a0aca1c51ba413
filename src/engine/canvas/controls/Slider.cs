using System.Numerics;
using Engine.Events;
using Engine.Input;

namespace Engine.Canvas;

/// <summary>Chooses a value by dragging along its element from left to right.</summary>
public class Slider : Control, IDrag
{
    private float value;

    public float Low { get; init; }

    public float High { get; init; } = 1;

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, Low, High);

            if (this.value != value)
            {
                this.value = value;
                Changed.Raise(value);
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
        Value = float.Lerp(Low, High, Math.Clamp(point.X / element.ActualSize.X, 0, 1));
    }
}
