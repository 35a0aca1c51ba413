using Engine;
using Engine.Events;

namespace Shaftwell.Services;

/// <summary>The one door to videos that pay: tells whether there is one to watch, and shows it.</summary>
public sealed class SDKBundleService
{
    /// <summary>Raised when <see cref="HasVideoAd"/> may have changed.</summary>
    public Event AvailableEvent { get; } = new();

    public bool HasVideoAd => false;

    /// <summary>Whether videos can come at all.</summary>
    public bool IsReachable => Host.Current.IsOnline;

    public void Initialize()
    {
    }

    /// <summary>Nothing leaves this machine, so there is nothing to consent to.</summary>
    public void CheckPrivacyPolicy()
    {
    }

    /// <summary>Shows a video.</summary>
    /// <param name="placement">What the video network calls the place where it is offered.</param>
    /// <param name="watched">Hears once whether the player earned the reward; at once if there is no video.</param>
    public void ShowAd(string placement, Action<bool> watched) => watched(false);
}
