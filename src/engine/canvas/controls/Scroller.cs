using System.Numerics;
using Engine.Input;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>Moves the content of a scroll view: with the finger, by the wheel, and on its own until it rests.</summary>
internal sealed class Scroller(ScrollView view) : Component, IPointerDown, IDragBegin, IDrag, IDragEnd, IScroll, IUpdate
{
    private const float UnitsPerWheelStep = 180;
    private const float GlidePace = 16;

    /// <summary>What is left of the speed after a second.</summary>
    private const float SpeedLeft = 0.135f;

    /// <summary>How far it rolls at a speed, in seconds: what is left of it adds up to that.</summary>
    private const float RollSeconds = 0.5f;

    private const float SlowestSpeed = 12;

    /// <summary>How soon its speed follows the finger's, and how much of it a single frame may tell: in a long one the finger may have slowed down.</summary>
    private const float SpeedPace = 12;

    private const float MostOfSpeed = 0.4f;

    private const float SpringPace = 14;

    private bool isDragged;

    /// <summary>How far the finger has moved since the last frame.</summary>
    private float pulled;

    private float wayToGo;

    /// <summary>How much further it was asked to go than to where it may rest.</summary>
    private float unmet;

    public float Speed { get; set; }

    private bool IsHeld => Host.Current is var host && host.Input.IsHeld(Key.MouseLeft) && view.IsAtOrAbove(host.Pointers.Pointed);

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

        var distance = view.Along(pointer.Delta * new Vector2(1, -1)) / Host.Current.Canvas.Scale;

        // Beyond its ends it follows the finger only half.
        view.Distance += Beyond() == 0 ? distance : distance / 2;
        pulled += distance;
    }

    public void DragEnd(Pointer pointer)
    {
        isDragged = false;

        // It rolls a little less or more, and so ends where it may rest.
        var end = WithinEnds(view.Distance + (Speed * RollSeconds));
        Speed += (view.FindRest(end) - end) / RollSeconds;
    }

    public void Scroll(Pointer pointer, float amount)
    {
        if (view.IsUsable)
        {
            // A touchpad tells of each turn in many small ones, and none of them alone would reach the next row.
            Glide(unmet + ((view.IsHorizontal ? amount : -amount) * UnitsPerWheelStep));
        }
    }

    /// <summary>Goes on by about so many units, softly, to where it may rest.</summary>
    public void Glide(float distance)
    {
        Speed = 0;
        var wanted = WithinEnds(view.Distance + wayToGo + distance);
        var end = view.FindRest(wanted);
        (wayToGo, unmet) = (end - view.Distance, wanted - end);
    }

    public void Stop() => (Speed, wayToGo, unmet, pulled) = (0, 0, 0, 0);

    public void Update()
    {
        if (isDragged)
        {
            FollowSpeed();
            return;
        }

        if (Speed == 0 && wayToGo == 0 && Beyond() == 0)
        {
            return;
        }

        // A button in it hears of the finger instead, and must not slip away below that.
        if (IsHeld)
        {
            Stop();
            return;
        }

        var seconds = Host.Current.Clock.UnscaledDelta;
        GoOn(seconds);
        var beyond = Beyond();

        if (beyond != 0)
        {
            Speed = 0;
            view.Distance = MathF.Abs(beyond) < 0.5f
                ? view.Distance - beyond
                : view.Distance - beyond * MathF.Min(1, seconds * SpringPace);
            return;
        }

        // However long the frames are, it ends at the same place.
        var left = MathF.Pow(SpeedLeft, seconds);
        view.Distance += Speed * (1 - left) * RollSeconds;
        Speed *= left;

        if (Speed != 0 && MathF.Abs(Speed) < SlowestSpeed)
        {
            Glide(0);
        }
    }

    protected override void SwitchedOff()
    {
        isDragged = false;
        Stop();
    }

    /// <summary>A finger that rests before it is lifted sends the list nowhere, so each frame counts, also one in which it stands still.</summary>
    private void FollowSpeed()
    {
        var seconds = Host.Current.Clock.UnscaledDelta;

        if (seconds > 0)
        {
            Speed = float.Lerp(Speed, pulled / seconds, MathF.Min(MostOfSpeed, seconds * SpeedPace));
            pulled = 0;
        }
    }

    private void GoOn(float seconds)
    {
        if (wayToGo == 0)
        {
            return;
        }

        var step = MathF.Abs(wayToGo) < 0.5f ? wayToGo : wayToGo * MathF.Min(1, seconds * GlidePace);
        wayToGo -= step;
        view.Distance = WithinEnds(view.Distance + step);
    }

    /// <summary>How far the content lies beyond one of its ends.</summary>
    private float Beyond() => view.Distance - WithinEnds(view.Distance);

    private float WithinEnds(float distance) => Math.Clamp(distance, view.LeastDistance, view.LargestDistance);
}
