namespace Shaftwell.Desktop;

/// <summary>
/// Holds the player's data for one program at a time: two would overwrite each other's. The system ends the claim with
/// the program, however that ends.
/// </summary>
internal static class FolderClaim
{
    /// <returns>What holds the folder until it is disposed; nothing if another program has it.</returns>
    public static IDisposable? TryTake(string folder)
    {
        var path = Path.Combine(folder, "running");

        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(
                path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, nothing can be overwritten.
            return Stream.Null;
        }
    }
}
