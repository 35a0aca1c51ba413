using Engine;
using Engine.Picture;
using Engine.Scene;

namespace Render.World;

/// <summary>
/// Everything that stands, merged square by square. What changes is taken out and drawn by itself until it has been
/// still for a moment.
/// </summary>
internal sealed class StandingWorld : IDisposable
{
    private const double Rest = 0.3;

    private readonly Host host;
    private readonly CallList<Model> models;
    private readonly Dictionary<Model, StandingModel> known = [];
    private readonly Dictionary<(int X, int Z), Cell> cells = [];
    private readonly List<StandingModel> restless = [];
    private int seenChanges = -1;
    private int look;

    public StandingWorld(Host host)
    {
        this.host = host;
        models = host.Scene.ListOf<Model>();
    }

    public IReadOnlyCollection<Cell> Cells => cells.Values;

    /// <summary>What is not merged just now.</summary>
    public IReadOnlyList<StandingModel> Restless => restless;

    /// <summary>The box around everything that is merged.</summary>
    public Box Box => cells.Values.Aggregate(Box.Nothing, (box, cell) => box.With(cell.Box));

    /// <summary>Looks for changes and returns the part of the world that looks different now.</summary>
    public Box Refresh()
    {
        if (seenChanges != host.Scene.StandingChanges)
        {
            seenChanges = host.Scene.StandingChanges;
            look++;
            models.Call(this, static (model, world) => world.Look(model), "be drawn");
            ForgetMissing();
        }

        if (restless.Count > 0)
        {
            Settle();
        }

        var changed = Box.Nothing;

        foreach (var cell in cells.Values)
        {
            changed = changed.With(cell.Refresh());
        }

        return changed;
    }

    public void Dispose()
    {
        foreach (var cell in cells.Values)
        {
            cell.Dispose();
        }
    }

    private void Look(Model model)
    {
        if (!model.IsStanding || model.Mesh == null)
        {
            return;
        }

        var isNew = !known.TryGetValue(model, out var standing);

        if (isNew)
        {
            standing = new StandingModel(model);
            known[model] = standing;
        }

        standing!.LastLook = look;

        if (!standing.LookAgain(host.Clock.RealTime))
        {
            return;
        }

        if (isNew)
        {
            Merge(standing);
        }
        else if (standing.Cell != null)
        {
            standing.Cell.Remove(standing);
            restless.Add(standing);
        }
    }

    private void ForgetMissing()
    {
        foreach (var (model, standing) in known)
        {
            if (standing.LastLook != look)
            {
                standing.Cell?.Remove(standing);
                restless.Remove(standing);
                known.Remove(model);
            }
        }
    }

    private void Settle()
    {
        for (var i = restless.Count - 1; i >= 0; i--)
        {
            var standing = restless[i];

            if (host.Clock.RealTime - standing.ChangeTime > Rest)
            {
                restless.RemoveAt(i);
                Merge(standing);
            }
        }
    }

    private void Merge(StandingModel standing)
    {
        var key = Cell.KeyOf(standing.Box.Middle);

        if (!cells.TryGetValue(key, out var cell))
        {
            cell = new Cell();
            cells[key] = cell;
        }

        cell.Add(standing);
    }
}
