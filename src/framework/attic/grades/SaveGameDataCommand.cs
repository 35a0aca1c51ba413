using Contexts.Commands;
using Engine;
using Engine.Storage;

namespace Wicker.Grades;

/// <summary>Saves what stands in the places.</summary>
public sealed class SaveGameDataCommand(SaveType saveType, GameModel gameModel) : Command
{
    public override void Execute()
    {
        if (saveType.HasFlag(SaveType.Game))
        {
            Host.Current.Files.Write(LoadGameDataCommand.FileName, Json.Write(gameModel.Save()));
        }
    }
}
