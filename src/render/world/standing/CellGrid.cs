using System.Numerics;

namespace Render.World;

/// <summary>The ground in squares, each with all that stands on it merged into one shape.</summary>
internal sealed class CellGrid : IDisposable
{
    private readonly Dictionary<((int X, int Z), bool Casts), Cell> cells = [];
    private readonly Merger merger = new();

    public List<Cell> All { get; } = [];

    /// <summary>Puts a model on its square. It is merged with its neighbours by the next refresh.</summary>
    public void Add(StandingModel model)
    {
        // Small stones come and go all the time: by themselves they are merged quickly and disturb no shadows.
        var casts = model.Model.CastsShadow;
        var key = (Cell.KeyOf(model.Box.Middle), casts);

        if (!cells.TryGetValue(key, out var cell))
        {
            cell = new Cell(merger, casts);
            cells[key] = cell;
            All.Add(cell);
        }

        cell.Add(model);
    }

    /// <summary>Merges what has changed, as far as the budget goes.</summary>
    /// <param name="budget">What may be merged.</param>
    /// <param name="reshaped">Takes the parts of the world that have another shape now.</param>
    /// <param name="repainted">Takes those in which only small things are others, which throw no shadow.</param>
    /// <returns>Whether none is left that has changed.</returns>
    public bool Refresh(Budget budget, Areas reshaped, Areas repainted)
    {
        foreach (var cell in All)
        {
            if (!cell.IsOld)
            {
                continue;
            }

            if (budget.IsSpent)
            {
                return false;
            }

            (cell.Casts ? reshaped : repainted).Add(cell.Refresh());
            budget.Spend(cell.Shape?.TriangleCount ?? 0);
        }

        return true;
    }

    /// <summary>Finds the box around everything but the sea, which has no end.</summary>
    public Box FindLand()
    {
        var land = Box.Nothing;

        foreach (var cell in All)
        {
            land = land.With(cell.Land);
        }

        return land.IsEmpty ? new Box(-Vector3.One, Vector3.One) : land.Wider(5);
    }

    public void Dispose() => All.ForEach(static cell => cell.Dispose());
}
