using Contexts.Commands;
using Engine.Storage;
using Shaftwell.Production;

namespace Shaftwell.Attic;

/// <summary>Writes down the levels of all upgrades where a person can read them. The game itself keeps them elsewhere.</summary>
public sealed class SaveGameModelsCommand(EnvironmentModel environmentModel) : Command
{
    public override void Execute() => Host.Current.Files.Write("game.txt", Json.Write(environmentModel.GetData()));
}
