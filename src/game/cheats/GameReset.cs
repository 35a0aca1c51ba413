using Shaftwell.Attic;
using Shaftwell.Core;
using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Lets the next start find a new player.</summary>
public static class GameReset
{
    /// <summary>What stands for the game's own numbers.</summary>
    public const string DevConfig = "dev_config";

    private const string SourceKey = "source_balance";

    /// <summary>All that features keep beside the saves. Other folders may be anybody's.</summary>
    private static readonly string[] Folders = ["Savings*", "Unreadable*", UserReport.FolderName, CPSaveSystem.FolderName];

    /// <summary>A developer's note of the balance that he wants. It outlives the player, but the game reads the same numbers.</summary>
    public static string SourceBalance
    {
        get => Host.Current.Preferences.GetString(SourceKey, DevConfig);
        set => Host.Current.Preferences.SetString(SourceKey, value);
    }

    /// <summary>Deletes all that the game has kept, and ends it.</summary>
    public static void Run()
    {
        var host = Host.Current;
        var source = SourceBalance;
        SaveLoadManager.EnableSaveLoad = false;
        SaveLoadManager.DeleteSavings();
        host.Preferences.ClearAll();
        SourceBalance = source;
        host.Preferences.Flush();

        // On its way out the game would keep the old player once more.
        host.Files.Close();
        host.Leave();

        foreach (var folder in Folders.SelectMany(name => Directory.GetDirectories(host.DataFolder, name)))
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
