/*
 * Turns the keys and values that the server sent for an ad into typed media, and keeps track of
 * whether its file has arrived. Create picks the class by format, and the constructors read their
 * keys at once. CPFileManager then loads Url and hands the local path to SetPath, which makes the
 * media ready and calls Callback.
 */
namespace Shaftwell.Attic;

public enum MediaType
{
    media_video = 0,
    media_image = 1,
    media_unknown = 2,
}

/// <summary>What an ad shows. It is ready once its file is here.</summary>
public abstract class CPMedia(IReadOnlyDictionary<string, string> source)
{
    private const string AssetUrl = "asset_url";
    private const string AssetType = "asset_type";

    /// <summary>
    /// The match is exact: a missing type, or "Video" with a capital, becomes media_unknown.
    /// </summary>
    public MediaType Type { get; } = source.GetValueOrDefault(AssetType) switch
    {
        "video" => MediaType.media_video,
        "image" => MediaType.media_image,
        _ => MediaType.media_unknown,
    };

    /// <summary>
    /// Empty if the server gave no address. CPFileManager finds no file name in that and starts no
    /// download.
    /// </summary>
    public string Url { get; } = source.GetValueOrDefault(AssetUrl, "");

    /// <summary>Where its file lies.</summary>
    public string? Path { get; private set; }

    public bool IsReady => Path != null;

    /// <summary>Hears when it is ready.</summary>
    public Action? Callback { private get; set; }

    public static CPMedia? Create(CPAdFormat format, IReadOnlyDictionary<string, string> source)
    {
        switch (format)
        {
            case CPAdFormat.square:
                return new SquareVideo(source);
            case CPAdFormat.interstitial:
                return new Interstitial(source);
            case CPAdFormat.native:
                return new Native(source);
            default:
                CPLog.LogError("Something went wrong with the AdFormat, unable to create AdMedia. Returning null.");
                return null;
        }
    }

    /// <summary>
    /// Path is set before the call, so whoever hears it already finds IsReady true. A Callback that
    /// is set later is not called for a path that came before.
    /// </summary>
    public void SetPath(string path)
    {
        Path = path;
        Callback?.Invoke();
    }
}

/// <summary>A small film with words around it.</summary>
public sealed class SquareVideo(IReadOnlyDictionary<string, string> source) : CPMedia(source)
{
    public string CallToAction { get; } = source.GetValueOrDefault("call_to_action", "");

    public string VideoTitle { get; } = source.GetValueOrDefault("title", "");

    public string AppName { get; } = source.GetValueOrDefault("app_name", "");

    /// <summary>
    /// Only the exact text "true" counts; "True", "1" or a missing entry give false.
    /// </summary>
    public bool UrgentStamp { get; } = source.GetValueOrDefault("urgent_stamp") == "true";
}

/// <summary>A film on the whole screen.</summary>
public sealed class Interstitial(IReadOnlyDictionary<string, string> source) : CPMedia(source);

/// <summary>A picture among the game's own.</summary>
public sealed class Native(IReadOnlyDictionary<string, string> source) : CPMedia(source)
{
    public string AppName { get; } = source.GetValueOrDefault("app_name", "");
}
