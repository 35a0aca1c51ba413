using Contexts.Commands;
using Engine;
using Engine.Storage;
using Wicker.Models;

namespace Wicker.Grades;

/// <summary>Brings back the player's level, experience and coins.</summary>
public sealed class LoadPlayerDataCommand(IPlayerModel playerModel, LevelProvider levelProvider) : Command
{
    internal const string FileName = "player.data";

    public override void Execute() => Host.Current.Files.Read(FileName, text =>
    {
        var saved = Json.Read<PlayerSave>(text)!;
        playerModel.Restore(new PlayerModel
        {
            LevelProvider = levelProvider, Level = saved.Level, Experience = saved.Experience, Coins = saved.Coins,
        });
    });

    internal sealed record PlayerSave(int Level, int Experience, double Coins)
    {
        public static PlayerSave Of(IPlayerModel player) => new(player.Level, player.Experience, player.Coins);
    }
}
