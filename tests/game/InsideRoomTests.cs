using System.Text.RegularExpressions;
using Balance;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Shaftwell;

namespace GameTests;

/// <summary>
/// In large rooms each folder uses only those that stand before it in the README of the room, and no files beside them. So
/// one can be read after the other. They share a namespace, and only the compiler knows who uses whom.
/// </summary>
public sealed partial class InsideRoomTests
{
    private static readonly Lazy<CSharpCompilation> Code = new(Read);

    [Theory]
    [InlineData("hud")]
    [InlineData("production")]
    [InlineData("progression")]
    [InlineData("returning")]
    [InlineData("rewards")]
    [InlineData("scene")]
    [InlineData("shop")]
    [InlineData("site")]
    [InlineData("ui")]
    [InlineData("upgrades")]
    [InlineData("vehicles")]
    public void EachFolderUsesOnlyThoseBeforeIt(string room)
    {
        var path = Path.Combine(GameSource.Folder, room);
        var rows = FoldersInRow().Matches(File.ReadAllText(Path.Combine(path, "README.md")));
        var folders = rows.SelectMany(static row => row.Groups[1].Captures).Select(static name => name.Value).ToList();
        Assert.Equal(Directory.GetDirectories(path).Select(Path.GetFileName).Order(), folders.Order());
        folders.Add(".");

        var faults =
            from file in Code.Value.SyntaxTrees.AsParallel()
            let own = folders.IndexOf(FolderOf(file.FilePath, path))
            where own >= 0
            let meaning = Code.Value.GetSemanticModel(file)
            from word in file.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
            let home = FindHome(meaning.GetSymbolInfo(word).Symbol)
            where folders.IndexOf(FolderOf(home, path)) > own
            select $"{Path.GetRelativePath(path, file.FilePath)} uses {Path.GetRelativePath(path, home)}";
        Assert.Equal([], faults.Distinct().Order());
    }

    private static CSharpCompilation Read()
    {
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);
        return CSharpCompilation.Create(
            "Game",
            Directory.GetFiles(GameSource.Folder, "*.cs", SearchOption.AllDirectories).AsParallel()
                .Select(static path => CSharpSyntaxTree.ParseText(File.ReadAllText(path), path: path)),
            libraries.Where(static path => path != typeof(Game).Assembly.Location)
                .Select(static path => MetadataReference.CreateFromFile(path)));
    }

    /// <summary>The file of the type to which a word leads. Parts of it may stand in others.</summary>
    private static string FindHome(ISymbol? symbol)
    {
        var type = symbol as INamedTypeSymbol ?? symbol?.ContainingType;

        while (type?.ContainingType is { } outer)
        {
            type = outer;
        }

        return type?.DeclaringSyntaxReferences.Select(static part => part.SyntaxTree.FilePath)
            .MaxBy(path => Path.GetFileNameWithoutExtension(path) == type.Name) ?? "";
    }

    /// <returns>"." for what stands beside the folders, and ".." for what is not in the room.</returns>
    private static string FolderOf(string file, string room) =>
        Path.GetRelativePath(room, Path.Combine(file, "..")).Split(Path.DirectorySeparatorChar)[0];

    /// <summary>In a table or in a list: "| `units` |", "- `units`, `handlers`: ..." or "| [`looks`](looks/README.md) |".</summary>
    [GeneratedRegex(@"^[|-] (?:\[?`([a-z]+)`(?:\]\(\S+\))?,? ?)+", RegexOptions.Multiline)]
    private static partial Regex FoldersInRow();
}
