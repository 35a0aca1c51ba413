using Wicker.Models;

namespace Wicker.Grades;

/// <inheritdoc cref="SyncSavePlayerCommand"/>
public sealed class SavePlayerDataAsyncCommand(IPlayerModel playerModel) : SaveAsyncCommand
{
    public override void Execute()
    {
        if (SaveType.HasFlag(SaveType.Player))
        {
            _ = AsyncSerialize(LoadPlayerDataCommand.FileName, LoadPlayerDataCommand.PlayerSave.Of(playerModel));
        }
    }
}
