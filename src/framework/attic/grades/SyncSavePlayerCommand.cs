/*
 * Turns the player model into a PlayerSave and writes it as JSON under the file name that
 * LoadPlayerDataCommand holds, but only when the save type carries the Player flag.
 */
using Contexts.Commands;
using Engine;
using Engine.Storage;
using Wicker.Models;

namespace Wicker.Grades;

/// <summary>Saves the player's level, experience and coins.</summary>
public sealed class SyncSavePlayerCommand(SaveType saveType, IPlayerModel playerModel) : Command
{
    public override void Execute()
    {
        if (saveType.HasFlag(SaveType.Player))
        {
            Host.Current.Files.Write(
                LoadPlayerDataCommand.FileName, Json.Write(LoadPlayerDataCommand.PlayerSave.Of(playerModel)));
        }
    }
}
