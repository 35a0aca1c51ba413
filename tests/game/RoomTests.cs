using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace GameTests;

/// <summary>
/// Each folder of the game is a room and a namespace, and uses only rooms that stand before it. So one can read a room
/// without knowing those above, and a new feature never has to be woven into old ones.
/// </summary>
public sealed partial class RoomTests
{
    private static readonly string[] Rooms =
    [
        "core", "sound", "ui", "cameras",
        "production", "scene", "vehicles", "rewards", "services", "hud", "tutorial", "site",
        "statistics", "returning", "progression", "boosters", "upgrades", "shop", "settings",
        "lessons", "attic", "cheats",
        "startup", "",
    ];

    [Fact]
    public void EachRoomUsesOnlyRoomsBeforeIt()
    {
        var game = SourceFolder();
        var faults =
            from path in Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            let file = Path.GetRelativePath(game, path)
            let own = file.Contains(Path.DirectorySeparatorChar) ? file.Split(Path.DirectorySeparatorChar)[0] : ""
            where own is not ("obj" or "bin")
            from Match use in UsedRoom().Matches(File.ReadAllText(path))
            let used = use.Groups[1].Value.ToLowerInvariant()
            where Array.IndexOf(Rooms, used) > Array.IndexOf(Rooms, own) || !Rooms.Contains(own)
            select $"{file} uses {used}";
        Assert.Equal([], faults);
    }

    /// <summary>The room in a line such as "using Shaftwell.Production;", and in names written in full.</summary>
    [GeneratedRegex(@"\bShaftwell\.(\w+)\b(?<!^namespace .*)", RegexOptions.Multiline)]
    private static partial Regex UsedRoom();

    private static string SourceFolder([CallerFilePath] string here = "") =>
        Path.GetFullPath("../../src/game", Path.GetDirectoryName(here)!);
}
