namespace Shaftwell.Desktop;

/// <summary>
/// Holds the player's data for one program at a time: two would overwrite each other's. The system ends the claim with
/// the program, however that ends.
/// </summary>
internal static class FolderClaim
{
    /// <summary>The file that is held. Nobody else can read it, not even to copy it.</summary>
    public const string FileName = "running";

    /// <returns>What holds the folder until it is disposed; nothing if another program has it.</returns>
    public static IDisposable? TryTake(string folder)
    {
        var path = Path.Combine(folder, FileName);

        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(
                path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (IsHeld(path))
        {
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, nothing can be overwritten.
            return Stream.Null;
        }
    }

    /// <summary>On a disk that became read-only the file may be left of a program that has long ended.</summary>
    private static bool IsHeld(string path)
    {
        try
        {
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None);
            return false;
        }
        catch (Exception exception) when (
            exception is FileNotFoundException or DirectoryNotFoundException or UnauthorizedAccessException)
        {
            return false;
        }
        catch (IOException)
        {
            return true;
        }
    }
}
