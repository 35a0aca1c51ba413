/*
 * Joins an ad's media to the links of one placement, so that a view can show the ad and report
 * back without dealing with the manager itself. Create picks the subclass by the kind of media,
 * and the subclass passes on the words that this kind has. Both reports go to the CPAdsManager: an
 * impression requests its link over the web, a click opens its link as a page.
 */
namespace Shaftwell.Attic;

/// <summary>What a view gets for one display of an ad. It tells the view's news to whom they concern.</summary>
public abstract class CPDisplayAsset(CPAd ad, CPAdPlacementLinks trackingLinks, CPAdsManager instance)
{
    /// <summary>The file to show. It may have gone meanwhile.</summary>
    public string Path { get; } = ad.AdMedia?.Path ?? "";

    /// <summary>
    /// Stays empty for interstitials, whose media has no name to give.
    /// </summary>
    public virtual string AppName => "";

    public string StoreId => ad.StoreId;

    public CPAdPlacementLinks TrackingLinks => trackingLinks;

    /// <summary>
    /// The type of the media decides, not the ad's Format. An ad without media matches no type and
    /// gives null, so callers must check.
    /// </summary>
    public static CPDisplayAsset? Create(CPAd ad, CPAdPlacementLinks links, CPAdsManager instance) => ad.AdMedia switch
    {
        SquareVideo media => new CPDisplaySquare(ad, media, links, instance),
        Interstitial => new CPDisplayInterstitial(ad, links, instance),
        Native media => new CPDisplayNative(ad, media, links, instance),
        _ => null,
    };

    /// <summary>The player sees it.</summary>
    public void TrackImpression() => instance.TrackImpression(trackingLinks.ImpressionLink);

    public void TrackClick() => instance.AdClick(trackingLinks.ClickLink);
}

public sealed class CPDisplaySquare(CPAd ad, SquareVideo media, CPAdPlacementLinks links, CPAdsManager instance)
    : CPDisplayAsset(ad, links, instance)
{
    public override string AppName => media.AppName;

    public string CallToAction => media.CallToAction;

    public string VideoTitle => media.VideoTitle;

    public bool UrgentStamp => media.UrgentStamp;
}

public sealed class CPDisplayInterstitial(CPAd ad, CPAdPlacementLinks links, CPAdsManager instance)
    : CPDisplayAsset(ad, links, instance);

public sealed class CPDisplayNative(CPAd ad, Native media, CPAdPlacementLinks links, CPAdsManager instance)
    : CPDisplayAsset(ad, links, instance)
{
    public override string AppName => media.AppName;
}
