using Wicker.Models;

namespace Wicker.Grades;

/// <inheritdoc cref="SyncSavePlayerCommand"/>
public sealed class SavePlayerDataAsyncCommand(SaveType saveType, IPlayerModel playerModel) : SaveAsyncCommand
{
    public override void Execute()
    {
        if (saveType.HasFlag(SaveType.Player))
        {
            _ = AsyncSerialize(LoadPlayerDataCommand.FileName, LoadPlayerDataCommand.PlayerSave.Of(playerModel));
        }
    }
}
