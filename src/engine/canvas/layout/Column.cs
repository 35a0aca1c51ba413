namespace Engine.Canvas;

/// <summary>Puts its children below each other, the first one on top.</summary>
public class Column : Stack
{
    public Column()
        : base(isVertical: true) => Across = Placing.Stretch;
}
