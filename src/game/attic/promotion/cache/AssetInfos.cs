namespace Shaftwell.Attic;

/// <summary>One download of a media file.</summary>
/// <param name="AssetUrl">Where it comes from.</param>
/// <param name="Path">Where it goes to.</param>
/// <param name="LastDownload">The date of the file that is here already.</param>
/// <param name="Callback">Hears the path when the file is here.</param>
public sealed record AssetInfos(string AssetUrl, string Path, string LastDownload, Action<string> Callback)
{
    /// <summary>How often it has failed.</summary>
    public int Attempts { get; set; }
}
