using System.Formats.Nrbf;
using Shaftwell.Core;

namespace Shaftwell.Attic;

/// <summary>
/// The kit's folder with its record, which has the form that other games of the house write: one .NET object in the old
/// binary format. It is taken apart, never brought to life.
/// </summary>
public static class CPSaveSystem
{
    public const string FolderName = ".CPAssets";

    public const string FileName = "CPData.save";

    private const string Pairs = "KeyValuePairs";
    private const string Library = "SDKBundle, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";
    private const string ClassName = "SDKBundle.CPSaveSystem+CPSaveData";

    private static string CPCachePath => Path.Combine(Host.Current.DataFolder, FolderName);

    private static string FilePath => Path.Combine(CPCachePath, FileName);

    /// <summary>The kit's folder; from now on there is one.</summary>
    public static string CacheDirectory()
    {
        if (!Directory.Exists(CPCachePath))
        {
            CPLog.Log("Cache directory does not exists, Creating it", CPLogLevel.ALL);
            Directory.CreateDirectory(CPCachePath);
        }

        return CPCachePath;
    }

    public static void SaveCPData(CPSaveData data)
    {
        if (!SaveLoadManager.EnableSaveLoad)
        {
            return;
        }

        var bytes = NrbfWriter.Write(
            Library,
            ClassName,
            (nameof(data.AdsDisplayNumbers), data.AdsDisplayNumbers),
            (nameof(data.AdsFirstDisplayCycle), data.AdsFirstDisplayCycle),
            (nameof(data.AssetLastModified), data.AssetLastModified),
            (nameof(data.LastJSON), data.LastJSON),
            (nameof(data.LastJSONSavedDate), data.LastJSONSavedDate),
            (nameof(data.JSONAppId), data.JSONAppId),
            (nameof(data.JSONEnvironment), data.JSONEnvironment),
            (nameof(data.SelectedAdsForFormat), data.SelectedAdsForFormat),
            (nameof(data.UDID), data.UDID));

        try
        {
            // A game that ends on the way leaves the old record whole.
            var unfinished = Path.Combine(CacheDirectory(), FileName + ".new");
            File.WriteAllBytes(unfinished, bytes);
            File.Move(unfinished, FilePath, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            CPLog.LogError($"{FilePath} could not be written. {exception.Message}");
        }
    }

    /// <summary>The record of the last run, unless there is none that can be read.</summary>
    public static CPSaveData? LoadCPData()
    {
        if (!File.Exists(FilePath))
        {
            CPLog.Log("There is no file data yet");
            return null;
        }

        try
        {
            using var file = File.OpenRead(FilePath);
            return NrbfDecoder.Decode(file) is ClassRecord record
                && NamespaceFixBinder(record.TypeName.FullName) == ClassName
                ? Read(record)
                : null;
        }
        catch (Exception exception)
        {
            // Bytes that are no record can fail in every way there is.
            CPLog.LogWarning($"{FilePath} could not be read. {exception.Message}");
            return null;
        }
    }

    /// <summary>The first games with this kit wrote the same record under an older name.</summary>
    private static string NamespaceFixBinder(string name) =>
        name.Replace("CrossPromotion.CPSaveSystem", "SDKBundle.CPSaveSystem", StringComparison.Ordinal);

    private static CPSaveData Read(ClassRecord record) => new()
    {
        AdsDisplayNumbers = ReadMap<int, int>(record, nameof(CPSaveData.AdsDisplayNumbers)),
        AdsFirstDisplayCycle = ReadMap<int, string>(record, nameof(CPSaveData.AdsFirstDisplayCycle)),
        AssetLastModified = ReadMap<string, string>(record, nameof(CPSaveData.AssetLastModified)),
        LastJSON = ReadText(record, nameof(CPSaveData.LastJSON)),
        LastJSONSavedDate = ReadText(record, nameof(CPSaveData.LastJSONSavedDate)),
        JSONAppId = record.GetInt32(nameof(CPSaveData.JSONAppId)),
        JSONEnvironment = ReadText(record, nameof(CPSaveData.JSONEnvironment)),
        SelectedAdsForFormat = ReadMap<string, int>(record, nameof(CPSaveData.SelectedAdsForFormat)),
        UDID = ReadText(record, nameof(CPSaveData.UDID)),
    };

    private static string ReadText(ClassRecord record, string name) =>
        record.GetString(name) ?? throw new InvalidDataException($"It lacks {name}.");

    private static Dictionary<TKey, TValue> ReadMap<TKey, TValue>(ClassRecord record, string name)
        where TKey : notnull
    {
        var map = record.GetClassRecord(name) ?? throw new InvalidDataException($"It lacks {name}.");

        if (!map.HasMember(Pairs))
        {
            // It is empty.
            return [];
        }

        var pairs = (SZArrayRecord<SerializationRecord>)map.GetArrayRecord(Pairs)!;
        return pairs.GetArray().Cast<ClassRecord>()
            .ToDictionary(pair => Get<TKey>(pair, "key"), pair => Get<TValue>(pair, "value"));
    }

    private static T Get<T>(ClassRecord pair, string name) =>
        pair.GetRawValue(name) is T value ? value : throw new InvalidDataException($"A {name} is of another kind.");
}
