namespace Shaftwell.Attic;

/// <summary>
/// Shows ads for our own games: a host asks for a creative at one of its places, and gets one that is ready or hears that
/// there is none. The game never starts it.
/// </summary>
public sealed class CrossPromotionKit
{
    /// <summary>Campaigns and ads for a later version are left alone.</summary>
    public const int KitVersion = 2;

    private readonly CPFileManager files;
    private readonly CPAdsManager ads;
    private readonly CPJSONManager json;
    private IPublicCallbacks? callbacks;
    private CreativeDelivery? delivery;
    private string? udid;
    private bool isInit;
    private bool isJSONSet;

    public CrossPromotionKit(CPKit managers)
    {
        Managers = managers;
        (files, ads, json) = (managers.Files, managers.Ads, managers.JSON);
        managers.Left.Add(SaveCrosspromotion);
        json.JSONLoaded.Add(JSONLoaded);
        json.JSONFailedLoading.Add(JSONFailedLoading);
        ads.AdSelected.Add(AdSelected);
        ads.AdReady.Add(ad => delivery?.AdReady(ad));
    }

    /// <summary>The kit's part of the scene; it works as long as this stands there.</summary>
    public CPKit Managers { get; }

    /// <summary>Switched off, the kit does nothing whoever asks.</summary>
    public bool UseCPKit { get; init; } = true;

    public int AppId { get; private set; } = -1;

    public REQUEST_SERVER TargetServer { get; private set; } = REQUEST_SERVER.PREPROD;

    /// <summary>Gets the campaign. Without callbacks that waits for <see cref="SetCallback"/>.</summary>
    public void InitializeCrossPromo(REQUEST_SERVER server, int appId, IPublicCallbacks? listener)
    {
        if (!UseCPKit)
        {
            return;
        }

        if (!isInit)
        {
            InternalInit(server, appId);
            isInit = true;
        }

        SetCallback(listener);
    }

    public void SetCallback(IPublicCallbacks? listener)
    {
        if (!isInit)
        {
            return;
        }

        callbacks = listener;
        delivery = null;

        if (listener != null)
        {
            delivery = new CreativeDelivery(listener);
            SetJSON();
        }
    }

    /// <summary>Whether there is something to show at once.</summary>
    public bool CreativeReady(string placement, CPAdFormat format) =>
        ads.GetSelectedAdForFormat(format)?.LinksForPlacement(placement) != null;

    /// <summary>Counts a display and hands it to the host; an interstitial is shown by the kit itself.</summary>
    public void AskCreative(string placement, CPAdFormat format)
    {
        if (UseCPKit && delivery != null)
        {
            delivery.Deliver(format, GetAdForPlacement(placement, format), placement);
        }
    }

    /// <summary>Tells this installation from others in the addresses of clicks; it leads to nobody.</summary>
    public string GetUDID() => udid ??= Host.Current.Device.UniqueIdentifier;

    /// <summary>Keeps the campaign and what was shown of it; without a campaign there is nothing to keep.</summary>
    public void SaveCrosspromotion()
    {
        if (ads.Campaign is { } campaign && json.JSONSource.Length > 0)
        {
            var known = campaign.Ads.DistinctBy(ad => ad.Id).ToList();
            CPSaveSystem.SaveCPData(new CPSaveData
            {
                AdsDisplayNumbers = known.ToDictionary(ad => ad.Id, ad => ad.DisplayNumber),
                AdsFirstDisplayCycle = known.ToDictionary(ad => ad.Id, ad => ad.FirstDisplayDate),
                AssetLastModified = files.AssetsTimeStamp,
                LastJSON = json.JSONSource,
                LastJSONSavedDate = campaign.CampaignRetrievalDate,
                JSONAppId = AppId,
                JSONEnvironment = TargetServer.ToString(),
                SelectedAdsForFormat = ads.SelectedAds,
                UDID = GetUDID(),
            });
        }
    }

    private void InternalInit(REQUEST_SERVER server, int appId)
    {
        TargetServer = server == REQUEST_SERVER.UNDEFINED ? TargetServer : server;
        AppId = appId < 0 ? AppId : appId;
        var saved = CPSaveSystem.LoadCPData();
        udid = saved?.UDID;
        ads.LoadSavedAds(saved);
        ads.UDID = GetUDID();
        files.LoadSavedData(saved);
        json.LoadSavedData(saved);
        json.SetServer(TargetServer);
    }

    private void SetJSON()
    {
        if (isJSONSet)
        {
            return;
        }

        isJSONSet = true;

        if (AppId >= 0)
        {
            json.SetAppId(AppId);
        }
        else
        {
            CPLog.LogError($"Appid is not correct : {AppId}. Please update it to a correct value");
        }
    }

    private void JSONLoaded()
    {
        ads.LoadAds(json.JSONContent!, json.JSONRetrievalDate);
        callbacks?.CPKitInitialized();
    }

    private void JSONFailedLoading()
    {
        CPLog.LogError("JSON Failed loading, try to init the Kit again.");
        callbacks?.CPKitFailedInitialized();
    }

    private void AdSelected(CPAd ad)
    {
        if (ad.AdMedia is { IsReady: false } media)
        {
            files.LoadAsset(media);
        }
        else
        {
            ad.MediaReady();
        }
    }

    /// <summary>Takes the format's ad, and has the next one made ready.</summary>
    private CPDisplayAsset? GetAdForPlacement(string placement, CPAdFormat format)
    {
        if (ads.GetSelectedAdForFormat(format) is not { } ad || ad.LinksForPlacement(placement) is not { } links)
        {
            CPLog.LogWarning($"Placement {placement} does not exist in current context, returning NULL.");
            return null;
        }

        ad.AddDisplay();
        ads.ReplaceAdForFormat(format);
        return CPDisplayAsset.Create(ad, links, ads);
    }
}
