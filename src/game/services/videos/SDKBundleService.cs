using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Services;

/// <summary>
/// The one door to videos that pay: tells whether there is one to watch, and shows it. Before the first one is loaded
/// the player must have answered what may be known about him.
/// </summary>
public sealed class SDKBundleService(
    SDKBundleManager bundle, VideoSupply supply, IRewarding rewarding, AppEventsProvider appEvents)
{
    private Flags state;
    private bool hasReward;
    private Action<bool>? callback;

    /// <summary>What has been reached on the way to the first video. Nothing of it is ever taken back.</summary>
    [Flags]
    private enum Flags
    {
        Uninitialized = 0,
        SetProtocols = 2,
        Fetched = 4,
        PolicyConfirmed = 8,
        IdfaPolicyConfirmed = 16,
        ModulesInitialized = 32,
        ModulesFailed = 64,
        CheckPolicy = 128,
        CheckIdfaPolicy = 256,
        Ready = 512,
    }

    /// <summary>Raised when a video was loaded or failed to load: <see cref="HasVideoAd"/> may have changed.</summary>
    public Event AvailableEvent => supply.Changed;

    /// <summary>A video is on the screen.</summary>
    public Event ShowEvent { get; } = new();

    /// <summary>A video was watched to its reward; raised before whoever asked for it hears so.</summary>
    public Event RewardEvent { get; } = new();

    /// <summary>Whether videos can come at all just now.</summary>
    public bool IsReachable => Ads.IsReachable;

    /// <summary>Whether a video can be watched at once.</summary>
    public bool HasVideoAd => supply.HasVideo;

    /// <summary>Whether everything is there that videos need.</summary>
    public bool IsExecutable =>
        state.HasFlag(Flags.PolicyConfirmed | Flags.IdfaPolicyConfirmed | Flags.ModulesInitialized);

    private AdsHandler Ads => bundle.AdsManager;

    public void Initialize() => StateMachine(Flags.SetProtocols);

    /// <summary>The game is there: if the player still has to be asked about his data, it is done now.</summary>
    public void CheckPrivacyPolicy() => StateMachine(Flags.CheckPolicy);

    /// <summary>Shows a video.</summary>
    /// <param name="placement">What the place is called where it was offered.</param>
    /// <param name="watched">
    /// Hears once whether the player earned the reward: at once if there is no video, else when it closes. Whoever asks while
    /// another video plays takes the place of who asked for that.
    /// </param>
    public void ShowAd(string placement, Action<bool> watched)
    {
        if (!IsExecutable || !HasVideoAd)
        {
            watched(false);
            return;
        }

        callback = watched;
        hasReward = false;

        // A lesson that began now would close the window that is to pay.
        rewarding.SetRewarding(this, true);
        Ads.ShowRewardedVideo(placement);
    }

    /// <summary>Goes one step on the way to the first video. Each is gone once; one may lead to the next.</summary>
    private void StateMachine(Flags flag)
    {
        if (state.HasFlag(flag))
        {
            return;
        }

        state |= flag;
        Journal.Info($"{nameof(SDKBundleService)} : {state}");

        switch (flag)
        {
            case Flags.SetProtocols:
                FollowBundle();
                bundle.SetProtocol();
                break;
            case Flags.PolicyConfirmed:
                StateMachine(Flags.CheckIdfaPolicy);
                break;
            case Flags.CheckIdfaPolicy:
                bundle.EnableIDFATracking(enable: true);
                break;
            case Flags.IdfaPolicyConfirmed:
                StateMachine(Flags.Fetched);
                break;
            case Flags.Fetched:
                FollowVideos();
                Ads.InitializeAds(supply.AdUnit);
                break;
            case Flags.CheckPolicy when !state.HasFlag(Flags.PolicyConfirmed):
                bundle.ShowGDPR();
                break;
            case Flags.Ready:
                supply.Begin();
                return;
        }

        if (IsExecutable)
        {
            StateMachine(Flags.Ready);
        }
    }

    private void FollowBundle()
    {
        bundle.StatusFetched.Add(shouldAsk =>
        {
            if (!shouldAsk)
            {
                StateMachine(Flags.PolicyConfirmed);
            }
        });
        bundle.GDPRPopupAccepted.Add(() => StateMachine(Flags.PolicyConfirmed));
        bundle.IDFAProcessFinished.Add(_ => StateMachine(Flags.IdfaPolicyConfirmed));
    }

    private void FollowVideos()
    {
        Ads.AdsModuleInitialized.Add(() => StateMachine(Flags.ModulesInitialized));
        Ads.AdsModuleFailedToInitialize.Add(error =>
        {
            StateMachine(Flags.ModulesFailed);
            Journal.Error(error);
        });
        Ads.RewardedVideoShown.Add(ShowEvent.Raise);
        Ads.RewardedVideoRewardUser.Add(() => hasReward = true);
        Ads.RewardedVideoFailedToShow.Add(RewardedVideoFailedToShow);

        // Not a moment later: if the game is killed then, what the player has earned is kept already.
        Ads.RewardedVideoClosed.Add(Answer);
        appEvents.QuitEvent.Add(Quitting);
    }

    private void RewardedVideoFailedToShow()
    {
        Journal.Warning($"{nameof(SDKBundleService)} RV FailedToShow: {supply.AdUnit}");
        hasReward = false;
        Answer();
    }

    /// <summary>Whoever closes the game at the end of a video has earned its reward, too.</summary>
    private void Quitting()
    {
        if (hasReward)
        {
            Answer();
        }
    }

    private void Answer()
    {
        var (watched, isEarned) = (callback, hasReward);
        (callback, hasReward) = (null, false);

        if (isEarned)
        {
            RewardEvent.Raise();
        }

        watched?.Invoke(isEarned);
        supply.LoadVideo();

        // Whoever hears that it is over may have asked for the next one already.
        rewarding.SetRewarding(this, callback != null);
    }
}
