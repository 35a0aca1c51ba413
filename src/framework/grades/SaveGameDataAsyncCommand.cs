/*
 * Starts saving the game model through the inherited AsyncSerialize if the Game flag is set.
 */
using Contexts.Injection;
using Wicker.Payloads;

namespace Wicker.Grades;

/// <inheritdoc cref="SaveGameDataCommand"/>
public sealed class SaveGameDataAsyncCommand : SaveAsyncCommand
{
    [Inject]
    public GameModel GameModel { get; set; } = null!;

    public override void Execute()
    {
        if (SaveType.HasFlag(SaveType.Game))
        {
            // The result is discarded, so Execute does not await the outcome.
            _ = AsyncSerialize(LoadGameDataCommand.FileName, GameModel.Save());
        }
    }
}
