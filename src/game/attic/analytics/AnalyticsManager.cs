using Wicker.Models;

namespace Shaftwell.Attic;

/// <summary>An older way to tell services outside how the player gets on, in words of its own.</summary>
public sealed class AnalyticsManager(params IReadOnlyList<AnalyticExtension> extensions)
{
    /// <summary>Tells by itself of each level, and of each video if somebody plays them.</summary>
    public void Follow(IPlayerModel player, AdvertisingExtension? advertising)
    {
        player.Update.Add(change =>
        {
            if (change == nameof(player.Level))
            {
                LogLevelAchieved(player.Level);
            }
        });
        advertising?.OnReward.Add(LogRewarded);
    }

    public void LogLevelAchieved(int newLevel) =>
        LogEvent("level_achieved", new Dictionary<string, object> { ["new_level"] = newLevel });

    public void LogUnlockedUnit(string name) =>
        LogEvent("unlocked_unit", new Dictionary<string, object> { ["name"] = name });

    public void LogRewarded() => LogEvent("rewardedVideo_shown");

    public void LogEvent(string key, IReadOnlyDictionary<string, object>? parameters = null)
    {
        foreach (var extension in extensions)
        {
            extension.TrackEvent(key, parameters);
        }
    }
}
