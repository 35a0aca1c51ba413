/*
 * Writes the state that GameModel.Save returns as JSON if the Game flag is set. The file name
 * comes from LoadGameDataCommand, so that saving and loading meet in one file.
 */
using Contexts.Commands;
using Contexts.Injection;
using Engine;
using Engine.Storage;
using Wicker.Payloads;

namespace Wicker.Grades;

/// <summary>Saves what stands in the places.</summary>
public sealed class SaveGameDataCommand : Command
{
    [Inject]
    public SaveType SaveType { get; set; }

    [Inject]
    public GameModel GameModel { get; set; } = null!;

    public override void Execute()
    {
        if (SaveType.HasFlag(SaveType.Game))
        {
            Host.Current.Files.Write(LoadGameDataCommand.FileName, Json.Write(GameModel.Save()));
        }
    }
}
