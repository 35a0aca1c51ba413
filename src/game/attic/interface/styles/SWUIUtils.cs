namespace Shaftwell.Attic;

/// <summary>Moves single edges of an element. All but the pivot's place follows its parent's edges, as they were anchored.</summary>
public static class SWUIUtils
{
    /// <summary>Grows around its pivot.</summary>
    public static void SetSize(this Element element, Vector2 size) => element.Size += size - element.ActualSize;

    public static void SetWidth(this Element element, float width) =>
        element.SetSize(element.ActualSize with { X = width });

    public static void SetHeight(this Element element, float height) =>
        element.SetSize(element.ActualSize with { Y = height });

    public static void SetLeft(this Element element, float left) =>
        element.SetCorners(Low(element) with { X = left }, High(element));

    public static void SetRight(this Element element, float right) =>
        element.SetCorners(Low(element), High(element) with { X = -right });

    public static void SetTop(this Element element, float top) =>
        element.SetCorners(Low(element), High(element) with { Y = -top });

    public static void SetBottom(this Element element, float bottom) =>
        element.SetCorners(Low(element) with { Y = bottom }, High(element));

    /// <summary>Fills its parent.</summary>
    public static void SetAtCenterAndStretch(this Element element)
    {
        element.Scale = Vector3.One;
        element.Anchor = Anchor.Fill;
        element.Pivot = new Vector2(0.5f);
        element.Inset = 0;
    }

    private static Vector2 Low(Element element) => element.Offset - (element.Pivot * element.Size);

    private static Vector2 High(Element element) => Low(element) + element.Size;

    private static void SetCorners(this Element element, Vector2 low, Vector2 high)
    {
        element.Size = high - low;
        element.Offset = low + (element.Pivot * element.Size);
    }
}
