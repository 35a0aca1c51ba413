using Engine.Storage;

namespace Shaftwell.Ui;

/// <summary>
/// What helps to find out what went wrong: a few facts with copies of all saves. It stays on the player's machine, in a
/// folder that he can send if we ask for it; only the newest one is kept.
/// </summary>
public sealed class UserReport
{
    public const string FolderName = "UserReport";

    public required string Summary { get; init; }

    /// <summary>By which reports are sorted.</summary>
    public Dictionary<string, string> Dimensions { get; } = [];

    public Dictionary<string, string> Fields { get; } = [];

    public List<string> Attachments { get; } = [];

    /// <summary>Writes it. What cannot be read or written is logged and left out.</summary>
    public void Save()
    {
        var folder = Path.Combine(Host.Current.DataFolder, FolderName);

        try
        {
            if (Directory.Exists(folder))
            {
                Directory.Delete(folder, true);
            }

            Directory.CreateDirectory(folder);

            foreach (var save in Directory.EnumerateFiles(Host.Current.DataFolder, "*.data"))
            {
                Attach(save, folder);
            }

            File.WriteAllText(Path.Combine(folder, "report.json"), Json.Write(this));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Journal.Warning($"No report could be written to {folder}. {exception.Message}");
        }
    }

    private void Attach(string save, string folder)
    {
        var name = Path.GetFileName(save);

        try
        {
            File.Copy(save, Path.Combine(folder, name));
            Attachments.Add(name);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Journal.Warning($"{name} is missing in the report. {exception.Message}");
        }
    }
}
