using System.Globalization;
using Shaftwell.Core;
using Wicker.Services;

namespace Shaftwell.Attic;

/// <summary>
/// Counts events and would pass them on to services outside. The game starts none: its events end in the log, see
/// <see cref="SessionEventManager"/>.
/// </summary>
public sealed class SessionEventSender(params IReadOnlyList<SessionEventHandler> sessionEventHandlers)
{
    private const string FirstRunTimeKey = "TWC_SessionManager__firstRunTime";

    /// <summary>When the player has first opened a game that has a sender, in seconds since the beginning of 1970.</summary>
    public double FirstRunTime { get; } = FindFirstRunTime();

    public double TimeSinceFirstRun => GetCurrentTimeUTC() - FirstRunTime;

    /// <summary>From any thread; the services hear of it within the next frames.</summary>
    public void SendAnalytics(string eventId, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (string.IsNullOrEmpty(eventId))
        {
            Journal.Error("SessionManager.SendAnalytics: eventId cannot be null!");
            return;
        }

        MainThreadDispatcher.Enqueue(() =>
        {
            var count = SessionEventManager.GetEventCount(eventId) + 1;
            SessionEventManager.SetEventCounter(eventId, count);

            foreach (var handler in sessionEventHandlers)
            {
                handler.OnEvent(eventId, parameters);
                handler.CheckEventDependencies(eventId, TimeSinceFirstRun, count);
            }
        });
    }

    private static double FindFirstRunTime()
    {
        var preferences = Host.Current.Preferences;

        if (!double.TryParse(preferences.GetString(FirstRunTimeKey), CultureInfo.InvariantCulture, out var time))
        {
            Journal.Info("SessionManager first run!");
            time = GetCurrentTimeUTC();
            preferences.SetString(FirstRunTimeKey, time.ToString(CultureInfo.InvariantCulture));
        }

        return time;
    }

    private static double GetCurrentTimeUTC() => Host.Current.Clock.UtcSeconds;
}
