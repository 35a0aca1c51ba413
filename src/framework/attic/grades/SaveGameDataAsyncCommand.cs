namespace Wicker.Grades;

/// <inheritdoc cref="SaveGameDataCommand"/>
public sealed class SaveGameDataAsyncCommand(SaveType saveType, GameModel gameModel) : SaveAsyncCommand
{
    public override void Execute()
    {
        if (saveType.HasFlag(SaveType.Game))
        {
            _ = AsyncSerialize(LoadGameDataCommand.FileName, gameModel.Save());
        }
    }
}
