using Contexts.Commands;
using Engine;
using Engine.Storage;
using Engine.Time;
using Wicker.Models;

namespace Wicker.Grades;

/// <summary>Saves the player a step a frame, so that none gets long. Several of them work one after the other.</summary>
public sealed class CoroutineSavePlayerCommand(SaveType saveType, IPlayerModel playerModel) : Command
{
    private static readonly PerHost<bool> InProcess = new(static () => false);

    public override void Execute()
    {
        if (saveType.HasFlag(SaveType.Player))
        {
            Retain();
            Host.Current.Routines.Start(Save());
        }
    }

    private IEnumerator<Wait> Save()
    {
        yield return Wait.NextFrame;
        yield return Wait.Until(static () => !InProcess.Value);
        InProcess.Value = true;

        try
        {
            var text = Json.Write(LoadPlayerDataCommand.PlayerSave.Of(playerModel));
            yield return Wait.NextFrame;
            Host.Current.Files.Write(LoadPlayerDataCommand.FileName, text);
        }
        finally
        {
            InProcess.Value = false;
        }

        Release();
    }
}
