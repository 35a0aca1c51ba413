using System.Runtime.CompilerServices;

namespace Balance;

/// <summary>Where the code of the game stands, for whoever reads it or writes its documents.</summary>
public static class GameSource
{
    public static string Folder { get; } = FindFolder();

    private static string FindFolder([CallerFilePath] string here = "") =>
        Path.GetFullPath("../../src/game", Path.GetDirectoryName(here)!);
}
