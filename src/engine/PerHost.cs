using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A value that would be a static field if only one game ran in the process.
/// Declare it as a static read-only field; each host sees its own value, which goes with it.
/// </summary>
public sealed class PerHost<T>(Func<T> create)
{
    private readonly ConditionalWeakTable<Host, StrongBox<T>> values = [];

    public T Value
    {
        get
        {
            var host = Host.Current;
            return (values.TryGetValue(host, out var known) ? known : values.GetOrAdd(host, new StrongBox<T>(create()))).Value!;
        }

        set => values.AddOrUpdate(Host.Current, new StrongBox<T>(value));
    }
}
