namespace Shaftwell.Services;

/// <summary>
/// Holds together the services from outside and who asks the player about his data: they must not begin before there is an
/// answer. What a desktop hasn't got says so in the log.
/// </summary>
public sealed class SDKBundleManager
{
    [Inject] public AdsHandler AdsManager { get; set; } = null!;
    [Inject] public GDPRManager GDPRManager { get; set; } = null!;
    [Inject] public IDFATrackingManager IDFAManager { get; set; } = null!;

    public SocialAnalyticsManager SocialAnalyticsManager { get; } = new();

    /// <summary>The law is known, or nobody knows it: tells whether the player must be asked.</summary>
    public Event<bool> StatusFetched { get; } = new();

    public Event GDPRPopupAccepted { get; } = new();

    /// <summary>Raised with the device's name for advertisers.</summary>
    public Event<string> IDFAProcessFinished => IDFAManager.Finished;

    [PostConstruct]
    public void PostConstruct() => SDKBundleLogs.Log($"Version {SDKBundleVersion.GetVersion()}");

    /// <summary>Finds out whether the player must be asked about his data.</summary>
    public void SetProtocol()
    {
        GDPRManager.GeolocRequestComplete.Add(GeolocRequestComplete);
        GDPRManager.GrantGDPRConsent.Add(GrantGDPRConsent);
        GDPRManager.LaunchConsentManager();
    }

    public void EnableIDFATracking(bool enable) => IDFAManager.EnableIDFA(enable);

    public void ShowGDPR() => GDPRManager.ShowGDPR();

    private void GeolocRequestComplete(GDPRState verdict)
    {
        if (verdict is GDPRState.CONSENTED or GDPRState.NOTCONCERNED)
        {
            GDPRConsent();
        }

        StatusFetched.Raise(GDPRManager.ShouldAskConsent);
    }

    private void GrantGDPRConsent()
    {
        GDPRConsent();
        GDPRPopupAccepted.Raise();
    }

    /// <summary>Lets the services know that the player has nothing against them.</summary>
    private void GDPRConsent()
    {
        SocialAnalyticsManager.CheckActivation();
        SocialAnalyticsManager.CCPAValidated(GDPRManager.IsCCPA);
        AdsManager.GrantGDPR(true);
    }
}
