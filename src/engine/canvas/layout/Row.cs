namespace Engine.Canvas;

/// <summary>Puts its children side by side, the first one left.</summary>
public class Row : Stack
{
    public Row()
        : base(isVertical: false) => Across = Placing.Middle;
}
