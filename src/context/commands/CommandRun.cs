using Contexts.Injection;
using Engine.Log;

namespace Contexts.Commands;

/// <summary>One run through the commands of a signal.</summary>
internal sealed class CommandRun(
    Injector injector,
    IReadOnlyList<Type> commands,
    bool isAnnounced,
    Action<Exception?>? otherwise,
    (Type Type, object? Value)[] payload)
{
    private int next;
    private bool hasFailed;

    /// <summary>Goes on until a command holds or stops the sequence.</summary>
    public void Continue()
    {
        while (!hasFailed && next < commands.Count)
        {
            var command = commands[next++];

            if (isAnnounced)
            {
                Journal.Info($"{next}/{commands.Count} {command.Name}");
            }

            if (!Execute(command))
            {
                return;
            }
        }
    }

    /// <summary>Ends the sequence before its time, and tells so.</summary>
    public void Fail(Exception? reason = null)
    {
        if (!hasFailed)
        {
            hasFailed = true;
            otherwise?.Invoke(reason);
        }
    }

    /// <returns>Whether the next one need not wait.</returns>
    private bool Execute(Type type)
    {
        try
        {
            var command = (Command)injector.Make(type, payload);
            command.ExecuteIn(this);
            return !command.IsRetained;
        }
        catch (Exception exception)
        {
            Journal.Error($"{type.Name} failed", exception);
            Fail(exception);
            return false;
        }
    }
}
