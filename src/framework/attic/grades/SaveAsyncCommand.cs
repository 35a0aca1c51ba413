using Contexts.Commands;
using Engine;
using Engine.Log;
using Engine.Storage;

namespace Wicker.Grades;

/// <summary>Saves something large: its text is made beside the game, and the sequence waits for it.</summary>
public abstract class SaveAsyncCommand : Command
{
    /// <param name="name">The file.</param>
    /// <param name="record">Must be no part of the running game, which may change meanwhile.</param>
    protected async Task AsyncSerialize<T>(string name, T record)
    {
        Retain();

        try
        {
            Host.Current.Files.Write(name, await Host.Current.Background.Run(() => Json.Write(record)));
            Release();
        }
        catch (Exception exception)
        {
            Journal.Error($"{name} was not saved", exception);
            Fail();
        }
    }
}
