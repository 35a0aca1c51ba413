using System.Numerics;
using Engine.Canvas;

namespace Gallery;

/// <summary>A part of the canvas.</summary>
public readonly record struct SeenArea(Vector2 Low, Vector2 High)
{
    public Vector2 Size => High - Low;

    public bool IsEmpty => High.X <= Low.X || High.Y <= Low.Y;

    /// <summary>Where an element is seen: its box, as far as no list hides it.</summary>
    public static SeenArea Of(Element element)
    {
        var seen = Box(element);

        for (var above = element.Parent; above is Element parent; above = parent.Parent)
        {
            seen = parent.ClipsChildren ? seen.Common(Box(parent)) : seen;
        }

        return seen;
    }

    /// <summary>Whether no more than a margin of it lies outside another one.</summary>
    public bool LiesIn(SeenArea other, float margin)
    {
        var outside = Vector2.Max(other.Low - Low, High - other.High);
        return Math.Max(outside.X, outside.Y) <= margin;
    }

    public SeenArea Common(SeenArea other) => new(Vector2.Max(Low, other.Low), Vector2.Min(High, other.High));

    private static SeenArea Box(Element element)
    {
        var place = element.WorldMatrix;
        var scale = new Vector2(new Vector2(place.M11, place.M12).Length(), new Vector2(place.M21, place.M22).Length());

        // What is larger for a moment is about to shrink to its size.
        var size = element.ActualSize * Vector2.Min(scale, Vector2.One);
        var low = new Vector2(place.M41, place.M42) - (element.Pivot * size);
        return new SeenArea(low, low + size);
    }
}
