using System.Numerics;
using Engine.Events;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>Shows a part of a longer content, which the player moves by dragging or with the wheel.</summary>
public class ScrollView : Element
{
    private readonly Scroller scroller;

    public ScrollView()
        : this(new Column())
    {
    }

    public ScrollView(Element content)
    {
        Content = content;
        ClipsChildren = true;
        TakesTaps = true;
        scroller = new Scroller(this);
        Add(scroller);
        Add(content);
        HoldContent();
    }

    /// <summary>What is scrolled. It is as long as it needs.</summary>
    public override Element Content { get; }

    public bool IsHorizontal
    {
        get;
        set
        {
            field = value;
            HoldContent();
        }
    }

    /// <summary>Whether the player can move it; what it is moved by from elsewhere goes on.</summary>
    public bool IsUsable { get; set; } = true;

    /// <summary>Units per second, upwards or to the right; exactly 0 at rest.</summary>
    public Vector2 Velocity
    {
        get => IsHorizontal ? new Vector2(scroller.Speed, 0) : new Vector2(0, scroller.Speed);
        set
        {
            scroller.Stop();
            scroller.Speed = Along(value);
        }
    }

    /// <summary>Where it stands: 1 shows the top, 0 the bottom; a horizontal one begins at 0.</summary>
    public float Scrolled
    {
        get => Range > 0 ? (LargestDistance - Distance) / Range : IsHorizontal ? 0 : 1;
        set => Distance = LargestDistance - (value * Range);
    }

    /// <summary>Raised whenever the content has moved.</summary>
    public Event Moved { get; } = new();

    /// <summary>How far the content can move.</summary>
    protected internal virtual float Range => MathF.Max(0, LengthOf(Content) - LengthOf(this));

    /// <summary>How far the content has been moved up or to the right; to the left is negative.</summary>
    protected internal float Distance
    {
        get => Along(Content.Offset);
        set
        {
            if (Distance != value)
            {
                Content.Offset = IsHorizontal ? Content.Offset with { X = value } : Content.Offset with { Y = value };
                Moved.Raise();
            }
        }
    }

    internal float LeastDistance => IsHorizontal ? -Range : 0;

    internal float LargestDistance => IsHorizontal ? 0 : Range;

    /// <summary>Moves the content softly, as the wheel does, until a finger holds it.</summary>
    /// <param name="distance">Upwards or to the right.</param>
    public void Glide(float distance) => scroller.Glide(distance);

    /// <summary>Moves so far that an element of the content is seen as a whole.</summary>
    public void Show(Element element) =>
        Distance = Math.Clamp(Distance + FindWayTo(element), LeastDistance, LargestDistance);

    /// <summary>Finds where it comes to rest. That is anywhere, unless something in it shall not be cut.</summary>
    /// <param name="distance">How far the content would have been moved.</param>
    protected internal virtual float FindRest(float distance) => distance;

    /// <summary>How far the content has to move for an element of it to be seen as a whole.</summary>
    /// <param name="element">The element.</param>
    /// <param name="margin">How much is seen around it.</param>
    protected virtual float FindWayTo(Element element, float margin = 0)
    {
        LayOut();
        var corner = element.LowerLeft - LowerLeft;

        // Whatever is around the list may still have to grow: it is left out.
        for (SceneObject part = element; part != this; part = part.Parent!)
        {
            corner += new Vector2(part.Position.X, part.Position.Y);
        }

        var begin = Along(corner) - margin;
        var end = begin + LengthOf(element) + (2 * margin);
        return begin < 0 ? -begin : MathF.Min(0, LengthOf(this) - end);
    }

    /// <summary>The content's length matters to it, although it places nothing itself.</summary>
    protected override bool ArrangesChildren => true;

    /// <summary>The part of a way, or of a size, that lies in the direction in which it scrolls.</summary>
    internal float Along(Vector2 way) => IsHorizontal ? way.X : way.Y;

    private float LengthOf(Element element) => Along(element.ActualSize);

    private void HoldContent() => Content.Anchor = IsHorizontal ? Anchor.AlongLeft : Anchor.AcrossTop;
}
