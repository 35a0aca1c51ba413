using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace GameTests;

/// <summary>
/// In the largest rooms folders need each other one way only, so that one can be read after the other. They share a
/// namespace, so the names of types tell who needs whom.
/// </summary>
public sealed partial class InsideRoomTests
{
    [Theory]
    [InlineData("production")]
    [InlineData("scene")]
    public void NoFoldersNeedEachOther(string room)
    {
        var files = Directory.EnumerateFiles(SourceFolder(room), "*.cs", SearchOption.AllDirectories)
            .Select(path => new Source(Path.GetRelativePath(SourceFolder(room), path), File.ReadAllText(path)))
            .ToList();

        // Parts of a type may stand in other files than the one that is called like it.
        var homes = files.SelectMany(static file => file.Types, static (file, type) => (file, type))
            .GroupBy(static home => home.type, static home => home.file)
            .ToDictionary(static home => home.Key, static home => home.MaxBy(file => file.Name == home.Key)!.Folder);
        var needs =
            from file in files
            from name in file.UsedTypes(homes.Keys)
            where homes[name] != file.Folder
            select (file.Folder, Other: homes[name], Why: $"{file.Folder} -> {homes[name]}: {file.Name} needs {name}");
        var (circle, before) = (needs.ToList(), 0);

        // Whoever needs nobody, or is needed by nobody, stands in no circle. Without him the same may be true of others.
        while (circle.Count != before)
        {
            var all = circle;
            before = all.Count;
            circle = all.FindAll(need =>
                all.Exists(next => next.Folder == need.Other) && all.Exists(last => last.Other == need.Folder));
        }

        Assert.Equal([], circle.Select(static need => need.Why));
    }

    private static string SourceFolder(string room, [CallerFilePath] string here = "") =>
        Path.GetFullPath("../../src/game/" + room, Path.GetDirectoryName(here)!);

    private sealed partial class Source(string path, string text)
    {
        private readonly string code = CommentOrText().Replace(text, "");

        public string Name => Path.GetFileNameWithoutExtension(path);

        public string Folder => path.Contains(Path.DirectorySeparatorChar) ? path.Split(Path.DirectorySeparatorChar)[0] : "";

        public IEnumerable<string> Types => DeclaredType().Matches(code).Select(static type => type.Groups[1].Value);

        public IEnumerable<string> UsedTypes(ICollection<string> types) =>
            Word().Matches(code).Select(static word => word.Value).Distinct().Where(types.Contains).Except(Members());

        /// <summary>What is called like a type may be a member: "Building Refinery { get; }", or "Refinery = ...".</summary>
        private IEnumerable<string> Members() =>
            Member().Matches(code).Where(static member => member.Groups[1].Value != member.Groups[2].Value)
                .Select(static member => member.Groups[2].Value);

        [GeneratedRegex("""//.*|"(\\.|[^"\\\n])*"|'.'""")]
        private static partial Regex CommentOrText();

        [GeneratedRegex(
            @"^(?:\w+ )*(?:class|struct|record|interface|enum) (?!struct)(\w+)", RegexOptions.Multiline)]
        private static partial Regex DeclaredType();

        [GeneratedRegex(@"(?<![.\w])[A-Z]\w+")]
        private static partial Regex Word();

        [GeneratedRegex(
            @"(?:(?<!\S)(?!(?:new|return|is|as|not|or|and|case|=>) )(\S*[\w\]>?)]) |^\s*)([A-Z]\w+)(?: =|;| {|\()",
            RegexOptions.Multiline)]
        private static partial Regex Member();
    }
}
