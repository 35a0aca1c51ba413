using Contexts.Injection;
using Contexts.Signals;

namespace Contexts.Commands;

/// <summary>Which commands run when a signal is sent.</summary>
public sealed class CommandTable(Injector injector)
{
    /// <summary>Begins the row of a signal.</summary>
    public Row On<TSignal>()
        where TSignal : class, ISignal
    {
        var row = new Row(injector);
        injector.Get<TSignal>().RunCommands(row.Run);
        return row;
    }

    /// <summary>
    /// The commands of one signal, in the order in which they run: each waits for the one before it, and one that fails stops the
    /// rest.
    /// </summary>
    public sealed class Row
    {
        private readonly Injector injector;
        private readonly List<Type> commands = [];
        private bool isAnnounced;
        private Action<Exception?>? otherwise;

        internal Row(Injector injector) => this.injector = injector;

        /// <summary>Writes a log line as each command begins, so that one can see where it got stuck.</summary>
        public Row Announced()
        {
            isAnnounced = true;
            return this;
        }

        /// <summary>
        /// Calls this when a command ends the sequence before its time: with what it threw, or with nothing if it chose to.
        /// </summary>
        public Row Otherwise(Action<Exception?> call)
        {
            otherwise = call;
            return this;
        }

        public Row Do<TCommand>()
            where TCommand : Command
        {
            commands.Add(typeof(TCommand));
            return this;
        }

        internal void Run((Type Type, object? Value)[] payload) =>
            new CommandRun(injector, commands, isAnnounced, otherwise, payload).Continue();
    }
}
