namespace Shaftwell.Attic;

/// <summary>What the kit remembers from one run to the next.</summary>
public sealed record CPSaveData
{
    /// <summary>How often each ad was shown in its cycle.</summary>
    public required Dictionary<int, int> AdsDisplayNumbers { get; init; }

    /// <summary>When each ad's cycle began.</summary>
    public required Dictionary<int, string> AdsFirstDisplayCycle { get; init; }

    /// <summary>What servers said of the files' age.</summary>
    public required Dictionary<string, string> AssetLastModified { get; init; }

    public required string LastJSON { get; init; }

    public required string LastJSONSavedDate { get; init; }

    public required int JSONAppId { get; init; }

    /// <summary>The name of the <see cref="REQUEST_SERVER"/> that the document came from.</summary>
    public required string JSONEnvironment { get; init; }

    public required Dictionary<string, int> SelectedAdsForFormat { get; init; }

    public required string UDID { get; init; }
}
