using System.Text.RegularExpressions;
using Balance;
using Shaftwell;

namespace GameTests;

/// <summary>
/// Each folder of the game is a room and a namespace, and uses only rooms that stand before it in the table of its README.
/// So one can read a room without knowing those after it, and a new feature never has to be woven into old ones.
/// </summary>
public sealed partial class RoomTests
{
    /// <summary>In the order of the table. The files beside the rooms come last.</summary>
    private static readonly string[] Rooms =
        [.. RoomInTable().Matches(File.ReadAllText(Path.Combine(GameSource.Folder, "README.md"))).Select(row => row.Groups[1].Value), ""];

    [Fact]
    public void EachRoomUsesOnlyRoomsBeforeIt()
    {
        var faults =
            from path in Directory.EnumerateFiles(GameSource.Folder, "*.cs", SearchOption.AllDirectories)
            let file = Path.GetRelativePath(GameSource.Folder, path)
            let own = file.Contains(Path.DirectorySeparatorChar) ? file.Split(Path.DirectorySeparatorChar)[0] : ""
            where own is not ("obj" or "bin")
            from Match use in UsedRoom().Matches(File.ReadAllText(path))
            let used = use.Groups[1].Value.ToLowerInvariant()
            where Array.IndexOf(Rooms, used) > Array.IndexOf(Rooms, own) || !Rooms.Contains(own)
            select $"{file} uses {used}";
        Assert.Equal([], faults);
    }

    /// <summary>Whoever looks for a class finds one. The attic may call things as they were called before.</summary>
    [Fact]
    public void NoTwoClassesHaveOneName()
    {
        var classes = typeof(Game).Assembly.GetTypes()
            .Where(static type => type is { IsNested: false, Namespace: not "Shaftwell.Attic" });
        var twins = classes.GroupBy(static type => type.Name).Where(static twins => twins.Count() > 1);
        Assert.Equal([], twins.Select(static twins => twins.Key));
    }

    [GeneratedRegex(@"^\| `([a-z]+)` \|", RegexOptions.Multiline)]
    private static partial Regex RoomInTable();

    /// <summary>The room in a line such as "using Shaftwell.Production;", and in names written in full.</summary>
    [GeneratedRegex(@"\bShaftwell\.(\w+)\b(?<!^namespace .*)", RegexOptions.Multiline)]
    private static partial Regex UsedRoom();
}
