namespace Shaftwell.Core;

/// <summary>
/// Takes what is worth knowing about how the game is played, in the words of <see cref="ShaftwellEventList"/>. It only writes
/// it to the log.
/// </summary>
public static class SessionEventManager
{
    private const string EventCounterPrefix = "TWC_SessionManager_eventCounter_";

    public static void OnEvent(string eventId, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (string.IsNullOrEmpty(eventId))
        {
            Journal.Error("SessionManager.OnEvent: eventId cannot be null!");
            return;
        }

        var list = parameters == null
            ? "none"
            : string.Join(", ", parameters.Select(parameter => $"{parameter.Key}: {parameter.Value}"));
        Journal.Info($"SessionManager.OnEvent, eventId: {eventId}, params: {list}");
    }

    /// <summary>Notes what holds for the player and not just for one event.</summary>
    public static void SetUserProperty(string name, string value) =>
        Journal.Info($"SessionManager.SetUserProperty, {name}: {value}");

    /// <summary>How often an event has been counted, in all sessions.</summary>
    public static int GetEventCount(string eventId) => Host.Current.Preferences.GetInt(EventCounterPrefix + eventId);

    public static void SetEventCounter(string eventId, int count) =>
        Host.Current.Preferences.SetInt(EventCounterPrefix + eventId, count);
}
