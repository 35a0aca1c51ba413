
namespace Wicker.Grades;

/// <inheritdoc cref="SaveGameDataCommand"/>
public sealed class SaveGameDataAsyncCommand(GameModel gameModel) : SaveAsyncCommand
{
    public override void Execute()
    {
        if (SaveType.HasFlag(SaveType.Game))
        {
            _ = AsyncSerialize(LoadGameDataCommand.FileName, gameModel.Save());
        }
    }
}
