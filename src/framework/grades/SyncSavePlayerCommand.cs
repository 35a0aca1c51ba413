/*
 * Writes a PlayerSave made from the injected model as JSON if the Player flag is set. It shares
 * file name and format type with SavePlayerDataAsyncCommand, so a change to either concerns both.
 */
using Contexts.Commands;
using Contexts.Injection;
using Engine;
using Engine.Storage;
using Wicker.Models;
using Wicker.Payloads;

namespace Wicker.Grades;

/// <summary>Saves the player's level, experience and coins.</summary>
public sealed class SyncSavePlayerCommand : Command
{
    [Inject]
    public SaveType SaveType { get; set; }

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    public override void Execute()
    {
        if (SaveType.HasFlag(SaveType.Player))
        {
            Host.Current.Files.Write(
                LoadPlayerDataCommand.FileName, Json.Write(LoadPlayerDataCommand.PlayerSave.Of(PlayerModel)));
        }
    }
}
