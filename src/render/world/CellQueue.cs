namespace Render.World;

/// <summary>Draws many cells a few triangles at a time, so that no frame has to wait for all of them.</summary>
internal sealed class CellQueue
{
    private readonly List<Shape> shapes = [];
    private int shape;
    private int triangle;

    public bool IsDone => shape >= shapes.Count;

    public void Begin(IEnumerable<Cell> cells, Func<Cell, bool> isWanted)
    {
        shapes.Clear();
        shapes.AddRange(cells.Where(isWanted).Select(cell => cell.Shape).OfType<Shape>());
        shape = 0;
        triangle = 0;
    }

    /// <summary>Draws what the budget allows and takes it from there.</summary>
    public void Draw(ref int budget)
    {
        while (!IsDone && budget > 0)
        {
            var left = shapes[shape].TriangleCount - triangle;
            var count = Math.Min(left, budget);
            shapes[shape].Draw(triangle, count);
            budget -= count;
            triangle += count;

            if (count == left)
            {
                shape++;
                triangle = 0;
            }
        }
    }
}
