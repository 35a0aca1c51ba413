using Engine.Device;
using Player;
using Shaftwell.Attic;
using Shaftwell.Cheats;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace GameTests.Cheats;

/// <summary>The developer's reset: whatever a player has ever kept, the next start is that of a new one.</summary>
public sealed class GameResetTests : IDisposable
{
    private const string Preferences = "preferences.json";

    private static readonly CPSaveData ShownAds = new()
    {
        AdsDisplayNumbers = [], AdsFirstDisplayCycle = [], AssetLastModified = [], SelectedAdsForFormat = [],
        LastJSON = "{}", LastJSONSavedDate = "", JSONAppId = 12, JSONEnvironment = "PROD", UDID = "old player",
    };

    private readonly string folder = Directory.CreateTempSubdirectory("reset").FullName;
    private readonly string newFolder = Directory.CreateTempSubdirectory("new").FullName;

    public void Dispose()
    {
        Directory.Delete(folder, true);
        Directory.Delete(newFolder, true);
    }

    [Fact]
    public void GameStartsAsForANewPlayerAfterAReset()
    {
        using (var game = KeepEverything())
        {
            Directory.CreateDirectory(Path.Combine(folder, "Photos"));
            GameReset.Run();
            Assert.True(game.Host.IsLeaving);
            CPSaveSystem.SaveCPData(ShownAds);
            game.Host.Quit();
        }

        Assert.Equal(["Photos", Preferences], NamesIn(folder));

        // Only the developer's own choice is left.
        File.WriteAllText(Path.Combine(newFolder, Preferences), """{"source_balance":{"Text":"balance_config"}}""");
        Assert.Equal(StartNew(newFolder), StartNew(folder));
    }

    /// <summary>Plays on with all that can be bought, until each part of the game has kept something.</summary>
    private GameRun KeepEverything()
    {
        var game = new GameRun(folder, hasSite: true, bought: OwnedMines.All, player: new() { Level = 12, Soft = 5e9, Hard = 300 });
        game.Play(60);
        game.Get<SaveService>().ForceSave();
        game.Host.Notices.Send(new Notice("any", "Come back", "", "", "", default, Every: TimeSpan.FromDays(1)));
        game.Host.Files.Write("gacha_tutorial.data", "true");
        GameReset.SourceBalance = "balance_config";
        game.Host.PutAside();
        game.Host.TakeUp();

        new UserReport { Summary = "" }.Save();
        CPSaveSystem.SaveCPData(ShownAds);
        Directory.CreateDirectory(Path.Combine(folder, "UnreadableV1v4"));
        Directory.CreateDirectory(Path.Combine(folder, "SavingsV1v5v7SV30"));
        File.WriteAllText(Path.Combine(folder, "SavingsV1v5v7SV30", "StatsSaveData.txt"), """{"GlobalLevel":26}""");
        Assert.True(NamesIn(folder).Count() > 40);
        return game;
    }

    private static IEnumerable<string?> NamesIn(string folder) =>
        Directory.GetFileSystemEntries(folder).Select(Path.GetFileName).Order(StringComparer.Ordinal);

    /// <summary>Gives all that the game keeps of somebody who looks at it for some seconds.</summary>
    private static Dictionary<string, string> StartNew(string folder)
    {
        using (var game = new GameRun(folder, hasSite: true, hasPresent: true, hasLesson: true))
        {
            game.Play(8);
            game.Host.Quit();
            Assert.Empty(game.Errors);
        }

        return Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .ToDictionary(path => Path.GetRelativePath(folder, path), File.ReadAllText);
    }
}
