using Engine.Device;
using Engine.Input;
using EngineTests;
using Shaftwell.Core;
using Shaftwell.Progression;
using Shaftwell.Services;
using Shaftwell.Ui;

namespace GameTests.Services;

/// <summary>Which law holds for the player, and what he is asked.</summary>
public sealed class ConsentTests : RestartTests
{
    [Theory]
    [InlineData("""{"law":"GDPR"}""", GDPRState.NONCONSENTED, "GDPR")]
    [InlineData("""{"law":"CCPA"}""", GDPRState.NONCONSENTED, "CCPA")]
    [InlineData("""{"law":"NONE"}""", GDPRState.NOTCONCERNED, "NONE")]
    [InlineData("""{"law":"LGPD"}""", GDPRState.UNKNOWN, null)]
    [InlineData("{}", GDPRState.UNKNOWN, null)]
    [InlineData("<html>", GDPRState.UNKNOWN, null)]
    [InlineData(null, GDPRState.UNKNOWN, null)]
    public void OnlyAKnownLawIsKept(string? answer, GDPRState verdict, string? kept)
    {
        var web = new Oracle(answer);
        using var test = new TestHost(folder => new() { DataFolder = folder, Web = web });
        Assert.Equal([verdict, verdict], [Ask(), Ask()]);
        Assert.Equal(kept ?? " ", test.Host.Preferences.GetString("consent_law_name", " "));
        Assert.Equal(kept == null ? 2 : 1, web.Questions.Count);
        Assert.All(web.Questions, question => Assert.Equal("https://law.example/iploc/", question.AbsoluteUri));
    }

    [Fact]
    public void WhoeverIsProtectedAgreesOnceBeforeThereAreVideos()
    {
        using (var game = new GameRun(Folder))
        {
            game.Host.Preferences.SetString("consent_law_name", "GDPR");
            game.Start();
            var videos = game.Get<SDKBundleService>();
            var popup = game.Host.Scene.All<GDPRController>().Single();
            game.Open<MissionsPopupView>();
            game.Play(1);
            game.Press(Key.Back);
            Assert.True(game.IsOpen<MissionsPopupView>(), "He can't see it.");
            game.Tap("OK");
            Assert.False(popup.IsDestroyed);

            foreach (var choice in game.Host.Scene.All<ToggleView>().ToList())
            {
                Assert.False(videos.IsExecutable);
                game.Tap(choice);
                game.Play(0.5);
            }

            game.Tap("OK");
            Assert.True(popup.IsDestroyed);
            Assert.True(videos.HasVideoAd);
        }

        using var next = new GameRun(Folder);
        next.Play(7);
        Assert.Empty(next.Host.Scene.All<GDPRController>());
        Assert.True(next.Get<SDKBundleService>().HasVideoAd);
    }

    [Fact]
    public void SystemThatAsksByItselfIsAnsweredOnceForEver()
    {
        using var game = new GameRun();
        var tracking = new IDFATrackingManager();
        var answers = new List<string>();
        tracking.Finished.Add(answers.Add);
        tracking.HandleIOS14();
        tracking.HandleIOS14();
        Assert.Empty(answers);
        tracking.AuthorizationReceived(AuthorizationStatus.DENIED);
        tracking.AuthorizationReceived(AuthorizationStatus.AUTHORIZED);
        tracking.HandleIOS14();
        Assert.Equal(AuthorizationStatus.DENIED, tracking.AuthorizationStatusState);
        Assert.Equal(3, answers.Count);
    }

    private static GDPRState Ask()
    {
        var config = new GeneralConfig { LocationServiceURL = "https://law.example" };
        var manager = new GDPRManager(new IPGeolocationRequest(config), config);
        GDPRState? verdict = null;
        manager.GeolocRequestComplete.Add(state => verdict = state);
        manager.LaunchConsentManager();
        return verdict!.Value;
    }

    private sealed class Oracle(string? answer) : IWeb
    {
        public List<Uri> Questions { get; } = [];

        public Task<string> Read(Uri address)
        {
            Questions.Add(address);
            return answer == null
                ? Task.FromException<string>(new HttpRequestException("No answer."))
                : Task.FromResult(answer);
        }
    }
}
