using Engine.Storage;
using Shaftwell.Production;

namespace Player;

/// <summary>Lets a game begin with a player of some rank and wealth.</summary>
public static class SavedPlayer
{
    /// <param name="dataFolder">Where the game will look, before it begins.</param>
    /// <param name="player">As he has left the game.</param>
    public static void Write(string dataFolder, PlayerSave player) =>
        File.WriteAllText(Path.Combine(dataFolder, PlayerSave.FileName), Json.Write(player));
}
