using Engine;
using Shaftwell.Core;

namespace Shaftwell.Cheats;

/// <summary>Lets the next start find a new player.</summary>
public static class GameReset
{
    private const string SourceKey = "source_balance";

    /// <summary>Deletes all that the game has kept, and ends it. Only the developer's choice of a balance stays.</summary>
    public static void Run(SaveService saves)
    {
        var host = Host.Current;
        var source = host.Preferences.GetString(SourceKey, "dev_config");
        SaveLoadManager.EnableSaveLoad = false;
        SaveLoadManager.DeleteSavings();
        saves.ClearAll();
        host.Preferences.SetString(SourceKey, source);
        host.Preferences.Flush();

        // On its way out the game would keep the old player once more.
        host.Files.Close();
        host.Leave();
    }
}
