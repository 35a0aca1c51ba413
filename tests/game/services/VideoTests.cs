using Engine.Canvas;
using Engine.Input;
using Shaftwell.Core;
using Shaftwell.Rewards;
using Shaftwell.Services;
using Shaftwell.Ui;

namespace GameTests.Services;

/// <summary>A window that offers a film, from its button to the reward.</summary>
public sealed class VideoTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly RVButtonView film = new();
    private readonly VideoButton button;
    private readonly CandyButton other = new() { Text = "No" };
    private readonly Offer offer = new();
    private readonly List<bool> claims = [];

    public VideoTests() => button = new VideoButton { film };

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(14, false)]
    [InlineData(16, true)]
    public void OnlyAWholeFilmPaysAsSoonAsItCloses(double seconds, bool pays)
    {
        Open();
        game.Tap(button);
        Assert.False(other.IsUsable);
        game.Play(seconds, 0.02);
        Press(Key.Back);
        Assert.Empty(claims);
        Assert.True(game.Get<IRewarding>().IsRewardingNow, "A lesson could begin and close the window that pays.");
        var isClosed = false;
        game.Get<AdsHandler>().RewardedVideoClosed.Add(() => isClosed = true);

        while (!isClosed)
        {
            game.Host.Step(0.02);
        }

        Assert.Equal([pays], claims);
        Assert.True(other.IsUsable && button.IsUsable);
        Assert.False(game.Get<IRewarding>().IsRewardingNow);
        game.Play(5);
        Assert.Equal([pays], claims);
        Assert.Empty(game.Host.Scene.All<RewardFilm>());
        Assert.Equal(pays, film.IsAdWatched);
        Assert.False(offer.IsDestroyed);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void NextFilmLeavesTheFirstItsReward()
    {
        Open();
        var service = game.Get<SDKBundleService>();
        service.ShowAd("first", claims.Add);
        game.Play(16);
        Press(Key.Back);
        game.Play(0.3);
        service.ShowAd("second", watched => claims.Add(!watched));
        game.Play(1);
        Assert.Equal([true], claims);
        Press(Key.Back);
        game.Play(1);
        Assert.Equal([true, true], claims);
    }

    [Fact]
    public void FilmAndChestDoNotEndEachOther()
    {
        Open();
        var chests = game.Get<ChestRewardCollectionModel>();
        chests.IsRewardingNow = true;
        game.Get<SDKBundleService>().ShowAd("first", claims.Add);
        game.Play(16);
        Press(Key.Back);
        game.Play(1);
        Assert.Equal([true], claims);
        Assert.True(chests.IsRewardingNow);
        game.Get<SDKBundleService>().ShowAd("second", claims.Add);
        chests.IsRewardingNow = false;
        Assert.True(chests.IsRewardingNow);
    }

    [Fact]
    public void FailedLoadsAreRepeatedEverLaterUntilTheOpenButtonWakes()
    {
        var ads = new StubbornAds();
        game.Get<SDKBundleManager>().AdsManager = ads;
        Open();
        Assert.Equal(VideoState.Loading, button.State);
        game.Play(200, 0.1);
        var waits = ads.Requests.Zip(ads.Requests.Skip(1), (first, second) => Math.Round(second - first));
        Assert.Equal([2, 4, 8, 16, 32, 64, 64], waits);
        Assert.Equal(VideoState.Ready, button.State);

        // It can't be shown after all.
        game.Tap(button);
        game.Play(1);
        Assert.Equal([false], claims);
        Assert.False(game.Get<IRewarding>().IsRewardingNow);
        ads.GoOffline();
        ads.RewardedVideoFailedToLoad.Raise();
        Assert.Equal(VideoState.Offline, button.State);
    }

    [Fact]
    public void OtherAdsFailAtOnceAndSayWhy()
    {
        var ads = game.Get<AdsHandler>();
        var heard = new List<string>();
        ads.InterstitialAdFailedToLoad.Add(() => heard.Add("page not loaded"));
        ads.InterstitialAdFailedToShow.Add(() => heard.Add("page not shown"));
        ads.BannerFailedToDisplay.Add(position => heard.Add($"no banner {position}"));
        ads.RequestInterstitial("pause");
        ads.ShowInterstitial("pause");
        ads.ShowBanner("foot", BannerPosition.BOTTOM);
        Assert.False(ads.InterAdUnitReady("pause") || ads.BannerAdUnitReady("foot"));
        Assert.Equal(["page not loaded", "page not shown", "no banner BOTTOM"], heard);
        Assert.Contains(game.Lines, line => line.Text.EndsWith("AdsHandler.ShowBanner is not available on this device."));
    }

    private void Open()
    {
        game.Start();
        var window = new WindowFrame { View = offer, Content = { button, other } };
        game.Root.SceneObject.Add(new CanvasLayer { Content = { window } });
        game.Play(0.1);
        film.OnClaim.Add(claims.Add);
        film.SetPlacement(RVPlacement.income, RVParameter.Icon);
    }

    private void Press(Key key)
    {
        game.Host.Input.Press(key);
        game.Host.Step(0.01);
        game.Host.Input.Release(key);
        game.Host.Step(0.01);
    }

    private sealed class Offer : BaseWindow;

    /// <summary>Has no video until it was asked eight times.</summary>
    private sealed class StubbornAds : AdsHandler
    {
        private bool isReachable = true;

        public List<double> Requests { get; } = [];

        public override bool IsReachable => isReachable;

        public override void InitializeAds(string rewardedUnit) => AdsModuleInitialized.Raise();

        public override bool RVAdUnitReady(string rewardedUnit) => Requests.Count == 8;

        public override void RequestRewardedVideo(string rewardedUnit)
        {
            Requests.Add(Engine.Host.Current.Clock.Time);
            (Requests.Count == 8 ? RewardedVideoLoaded : RewardedVideoFailedToLoad).Raise();
        }

        public override void ShowRewardedVideo(string placement) => RewardedVideoFailedToShow.Raise();

        public void GoOffline() => isReachable = false;
    }
}
