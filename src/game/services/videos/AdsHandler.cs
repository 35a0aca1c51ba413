namespace Shaftwell.Services;

/// <summary>
/// Whoever plays the videos, and other ads if he has any. Each video that is shown ends with exactly one of
/// <see cref="RewardedVideoClosed"/> and <see cref="RewardedVideoFailedToShow"/>.
/// </summary>
public abstract partial class AdsHandler
{
    public Event AdsModuleInitialized { get; } = new();

    /// <summary>Raised with the reason. There are no videos in this run then.</summary>
    public Event<string> AdsModuleFailedToInitialize { get; } = new();

    public Event RewardedVideoLoaded { get; } = new();

    public Event RewardedVideoFailedToLoad { get; } = new();

    /// <summary>The video is on the screen.</summary>
    public Event RewardedVideoShown { get; } = new();

    public Event RewardedVideoFailedToShow { get; } = new();

    /// <summary>The player has followed what the video shows. The game's own films lead nowhere.</summary>
    public Event RewardedVideoClicked { get; } = new();

    /// <summary>The player has earned the reward; raised before the video closes.</summary>
    public Event RewardedVideoRewardUser { get; } = new();

    public Event RewardedVideoClosed { get; } = new();

    /// <summary>Whether videos can come at all just now.</summary>
    public virtual bool IsReachable => Host.Current.IsOnline;

    /// <param name="rewardedUnit">The name under which all videos with a reward are kept.</param>
    public abstract void InitializeAds(string rewardedUnit);

    /// <summary>Tells whether the player allows videos that know something of him.</summary>
    public virtual void GrantGDPR(bool isGranted)
    {
    }

    /// <summary>Whether a video can be shown at once.</summary>
    public abstract bool RVAdUnitReady(string rewardedUnit);

    /// <summary>Starts to load a video.</summary>
    public abstract void RequestRewardedVideo(string rewardedUnit);

    /// <param name="placement">What the place is called where the video was offered.</param>
    public abstract void ShowRewardedVideo(string placement);
}
