namespace Contexts.Signals;

/// <summary>What the command table needs of a signal, whatever it carries.</summary>
public interface ISignal
{
    /// <summary>Sets what runs after the listeners of each dispatch, with the values that it carried.</summary>
    internal void RunCommands(Action<(Type Type, object? Value)[]> run);
}
