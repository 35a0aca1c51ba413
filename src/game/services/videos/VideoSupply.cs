using Wicker.Services;

namespace Shaftwell.Services;

/// <summary>
/// Sees to it that a video is at hand: loads the next one, tries again when that has failed, and as soon as a lost network is
/// back.
/// </summary>
public sealed class VideoSupply(CoroutineProvider provider, IRemoteConfig remoteConfig, SDKBundleManager bundle)
{
    /// <summary>The name of all videos with a reward, unless the configuration knows another one.</summary>
    public const string DefaultUnit = "5f2c81d07ae9b364";

    /// <summary>Under which the configuration would know it.</summary>
    public const string UnitKey = "max_mediation_id";

    private const double CheckNetworkStateTimeStep = 5;
    private const int MostDoublings = 6;

    private Routine? retry;
    private int attempt;

    /// <summary>Raised when a video was loaded or failed to load: <see cref="HasVideo"/> may have changed.</summary>
    public Event Changed { get; } = new();

    /// <summary>Whether a video can be watched at once.</summary>
    public bool HasVideo
    {
        get
        {
            try
            {
                return Ads.RVAdUnitReady(AdUnit);
            }
            catch (Exception exception)
            {
                Journal.Warning($"Nobody knows whether there is a video. {exception.Message}");
                return false;
            }
        }
    }

    public string AdUnit => remoteConfig.TryGet<string>(UnitKey, out var unit) ? unit : DefaultUnit;

    private AdsHandler Ads => bundle.AdsManager;

    /// <summary>Loads the first one. Whoever plays them must be ready by now.</summary>
    public void Begin()
    {
        Ads.RewardedVideoLoaded.Add(RewardedVideoLoaded);
        Ads.RewardedVideoFailedToLoad.Add(RewardedVideoFailedToLoad);
        LoadVideo();
        provider.StartCoroutine(WatchNetwork());
    }

    /// <summary>Loads the next one, if there is none.</summary>
    public void LoadVideo()
    {
        if (!HasVideo)
        {
            Ads.RequestRewardedVideo(AdUnit);
        }
    }

    private IEnumerator<Wait> WatchNetwork()
    {
        var wasConnected = true;

        while (true)
        {
            yield return Wait.Seconds(CheckNetworkStateTimeStep);
            var isConnected = Ads.IsReachable;

            if (isConnected && !wasConnected)
            {
                LoadVideo();
            }

            wasConnected = isConnected;
        }
    }

    private void RewardedVideoLoaded()
    {
        Journal.Info($"{nameof(SDKBundleService)} RV Loaded: {AdUnit}, Attempts: {attempt}");
        attempt = 0;
        Changed.Raise();
    }

    /// <summary>Tries again, after twice the time at each further failure, up to a minute.</summary>
    private void RewardedVideoFailedToLoad()
    {
        Changed.Raise();
        attempt++;
        var delay = 1 << Math.Min(attempt, MostDoublings);
        Journal.Warning($"{nameof(SDKBundleService)} RV FailedToLoad: {AdUnit}. Retry delay: {delay}");
        retry?.Stop();
        retry = provider.StartCoroutine(LoadLater(delay));
    }

    private IEnumerator<Wait> LoadLater(double delay)
    {
        yield return Wait.Seconds(delay);
        LoadVideo();
    }
}
