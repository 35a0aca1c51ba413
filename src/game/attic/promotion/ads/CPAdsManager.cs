namespace Shaftwell.Attic;

/// <summary>Holds one ad of each format ready, and tells the campaign's owner what was seen and clicked.</summary>
public sealed class CPAdsManager(CPWeb web) : Component
{
    private Dictionary<int, int> adsSavedDisplayNumbers = [];
    private Dictionary<int, string> adsSavedFirstDisplayCycle = [];

    /// <summary>An ad is the next one of its format: its media is needed now.</summary>
    public Event<CPAd> AdSelected { get; } = new();

    public Event<CPAd> AdReady { get; } = new();

    public CPCampaign? Campaign { get; private set; }

    /// <summary>The next ad of each format, by the format's name.</summary>
    public Dictionary<string, int> SelectedAds { get; private set; } = [];

    /// <summary>Whose clicks these are.</summary>
    public string UDID { private get; set; } = "";

    public void LoadSavedAds(CPSaveData? saved)
    {
        SelectedAds = saved?.SelectedAdsForFormat ?? [];
        adsSavedDisplayNumbers = saved?.AdsDisplayNumbers ?? [];
        adsSavedFirstDisplayCycle = saved?.AdsFirstDisplayCycle ?? [];
    }

    /// <summary>Takes a campaign, and has an ad of each format made ready.</summary>
    public void LoadAds(CPJSON document, string retrievalDate)
    {
        Campaign = RefreshCampaign(document, retrievalDate);
        CPConfigManager.CheckCapping(Campaign.Ads, Campaign.CappingDuration);
        FillFormats();
    }

    public CPAd? GetSelectedAdForFormat(CPAdFormat format)
    {
        if (FindSelected(format) is { AdMedia.IsReady: true } ad)
        {
            return ad;
        }

        CPLog.LogError("No ads ready for asked format");
        return null;
    }

    /// <summary>Chooses the next ad. If there is none, the last one stays.</summary>
    public void ReplaceAdForFormat(CPAdFormat format)
    {
        if (CPConfigManager.SelectAdByPriority(Campaign!.Ads, format) is { } ad)
        {
            SelectedAds[format.ToString()] = ad.Id;
            AdSelected.Raise(ad);
        }
    }

    public void TrackImpression(string address) => StartRoutine(SendTrackingRequest(address));

    /// <summary>Opens the ad's page.</summary>
    public void AdClick(string address)
    {
        if (CPWeb.IsAddress(address))
        {
            _ = Host.Current.Links.Open($"{address}?remote_click_id={UDID}");
        }
        else
        {
            CPLog.LogWarning($"\"{address}\" is no address of the web");
        }
    }

    private CPCampaign RefreshCampaign(CPJSON document, string retrievalDate) => new(
        document.CappingDuration,
        retrievalDate,
        [.. document.Ads.Select(ad => new CPAd(
            ad,
            adsSavedDisplayNumbers.GetValueOrDefault(ad.Id),
            adsSavedFirstDisplayCycle.GetValueOrDefault(ad.Id, CPDateHandler.MinValueDate))
        {
            Callback = AdMediaLoaded,
        })]);

    /// <summary>What was chosen before stays chosen, if the campaign still has it.</summary>
    private void FillFormats()
    {
        foreach (var format in Enum.GetValues<CPAdFormat>())
        {
            if (FindSelected(format) is { } ad)
            {
                AdSelected.Raise(ad);
            }
            else if (format != CPAdFormat.unknown)
            {
                ReplaceAdForFormat(format);
            }
        }
    }

    private CPAd? FindSelected(CPAdFormat format) =>
        SelectedAds.TryGetValue(format.ToString(), out var id)
            ? Campaign?.Ads.FirstOrDefault(ad => ad.Id == id && ad.Format == format)
            : null;

    private void AdMediaLoaded(CPAd ad) => AdReady.Raise(ad);

    private IEnumerator<Wait> SendTrackingRequest(string address)
    {
        var request = web.Get(address);
        yield return Wait.Until(() => request.IsCompleted);
        var answer = request.Result;

        if (answer.HasFailed)
        {
            CPLog.LogError($"Error {answer.Status} : {answer.Error}");
        }
        else
        {
            CPLog.Log("Event successfully tracked");
        }
    }
}
