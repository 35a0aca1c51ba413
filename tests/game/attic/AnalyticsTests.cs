using System.Globalization;
using Shaftwell.Attic;
using Shaftwell.Core;

namespace GameTests.Attic;

public sealed class AnalyticsTests
{
    /// <summary>Whoever starts them gets what follows from an event, too.</summary>
    [Theory]
    [InlineData(1, "10th_rewarded, 10th_rv_first_48h")]
    [InlineData(49, "10th_rewarded")]
    public void ServicesOutsideHearWhoWatchesManyVideos(double hours, string followed)
    {
        using var game = new GameRun();
        var cloud = new CloudAnalyticsEventHandler();
        var metrics = new GameMetricsEventHandler
        {
            EventList = new HashSet<string>(["ad_rewarded_shown", "10th_rewarded", "10th_rv_first_48h"]),
        };
        var choosy = new InstallMetricsEventHandler { EventList = new HashSet<string>(["shop_open"]) };
        var start = game.Host.Clock.UtcSeconds - (hours * 3600);
        game.Host.Preferences.SetString(
            "TWC_SessionManager__firstRunTime", start.ToString(CultureInfo.InvariantCulture));
        var sender = new SessionEventSender(cloud, metrics, choosy);
        SessionEventManager.SetEventCounter("ad_rewarded_shown", 9);
        cloud.Extension.IsInitialize = false;
        sender.SendAnalytics("");
        sender.SendAnalytics("ad_rewarded_shown");
        game.Play(0.1);
        Assert.Equal("ad_rewarded_shown, " + followed, Heard("GameMetrics"));
        Assert.Empty(Heard("CloudAnalytics"));
        cloud.Extension.IsInitialize = true;
        Assert.Equal("debug_ad_rewarded_shown, ad_rewarded_shown, " + followed, Heard("CloudAnalytics"));
        Assert.Empty(Heard("InstallMetrics"));

        string Heard(string service) => string.Join(", ", game.Lines
            .Select(line => line.Text.Split($"{service}Extension hears of "))
            .Where(parts => parts.Length == 2)
            .Select(parts => parts[1]));
    }

    /// <summary>The first two days begin with the first start, even if nothing happens on it.</summary>
    [Fact]
    public void FirstStartCountsAndNotTheFirstEvent()
    {
        using var game = new GameRun();
        var sender = new SessionEventSender();
        game.Play(100, frame: 1);
        Assert.Equal(100, sender.TimeSinceFirstRun, 1.0);
        Assert.Equal(sender.FirstRunTime, new SessionEventSender().FirstRunTime);
    }

    [Fact]
    public void NothingIsLostThatOtherThreadsTellBeforeTheServiceIsReady()
    {
        using var game = new GameRun();
        var metrics = new GameMetricsExtension { IsInitialize = false };
        Parallel.For(0, 20_000, number => metrics.TrackEvent($"event {number}", null));
        var before = game.Lines.Count;
        metrics.IsInitialize = true;
        Assert.Equal(20_000, game.Lines.Count - before);
    }
}
