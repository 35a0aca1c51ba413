namespace Contexts.Signals;

/// <summary>
/// A message of one kind. Its class is its name: whoever injects it can send it or listen to it, and commands can be
/// bound to it.
/// </summary>
public abstract class Signal : SignalBase<Action>
{
    public void Dispatch() => Send(0, static (listener, _) => listener(), static _ => []);
}

/// <inheritdoc cref="Signal"/>
public abstract class Signal<T> : SignalBase<Action<T>>
{
    public void Dispatch(T value) =>
        Send(value, static (listener, value) => listener(value), static value => [(typeof(T), value)]);
}

/// <inheritdoc cref="Signal"/>
public abstract class Signal<T1, T2> : SignalBase<Action<T1, T2>>
{
    public void Dispatch(T1 first, T2 second) =>
        Send(
            (first, second),
            static (listener, values) => listener(values.first, values.second),
            static values => [(typeof(T1), values.first), (typeof(T2), values.second)]);
}

/// <inheritdoc cref="Signal"/>
public abstract class Signal<T1, T2, T3> : SignalBase<Action<T1, T2, T3>>
{
    public void Dispatch(T1 first, T2 second, T3 third) =>
        Send(
            (first, second, third),
            static (listener, values) => listener(values.first, values.second, values.third),
            static values =>
                [(typeof(T1), values.first), (typeof(T2), values.second), (typeof(T3), values.third)]);
}
