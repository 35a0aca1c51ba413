using Engine.Events;

namespace Contexts.Signals;

/// <summary>What all signals share: their listeners come first, then the commands that the context bound.</summary>
public abstract class SignalBase<TListener> : ListenerList<TListener>, ISignal
    where TListener : Delegate
{
    private Action<(Type Type, object? Value)[]>? commands;

    void ISignal.RunCommands(Action<(Type Type, object? Value)[]> run)
    {
        var types = typeof(TListener).GetGenericArguments();

        if (types.Distinct().Count() < types.Length)
        {
            throw new InvalidOperationException(
                $"{GetType().Name} carries two values of one type. Commands get them by type and would mix them up.");
        }

        if (commands != null)
        {
            throw new InvalidOperationException($"{GetType().Name} has its commands already.");
        }

        commands = run;
    }

    private protected void Send<TValues>(
        TValues values,
        Action<TListener, TValues> invoke,
        Func<TValues, (Type Type, object? Value)[]> payload)
    {
        Call(values, invoke);

        // Listeners alone, as for what is sent each frame, need no list of the values.
        commands?.Invoke(payload(values));
    }
}
