namespace Shaftwell.Services;

/// <content>Strips that lie over the game for a while. Unless a network brings some, there are none.</content>
public abstract partial class AdsHandler
{
    public Event<BannerPosition> BannerLoaded { get; } = new();

    public Event<BannerPosition> BannerFailedToLoad { get; } = new();

    public Event<BannerPosition> BannerDisplayed { get; } = new();

    public Event<BannerPosition> BannerFailedToDisplay { get; } = new();

    public Event<BannerPosition> BannerClicked { get; } = new();

    /// <summary>The player has made it small.</summary>
    public Event<BannerPosition> BannerCollapsed { get; } = new();

    public Event<BannerPosition> BannerAdClosed { get; } = new();

    /// <summary>Whether a banner can be shown at once.</summary>
    public virtual bool BannerAdUnitReady(string unit) => false;

    public virtual void RequestBanner(string unit, BannerPosition position)
    {
        SDKBundleLogs.NotAvailable(this);
        BannerFailedToLoad.Raise(position);
    }

    public virtual void ShowBanner(string unit, BannerPosition position)
    {
        SDKBundleLogs.NotAvailable(this);
        BannerFailedToDisplay.Raise(position);
    }

    /// <summary>Takes the banner away, if there is one.</summary>
    public virtual void DestroyBanner(string unit, BannerPosition position)
    {
    }
}
