using Contexts.Commands;
using Contexts.Injection;
using Engine;
using Engine.Storage;

namespace Wicker.Grades;

/// <summary>Brings back what stood in the places.</summary>
public sealed class LoadGameDataCommand : Command
{
    /// <summary>The file of the places. A game that keeps something else in it must not use these commands.</summary>
    internal const string FileName = "game.data";

    [Inject]
    public GameModel GameModel { get; set; } = null!;

    public override void Execute() =>
        Host.Current.Files.Read(FileName, text => GameModel.Load(Json.Read<GameSave>(text)!));
}
