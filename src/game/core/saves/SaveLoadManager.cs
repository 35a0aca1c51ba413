using System.Text.Json;
using Engine.Storage;

namespace Shaftwell.Core;

/// <summary>Keeps the records of the site's own components, a file each, in a folder of this version.</summary>
public static class SaveLoadManager
{
    private static readonly PerHost<bool> Enabled = new(() => true);

    /// <summary>Off, nothing is read or written.</summary>
    public static bool EnableSaveLoad
    {
        get => Enabled.Value;
        set => Enabled.Value = value;
    }

    /// <summary>Each version has a folder of its own.</summary>
    public static string FolderName => "Savings" + AppVersion.SavesVersion;

    public static string DirectoryPath => Path.Combine(Host.Current.DataFolder, FolderName);

    /// <param name="record">What to keep.</param>
    /// <param name="owner">The component.</param>
    /// <param name="fileNamePrefix">Tells several components of one class apart.</param>
    public static void Save<T>(T record, Saveable owner, string fileNamePrefix)
    {
        if (EnableSaveLoad)
        {
            Host.Current.Files.Write(NameOf<T>(owner, fileNamePrefix), Json.Write(record));
        }
    }

    /// <summary>Reads the record; without a file, or with one that nobody can read, it is a new one.</summary>
    /// <returns>Whether there was something to read.</returns>
    public static bool Load<T>(ref T record, Saveable owner, string fileNamePrefix)
        where T : new()
    {
        if (!EnableSaveLoad)
        {
            return false;
        }

        var read = new T();
        var isThere = Host.Current.Files.Read(
            NameOf<T>(owner, fileNamePrefix),
            text => read = Json.Read<T>(text) ?? throw new JsonException("It holds nothing."));
        record = read;
        return isThere;
    }

    /// <summary>Deletes everything that was saved, for the developer's reset.</summary>
    public static void DeleteSavings()
    {
        Host.Current.Files.Forget();

        if (!Directory.Exists(Host.Current.DataFolder))
        {
            Journal.Info("There are no saves.");
            return;
        }

        Journal.Info("Savings deleted:");

        foreach (var file in Directory.GetFiles(Host.Current.DataFolder))
        {
            try
            {
                File.Delete(file);
                Journal.Info("      " + file);
            }
            catch (IOException exception)
            {
                // Such as the one by which the running program holds the folder.
                Journal.Warning($"{file} is in use. {exception.Message}");
            }
        }

        if (Directory.Exists(DirectoryPath))
        {
            Directory.Delete(DirectoryPath, true);
            Journal.Info("      " + DirectoryPath);
        }
    }

    // The name comes from the classes: renaming one loses what was saved.
    private static string NameOf<T>(Saveable owner, string fileNamePrefix) =>
        Path.Combine(FolderName, owner.GetType().Name + typeof(T).Name + fileNamePrefix + ".txt");
}
