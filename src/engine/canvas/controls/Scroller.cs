using System.Numerics;
using Engine.Input;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>Moves the content of a scroll view: with the finger, by the wheel, and on its own until it rests.</summary>
internal sealed class Scroller(ScrollView view) : Component, IPointerDown, IDragBegin, IDrag, IDragEnd, IScroll, IUpdate
{
    private const float UnitsPerWheelStep = 180;
    private const float WheelPace = 16;

    /// <summary>What is left of the speed after a second.</summary>
    private const float Glide = 0.135f;

    private const float SlowestSpeed = 12;
    private const float SpringPace = 14;

    private bool isDragged;
    private float wheelDistance;

    public float Speed { get; set; }

    public void PointerDown(Pointer pointer) => Stop();

    public void DragBegin(Pointer pointer)
    {
        Stop();
        isDragged = view.IsUsable;
    }

    public void Drag(Pointer pointer)
    {
        if (!isDragged)
        {
            return;
        }

        var moved = pointer.Delta * new Vector2(1, -1) / Host.Current.Canvas.Scale;
        var distance = view.IsHorizontal ? moved.X : moved.Y;

        // Beyond its ends it follows the finger only half.
        view.Distance += Beyond() == 0 ? distance : distance / 2;
        var seconds = Host.Current.Clock.UnscaledDelta;

        if (seconds > 0)
        {
            Speed = float.Lerp(Speed, distance / seconds, MathF.Min(1, seconds * 12));
        }
    }

    public void DragEnd(Pointer pointer) => isDragged = false;

    public void Scroll(Pointer pointer, float amount)
    {
        if (view.IsUsable)
        {
            Speed = 0;
            wheelDistance += (view.IsHorizontal ? amount : -amount) * UnitsPerWheelStep;
        }
    }

    public void Update()
    {
        if (isDragged || (Speed == 0 && wheelDistance == 0 && Beyond() == 0))
        {
            return;
        }

        var seconds = Host.Current.Clock.UnscaledDelta;
        FollowWheel(seconds);
        var beyond = Beyond();

        if (beyond != 0)
        {
            Speed = 0;
            view.Distance = MathF.Abs(beyond) < 0.5f
                ? view.Distance - beyond
                : view.Distance - beyond * MathF.Min(1, seconds * SpringPace);
            return;
        }

        view.Distance += Speed * seconds;
        Speed *= MathF.Pow(Glide, seconds);

        if (MathF.Abs(Speed) < SlowestSpeed)
        {
            Speed = 0;
        }
    }

    protected override void SwitchedOff()
    {
        isDragged = false;
        Stop();
    }

    private void Stop()
    {
        Speed = 0;
        wheelDistance = 0;
    }

    private void FollowWheel(float seconds)
    {
        if (wheelDistance == 0)
        {
            return;
        }

        var step = MathF.Abs(wheelDistance) < 0.5f ? wheelDistance : wheelDistance * MathF.Min(1, seconds * WheelPace);
        wheelDistance -= step;
        view.Distance = Math.Clamp(view.Distance + step, view.LeastDistance, view.LargestDistance);
    }

    /// <summary>How far the content lies beyond one of its ends.</summary>
    private float Beyond() => view.Distance - Math.Clamp(view.Distance, view.LeastDistance, view.LargestDistance);
}
