using Contexts.Injection;
using Engine.Events;

namespace Shaftwell.Services;

/// <summary>
/// Holds together who plays videos and who asks the player about his data: the first must not begin before the second
/// has an answer.
/// </summary>
public sealed class SDKBundleManager
{
    [Inject]
    public AdsHandler AdsManager { get; set; } = null!;

    [Inject]
    public GDPRManager GDPRManager { get; set; } = null!;

    [Inject]
    public IDFATrackingManager IDFAManager { get; set; } = null!;

    /// <summary>The law is known, or nobody knows it: tells whether the player must be asked.</summary>
    public Event<bool> StatusFetched { get; } = new();

    public Event GDPRPopupAccepted { get; } = new();

    /// <summary>Raised with the device's name for advertisers.</summary>
    public Event<string> IDFAProcessFinished => IDFAManager.Finished;

    /// <summary>Finds out whether the player must be asked about his data.</summary>
    public void SetProtocol()
    {
        GDPRManager.GeolocRequestComplete.Add(GeolocRequestComplete);
        GDPRManager.GrantGDPRConsent.Add(GrantGDPRConsent);
        GDPRManager.LaunchConsentManager();
    }

    public void EnableIDFATracking() => IDFAManager.EnableIDFA();

    public void ShowGDPR() => GDPRManager.ShowGDPR();

    private void GeolocRequestComplete(GDPRState verdict)
    {
        if (verdict is GDPRState.CONSENTED or GDPRState.NOTCONCERNED)
        {
            AdsManager.GrantGDPR(true);
        }

        StatusFetched.Raise(verdict == GDPRState.NONCONSENTED);
    }

    private void GrantGDPRConsent()
    {
        AdsManager.GrantGDPR(true);
        GDPRPopupAccepted.Raise();
    }
}
