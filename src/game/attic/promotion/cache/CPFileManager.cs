namespace Shaftwell.Attic;

/// <summary>Downloads what ads show, once: later it only asks whether something newer is there.</summary>
public sealed class CPFileManager(CPWeb web) : Component
{
    private const int LongestName = 100;

    /// <summary>What servers said of the files' age, by "date_" and the path.</summary>
    public Dictionary<string, string> AssetsTimeStamp { get; private set; } = [];

    public static bool CheckFile(string path) => File.Exists(path);

    public void LoadSavedData(CPSaveData? saved) => AssetsTimeStamp = saved?.AssetLastModified ?? [];

    public void LoadAsset(CPMedia media)
    {
        if (FileNameOf(media.Url) is { } name)
        {
            var path = Path.Combine(CPSaveSystem.CacheDirectory(), name);
            StartRoutine(Load(new AssetInfos(media.Url, path, GetAssetLastDLDate(path), media.SetPath)));
        }
        else
        {
            CPLog.LogError($"\"{media.Url}\" names no file that could be kept.");
        }
    }

    /// <summary>
    /// The name under which a file is kept: what follows the last slash of its address. A name that is more than a name, or
    /// belongs to the kit's own record, is refused.
    /// </summary>
    private static string? FileNameOf(string address)
    {
        var name = address[(address.LastIndexOf('/') + 1)..];
        var isPlain = name.Length is > 0 and <= LongestName
            && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_' or ' ')
            && char.IsAsciiLetterOrDigit(name[0])
            && char.IsAsciiLetterOrDigit(name[^1]);
        return isPlain && !name.StartsWith(CPSaveSystem.FileName, StringComparison.OrdinalIgnoreCase) ? name : null;
    }

    /// <summary>The date of the file that is here, or the first of all dates.</summary>
    private string GetAssetLastDLDate(string path) =>
        CheckFile(path)
        && AssetsTimeStamp.TryGetValue($"date_{path}", out var text)
        && CPDateHandler.TryRead(text, out var date)
            ? date.ToString("r")
            : DateTime.MinValue.ToString("r");

    private IEnumerator<Wait> Load(AssetInfos infos)
    {
        while (true)
        {
            var request = web.Get(infos.AssetUrl, infos.LastDownload);
            yield return Wait.Until(() => request.IsCompleted);

            if (TryKeep(request.Result, infos.Path))
            {
                infos.Callback(infos.Path);
                yield break;
            }

            infos.Attempts++;
            var pause = 2 * infos.Attempts;
            CPLog.LogWarning($"Download request failed, will try again in {pause} seconds");
            yield return Wait.RealSeconds(pause);
        }
    }

    private bool TryKeep(CPWeb.Answer answer, string path)
    {
        if (answer.HasFailed || !(answer.IsUnchanged || IsMedia(answer.Type)))
        {
            return false;
        }

        if (answer.IsUnchanged)
        {
            CPLog.Log($"File {path} didn't change, we'll use the cached one");
            return true;
        }

        CPLog.Log(CheckFile(path) ? $"Replacing already cached file {path}" : $"Caching file {path}");

        try
        {
            File.WriteAllBytes(path, answer.Body);
            AssetsTimeStamp[$"date_{path}"] = answer.LastModified;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            CPLog.LogWarning(exception.Message);
            return false;
        }
    }

    /// <summary>Open networks answer every question with their own page; that is no film.</summary>
    private static bool IsMedia(string type) =>
        type is "" or "application/octet-stream"
        || type.StartsWith("image/", StringComparison.Ordinal)
        || type.StartsWith("video/", StringComparison.Ordinal);
}
