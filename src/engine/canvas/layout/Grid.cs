using System.Numerics;

namespace Engine.Canvas;

/// <summary>Puts its children into rows of equal cells.</summary>
public class Grid : Arrangement
{
    public int Columns
    {
        get;
        set => Change(ref field, value);
    } = 3;

    /// <summary>
    /// The size of a cell. Without a width the cells share that of the grid, without a height they are square.
    /// </summary>
    public Vector2 Cell
    {
        get;
        set => Change(ref field, value);
    }

    public Vector2 Spacing
    {
        get;
        set => Change(ref field, value);
    }

    public bool CentresLastRow
    {
        get;
        set => Change(ref field, value);
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var size = CellIn(room.X);
        var rows = (InOrder.Count() + Columns - 1) / Columns;
        var step = size + Spacing;
        return new Vector2(Columns * step.X - Spacing.X, MathF.Max(0, rows * step.Y - Spacing.Y)) + Padding.Size;
    }

    protected override void PlaceChildren()
    {
        base.PlaceChildren();
        var size = CellIn(ActualSize.X);
        var step = size + Spacing;
        var count = InOrder.Count();
        var start = LowerLeft + new Vector2(Padding.Left, ActualSize.Y - Padding.Top);
        var index = 0;

        foreach (var child in InOrder)
        {
            var row = index / Columns;
            var missing = CentresLastRow ? Math.Max(0, (row + 1) * Columns - count) : 0;
            var corner = new Vector2((index % Columns + missing / 2f) * step.X, -row * step.Y - size.Y);
            child.Arrange(size, start + corner + size * child.Pivot);
            index++;
        }
    }

    private Vector2 CellIn(float width)
    {
        var shared = (width - Padding.Width + Spacing.X) / Columns - Spacing.X;
        var cellWidth = Cell.X > 0 ? Cell.X : float.IsFinite(shared) ? shared : 0;
        return new Vector2(cellWidth, Cell.Y > 0 ? Cell.Y : cellWidth);
    }
}
