namespace Shaftwell.Services;

/// <content>Pages that cover the game between two moments of play. Unless a network brings some, there are none.</content>
public abstract partial class AdsHandler
{
    public Event InterstitialAdLoaded { get; } = new();

    public Event InterstitialAdFailedToLoad { get; } = new();

    public Event InterstitialShown { get; } = new();

    public Event InterstitialAdFailedToShow { get; } = new();

    public Event InterstitialClicked { get; } = new();

    public Event InterstitialClosed { get; } = new();

    /// <summary>Whether a page can be shown at once.</summary>
    public virtual bool InterAdUnitReady(string unit) => false;

    public virtual void RequestInterstitial(string unit)
    {
        SDKBundleLogs.NotAvailable(this);
        InterstitialAdFailedToLoad.Raise();
    }

    public virtual void ShowInterstitial(string unit)
    {
        SDKBundleLogs.NotAvailable(this);
        InterstitialAdFailedToShow.Raise();
    }
}
