/*
 * Starts saving the player through the inherited AsyncSerialize if the Player flag is set.
 */
using Contexts.Injection;
using Wicker.Models;
using Wicker.Payloads;

namespace Wicker.Grades;

/// <inheritdoc cref="SyncSavePlayerCommand"/>
public sealed class SavePlayerDataAsyncCommand : SaveAsyncCommand
{
    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    public override void Execute()
    {
        if (SaveType.HasFlag(SaveType.Player))
        {
            // PlayerSave.Of runs before AsyncSerialize is entered; its result is not awaited.
            _ = AsyncSerialize(LoadPlayerDataCommand.FileName, LoadPlayerDataCommand.PlayerSave.Of(PlayerModel));
        }
    }
}
