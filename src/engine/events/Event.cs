/*
 * Turns a raised event into calls of its listeners, through the inherited Call.
 */
namespace Engine.Events;

/// <summary>Something that others can listen to.</summary>
public class Event : ListenerList<Action>
{
    /// <summary>
    /// Call needs an argument; this 0 is dropped by the lambda.
    /// </summary>
    public void Raise() => Call(0, static (listener, _) => listener());
}

/// <inheritdoc cref="Event"/>
public class Event<T> : ListenerList<Action<T>>
{
    public void Raise(T value) => Call(value, static (listener, value) => listener(value));
}

/// <inheritdoc cref="Event"/>
public class Event<T1, T2> : ListenerList<Action<T1, T2>>
{
    /// <summary>
    /// Call carries one argument, so a tuple holds both and the lambda captures nothing.
    /// </summary>
    public void Raise(T1 first, T2 second) =>
        Call((first, second), static (listener, values) => listener(values.first, values.second));
}
