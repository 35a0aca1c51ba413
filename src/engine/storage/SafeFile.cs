using Engine.Log;

namespace Engine.Storage;

/// <summary>Files that survive a crash or a full disk: one finds the old text or the new, never half of it.</summary>
public static class SafeFile
{
    private static readonly PerHost<HashSet<string>> Unwritten = new(() => []);

    /// <summary>Whether some file could not be written when that was last tried.</summary>
    public static bool IsFailing => Unwritten.Value.Count > 0;

    /// <summary>Writes beside the file's place and renames over it. A failure is logged, and play goes on.</summary>
    /// <returns>Whether the file now holds the text.</returns>
    public static bool Write(string path, string text)
    {
        var beside = path + ".new";

        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(beside, text);
            File.Move(beside, path, overwrite: true);
            Unwritten.Value.Remove(path);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Unwritten.Value.Add(path);
            Journal.Error($"{path} could not be written. {exception.Message}");
            return false;
        }
    }

    /// <summary>Keeps a file that nobody can read under another name, before a new one takes its place.</summary>
    public static void SetAside(string path)
    {
        try
        {
            File.Move(path, path + ".unreadable", overwrite: true);
            Journal.Warning($"{path} could not be read; it is kept as {Path.GetFileName(path)}.unreadable");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Journal.Error($"{path} could not be set aside. {exception.Message}");
        }
    }
}
