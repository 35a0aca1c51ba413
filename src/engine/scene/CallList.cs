namespace Engine.Scene;

/// <summary>
/// The components of one capability by their order, and among equals as they woke. Whoever goes through it may let components
/// come and go meanwhile: the new ones wait for the next time.
/// </summary>
public sealed class CallList<T> : CallList
    where T : class
{
    private readonly List<(T Handler, Component Component)> entries = [];
    private readonly List<(T Handler, Component Component)> arrivals = [];
    private int depth;
    private bool hasGaps;

    /// <summary>Calls every component that runs just now; a failure is logged and ends only that call.</summary>
    public void Call(Action<T> call, string name) => Call(call, static (handler, call) => call(handler), name);

    /// <inheritdoc cref="Call(Action{T}, string)"/>
    public void Call<TArgument>(TArgument argument, Action<T, TArgument> call, string name)
    {
        depth++;

        for (var i = 0; i < entries.Count; i++)
        {
            var (handler, component) = entries[i];

            if (component.IsRunning)
            {
                component.Guard(handler, argument, call, name);
            }
        }

        depth--;
        Settle();
    }

    /// <summary>The first component of this kind that runs just now. It leaves no garbage behind, for whoever asks in each frame.</summary>
    public T? FirstRunning()
    {
        foreach (var (handler, component) in entries)
        {
            if (component.IsRunning)
            {
                return handler;
            }
        }

        return null;
    }

    /// <summary>Every component of this kind that runs just now.</summary>
    public IEnumerable<T> Running()
    {
        depth++;

        try
        {
            foreach (var (handler, component) in entries)
            {
                if (component.IsRunning)
                {
                    yield return handler;
                }
            }
        }
        finally
        {
            depth--;
            Settle();
        }
    }

    internal override void Offer(Component component)
    {
        if (component is T handler)
        {
            arrivals.Add((handler, component));
            Settle();
        }
    }

    internal override void Forget(Component component)
    {
        if (component is T)
        {
            hasGaps = true;
            Settle();
        }
    }

    private void Settle()
    {
        if (depth > 0)
        {
            return;
        }

        if (hasGaps)
        {
            entries.RemoveAll(static entry => entry.Component.IsDestroyed);
            hasGaps = false;
        }

        foreach (var arrival in arrivals)
        {
            entries.Insert(PlaceFor(arrival.Handler), arrival);
        }

        arrivals.Clear();
    }

    private int PlaceFor(T handler)
    {
        var place = entries.Count;

        while (place > 0 && OrderOf(entries[place - 1].Handler) > OrderOf(handler))
        {
            place--;
        }

        return place;
    }

    private static UpdateOrder OrderOf(T handler) => (handler as IOrdered)?.Order ?? UpdateOrder.Normal;
}

/// <summary>What the scene needs of a list whose kind it does not know.</summary>
public abstract class CallList
{
    internal abstract void Offer(Component component);

    internal abstract void Forget(Component component);
}
