using System.Numerics;

namespace Engine.Canvas;

/// <summary>Puts its children into a line. Without a size of its own it is as large as they need.</summary>
public class Stack(bool isVertical) : Arrangement
{
    /// <summary>Whether the line runs down, or else to the right.</summary>
    public bool IsVertical
    {
        get;
        set => Change(ref field, value);
    } = isVertical;

    /// <summary>Whether the first child stands at the end of the line, and later ones before it.</summary>
    public bool IsReversed
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Between two neighbours.</summary>
    public float Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the line lies when there is more room than it needs.</summary>
    public Placing Along
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where each child lies across the line.</summary>
    public Placing Across
    {
        get;
        set => Change(ref field, value);
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var length = MeasureChildren(room - Padding.Size, isPlacing: false);
        var thickness = 0f;

        foreach (var child in InOrder)
        {
            thickness = MathF.Max(thickness, AcrossOf(child.Wanted));
        }

        return Make(length, thickness) + Padding.Size;
    }

    protected override void PlaceChildren()
    {
        base.PlaceChildren();
        var inner = ActualSize - Padding.Size;
        var left = AlongOf(inner) - MeasureChildren(inner, isPlacing: true);
        var start = LowerLeft + new Vector2(Padding.Left, Padding.Bottom + inner.Y);
        var place = left * ShareBefore(Along);

        foreach (var child in InOrder)
        {
            var aside = (AcrossOf(inner) - AcrossOf(child.Wanted)) * ShareBefore(Across);
            var length = AlongOf(child.Wanted);
            var corner = Make(IsReversed ? AlongOf(inner) - place - length : place, aside);
            var pivotFromTop = child.Wanted * new Vector2(child.Pivot.X, 1 - child.Pivot.Y);
            child.Arrange(child.Wanted, start + (corner + pivotFromTop) * new Vector2(1, -1));
            place += length + Spacing;
        }
    }

    private static float ShareBefore(Placing placing) => placing switch
    {
        Placing.Middle or Placing.Stretch => 0.5f,
        Placing.End => 1,
        _ => 0,
    };

    /// <summary>Finds the size of each child: the fixed ones first, the others in the room that is left.</summary>
    private float MeasureChildren(Vector2 inner, bool isPlacing)
    {
        var used = -Spacing;
        var shares = 0f;

        foreach (var child in InOrder)
        {
            used += Spacing + (child.Share > 0 ? 0 : AlongOf(child.Size));
            shares += child.Share;
        }

        foreach (var child in InOrder)
        {
            if (child.Share == 0)
            {
                var length = AlongOf(child.Size);
                var room = Make(MathF.Max(length, AlongOf(inner) - used), AcrossOf(inner));
                child.Wanted = child.Measure(Decide(child, length, inner, isPlacing), room);
                used += AlongOf(child.Wanted) - length;
            }
        }

        return shares > 0 ? used + MeasureShares(inner, MathF.Max(0, AlongOf(inner) - used), shares, isPlacing) : used;
    }

    private float MeasureShares(Vector2 inner, float left, float shares, bool isPlacing)
    {
        var used = 0f;

        foreach (var child in InOrder)
        {
            if (child.Share > 0)
            {
                // While the line may still be as long as it likes, they are as long as they need.
                var length = isPlacing ? left * child.Share / shares : 0;
                child.Wanted = child.Measure(Decide(child, length, inner, isPlacing), Make(left, AcrossOf(inner)));
                used += AlongOf(child.Wanted);
            }
        }

        return used;
    }

    private Vector2 Decide(Element child, float length, Vector2 inner, bool isPlacing)
    {
        var thickness = AcrossOf(child.Size);
        return Make(length, isPlacing && Across == Placing.Stretch && thickness == 0 ? AcrossOf(inner) : thickness);
    }

    private float AlongOf(Vector2 size) => IsVertical ? size.Y : size.X;

    private float AcrossOf(Vector2 size) => IsVertical ? size.X : size.Y;

    private Vector2 Make(float length, float thickness) =>
        IsVertical ? new Vector2(thickness, length) : new Vector2(length, thickness);
}
