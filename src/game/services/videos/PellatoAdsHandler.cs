using Shaftwell.Core;

namespace Shaftwell.Services;

/// <summary>Plays the game's own little films. They need no network, and none is ever used up.</summary>
public sealed class PellatoAdsHandler : AdsHandler
{
    private bool isLoaded;
    private bool isShowing;

    [Inject] public SettingsConfig Settings { get; set; } = null!;

    public override bool IsReachable => true;

    public override void InitializeAds(string rewardedUnit) => AdsModuleInitialized.Raise();

    public override bool RVAdUnitReady(string rewardedUnit) => isLoaded;

    public override void RequestRewardedVideo(string rewardedUnit)
    {
        isLoaded = true;
        RewardedVideoLoaded.Raise();
    }

    public override void ShowRewardedVideo(string placement)
    {
        if (isShowing)
        {
            return;
        }

        Settings.TryGetValue<double>("rewarded_video_seconds", out var length);
        var seconds = Math.Clamp(length, RewardFilm.Shortest, RewardFilm.Longest);
        var film = new RewardFilm(StoryBook.Next(seconds), seconds);
        film.Earned.Add(RewardedVideoRewardUser.Raise);
        film.Closed.Add(Close);
        Host.Current.Scene.Add(film);
        isShowing = true;
        RewardedVideoShown.Raise();
    }

    private void Close()
    {
        isShowing = false;
        RewardedVideoClosed.Raise();
    }
}
