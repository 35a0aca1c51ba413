namespace Shaftwell.Attic;

/// <summary>Hands what a service outside wants to hear to the way that leads there.</summary>
public abstract class AnalyticsEventHandler<T> : SessionEventHandler
    where T : AnalyticExtension, new()
{
    public T Extension { get; } = new();

    protected override void LogEvent(string eventId, IReadOnlyDictionary<string, object>? parameters) =>
        Extension.TrackEvent(eventId, parameters);
}

public sealed class AttributionEventHandler : AnalyticsEventHandler<AttributionExtension>;

public sealed class SocialNetworkEventHandler : AnalyticsEventHandler<SocialNetworkExtension>;

public sealed class GameMetricsEventHandler : AnalyticsEventHandler<GameMetricsExtension>;

public sealed class InstallMetricsEventHandler : AnalyticsEventHandler<InstallMetricsExtension>;

/// <summary>Hears of each video twice, so that its figures can be compared with those of who pays for them.</summary>
public sealed class CloudAnalyticsEventHandler : AnalyticsEventHandler<CloudAnalyticsExtension>
{
    protected override void LogEvent(string eventId, IReadOnlyDictionary<string, object>? parameters)
    {
        if (eventId == "ad_rewarded_shown")
        {
            base.LogEvent("debug_" + eventId, parameters);
        }

        base.LogEvent(eventId, parameters);
    }
}
