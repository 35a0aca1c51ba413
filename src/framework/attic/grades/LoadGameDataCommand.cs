using Contexts.Commands;
using Engine;
using Engine.Storage;

namespace Wicker.Grades;

/// <summary>Brings back what stood in the places.</summary>
public sealed class LoadGameDataCommand(GameModel gameModel) : Command
{
    /// <summary>The file of the places. A game that keeps something else in it must not use these commands.</summary>
    internal const string FileName = "game.data";

    public override void Execute() =>
        Host.Current.Files.Read(FileName, text => gameModel.Load(Json.Read<GameSave>(text)!));
}
