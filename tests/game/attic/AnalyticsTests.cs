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
        var sender = new SessionEventSender(cloud, metrics, choosy);
        var start = sender.FirstRunTime - (hours * 3600);
        game.Host.Preferences.SetString(
            "TWC_SessionManager__firstRunTime", start.ToString(CultureInfo.InvariantCulture));
        SessionEventManager.SetEventCounter("ad_rewarded_shown", 9);
        cloud.Extension.IsInitialize = false;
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
}
