using System.Runtime.ExceptionServices;

namespace Engine.Events;

/// <summary>
/// Listeners in the order they were added. A call goes over the listeners of its beginning, so adding and removing
/// meanwhile is safe; a listener that fails does not keep the next one from being called.
/// </summary>
public abstract class ListenerList<TListener>
    where TListener : Delegate
{
    // Never changed in place: whoever is calling its listeners keeps the list it began with.
    private Entry[] entries = [];

    public int Count => entries.Length;

    /// <summary>Adds a listener; one that is there already stays where it is.</summary>
    public void Add(TListener listener) => Insert(new Entry(listener, false));

    /// <summary>Adds a listener that is removed just before its first call.</summary>
    public void AddOnce(TListener listener) => Insert(new Entry(listener, true));

    public void Remove(TListener listener) =>
        entries = Array.FindAll(entries, entry => !entry.Listener.Equals(listener));

    public void Clear() => entries = [];

    public bool Has(TListener listener) => Array.Exists(entries, entry => entry.Listener.Equals(listener));

    /// <summary>Calls every listener; the first failure then reaches the caller.</summary>
    protected void Call<TArguments>(TArguments arguments, Action<TListener, TArguments> invoke)
    {
        ExceptionDispatchInfo? failure = null;

        foreach (var entry in entries)
        {
            if (entry.Once)
            {
                if (!Has(entry.Listener))
                {
                    continue;
                }

                Remove(entry.Listener);
            }

            try
            {
                invoke(entry.Listener, arguments);
            }
            catch (Exception exception)
            {
                failure ??= ExceptionDispatchInfo.Capture(exception);
            }
        }

        failure?.Throw();
    }

    private void Insert(Entry entry)
    {
        if (!Has(entry.Listener))
        {
            entries = [.. entries, entry];
        }
    }

    private readonly record struct Entry(TListener Listener, bool Once);
}
