using Shaftwell.Production;

namespace Player;

/// <summary>Lets a new game begin with mines that have been bought.</summary>
public static class OwnedMines
{
    public static IReadOnlyList<UpgradeGroups> All { get; } =
        [.. Building.All.Where(static building => building.IsBoughtOnce).Select(static building => building.Group)];

    /// <param name="dataFolder">Where the game will look, before it begins.</param>
    /// <param name="mines">What the player owns.</param>
    public static void Write(string dataFolder, params IEnumerable<UpgradeGroups> mines)
    {
        var entries = mines.Select(static mine => $"\"{mine}\":true");
        File.WriteAllText(Path.Combine(dataFolder, "building.data"), $"{{{string.Join(',', entries)}}}");
    }
}
