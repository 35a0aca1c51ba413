using Engine.Log;

namespace Engine.Events;

/// <summary>
/// Listeners in the order they were added. A call goes over the listeners of its beginning, so adding and removing
/// meanwhile is safe. One that fails is named in the log; the others and the caller go on, for what has happened has
/// happened.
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

    protected void Call<TArguments>(TArguments arguments, Action<TListener, TArguments> invoke)
    {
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
                Journal.Error($"{NameOf(entry.Listener)} failed to answer", exception);
            }
        }
    }

    /// <summary>Names the class and the method in which the listener is written.</summary>
    private static string NameOf(TListener listener)
    {
        var type = listener.Target?.GetType() ?? listener.Method.DeclaringType;

        // The compiler keeps functions without a name in classes and methods of its own, such as "<Start>b__0".
        while (type is { DeclaringType: { } outer } && type.Name.StartsWith('<'))
        {
            type = outer;
        }

        return $"{type?.Name}.{listener.Method.Name.Split(['<', '>'], StringSplitOptions.RemoveEmptyEntries)[0]}";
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
