using Engine.Storage;
using Shaftwell.Core;

namespace Player;

/// <summary>Lets a game begin with a player who knows most lessons.</summary>
public static class KnownLessons
{
    /// <param name="dataFolder">Where the game will look, before it begins.</param>
    /// <param name="missing">What he has still to learn.</param>
    public static void Write(string dataFolder, params IEnumerable<string> missing) => File.WriteAllText(
        Path.Combine(dataFolder, "TutorialSave.data"),
        Json.Write(new TutorialData { TutorialIds = [.. ShaftwellTutorials.All.Except(missing)] }));
}
