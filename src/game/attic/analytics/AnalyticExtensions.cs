using System.Globalization;

namespace Shaftwell.Attic;

// The services outside, one a line. They differ in nothing but their names until there is something behind them.

public sealed class SocialNetworkExtension : AnalyticExtension;

public sealed class CloudAnalyticsExtension : AnalyticExtension;

public sealed class GameMetricsExtension : AnalyticExtension;

public sealed class InstallMetricsExtension : AnalyticExtension;

/// <summary>Where the player came from is known to a service of the bundle, which wants plain texts.</summary>
public sealed class AttributionExtension : AnalyticExtension
{
    private readonly AttributionManager manager = new();

    protected override void LogEvent(string key, IReadOnlyDictionary<string, object>? parameters) => manager.TrackEvent(
        key,
        (parameters ?? new Dictionary<string, object>())
            .ToDictionary(entry => entry.Key, entry => Convert.ToString(entry.Value, CultureInfo.InvariantCulture) ?? ""));
}
