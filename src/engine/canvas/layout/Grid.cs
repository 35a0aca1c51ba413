using System.Numerics;

namespace Engine.Canvas;

/// <summary>Puts its children into rows of equal cells.</summary>
public class Grid : Element
{
    private int columns = 3;
    private Vector2 cell;
    private Vector2 spacing;
    private Edges padding;
    private bool centresLastRow;

    public int Columns
    {
        get => columns;
        set => Change(ref columns, value);
    }

    /// <summary>
    /// The size of a cell. Without a width the cells share that of the grid, without a height they are square.
    /// </summary>
    public Vector2 Cell
    {
        get => cell;
        set => Change(ref cell, value);
    }

    public Vector2 Spacing
    {
        get => spacing;
        set => Change(ref spacing, value);
    }

    public Edges Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }

    public bool CentresLastRow
    {
        get => centresLastRow;
        set => Change(ref centresLastRow, value);
    }

    protected override bool ArrangesChildren => true;

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var size = CellIn(room.X);
        var rows = (CountCells() + columns - 1) / columns;
        var step = size + spacing;
        return new Vector2(columns * step.X - spacing.X, MathF.Max(0, rows * step.Y - spacing.Y)) + padding.Size;
    }

    protected override void PlaceChildren()
    {
        var size = CellIn(ActualSize.X);
        var step = size + spacing;
        var count = CountCells();
        var start = LowerLeft + new Vector2(padding.Left, ActualSize.Y - padding.Top);
        var index = 0;

        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Element { Active: true } child)
            {
                continue;
            }

            if (!child.IsInLayout)
            {
                child.PlaceByAnchor();
                continue;
            }

            var row = index / columns;
            var missing = centresLastRow ? Math.Max(0, (row + 1) * columns - count) : 0;
            var corner = new Vector2((index % columns + missing / 2f) * step.X, -row * step.Y - size.Y);
            child.Arrange(size, start + corner + size * child.Pivot);
            index++;
        }
    }

    private Vector2 CellIn(float width)
    {
        var shared = (width - padding.Width + spacing.X) / columns - spacing.X;
        var cellWidth = cell.X > 0 ? cell.X : float.IsFinite(shared) ? shared : 0;
        return new Vector2(cellWidth, cell.Y > 0 ? cell.Y : cellWidth);
    }

    private int CountCells()
    {
        var count = 0;

        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, IsInLayout: true })
            {
                count++;
            }
        }

        return count;
    }
}
