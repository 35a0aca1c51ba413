using System.Text.Json;
using Engine;
using Engine.Log;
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

    public static void Save<T>(T record, string fileNamePrefix)
    {
        if (EnableSaveLoad)
        {
            SafeFile.Write(PathOf<T>(fileNamePrefix), Json.Write(record));
        }
    }

    /// <summary>Reads the record; without a file, or with one that nobody can read, it is a new one.</summary>
    /// <returns>Whether there was something to read.</returns>
    public static bool Load<T>(ref T record, string fileNamePrefix)
        where T : new()
    {
        if (!EnableSaveLoad)
        {
            return false;
        }

        var path = PathOf<T>(fileNamePrefix);
        record = new T();

        if (!File.Exists(path))
        {
            return false;
        }

        try
        {
            record = Json.Read<T>(File.ReadAllText(path)) ?? throw new JsonException("It holds nothing.");
            return true;
        }
        catch (Exception exception) when (exception is JsonException or IOException)
        {
            Journal.Error($"{path} could not be read; its owner begins anew. {exception.Message}");
            SafeFile.SetAside(path);
            return false;
        }
    }

    /// <summary>Deletes everything that was saved, for the developer's reset.</summary>
    public static void DeleteSavings()
    {
        if (!Directory.Exists(DirectoryPath))
        {
            Journal.Info("There are no saves.");
            return;
        }

        Journal.Info("Savings deleted:");

        foreach (var file in Directory.GetFiles(Host.Current.DataFolder))
        {
            File.Delete(file);
            Journal.Info("      " + file);
        }

        Directory.Delete(DirectoryPath, true);
        Journal.Info("      " + DirectoryPath);
    }

    // The name comes from the class: renaming a record class loses what was saved.
    private static string PathOf<T>(string fileNamePrefix)
    {
        var type = typeof(T);
        var name = type.FullName!.Replace(type.Namespace!, "");
        return Path.Combine(
            DirectoryPath,
            AppVersion.NeitherLetterNorDigit().Replace(name, "") + fileNamePrefix + ".txt");
    }
}
