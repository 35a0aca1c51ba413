using System.Globalization;
using Engine.Device;
using Wicker.Services;

namespace Shaftwell.Services;

/// <summary>
/// Something of which the player is reminded while the game stands still. When he leaves, its notices are sent; when he is
/// back, they are taken away, and after a kill the next start does so.
/// </summary>
/// <param name="channelID">The channel of all reminders.</param>
/// <param name="config">Its words and pictures.</param>
/// <param name="key">Under which its numbers are kept. Older versions know it, so it never changes.</param>
public abstract class PushNotification(string channelID, PushConfigs.Push config, string key)
{
    private static readonly Colour AccentColor = 0xFFB120;

    private readonly List<int> identifiers = [];

    [Inject] public PushNotificationService Service { get; set; } = null!;
    [Inject] public AppEventsProvider AppEvents { get; set; } = null!;

    /// <summary>Whether there is anything to remind him of. Asked each time he leaves.</summary>
    public abstract bool IsSuitsConditionsToSchedule { get; }

    private static Host Host => Host.Current;

    [PostConstruct]
    public virtual void PostConstruct()
    {
        EnableRemoveNotificationsWhenOutOfPause();
        RemoveOldNotifications();

        if (Service.IsNotificationsAllowed)
        {
            AppEvents.PauseEvent.Add(OnPause);
        }
        else
        {
            Service.OnAuthorizationRequestComplete.AddOnce(() => AppEvents.PauseEvent.Add(OnPause));
        }
    }

    /// <summary>Sends what shall come if the player stays away.</summary>
    public abstract void Schedule();

    /// <summary>Comes in a quarter of a minute, for whoever wants to see it.</summary>
    public void ScheduleCheat() => ScheduleDate("_cheat", Host.Clock.LocalNow.AddSeconds(15));

    public void ScheduleCheatOnPause() => AppEvents.PauseEvent.Add(isPaused =>
    {
        if (isPaused)
        {
            ScheduleCheat();
        }
    });

    /// <param name="suffix">Tells the log which one of several it is.</param>
    /// <param name="date">By the player's own clock.</param>
    protected void ScheduleDate(string suffix, DateTimeOffset date) =>
        Send(date, null, $"Scheduled date notification: {config.Id}{suffix} Date: {date:s}");

    protected void ScheduleRepeat(string suffix, TimeSpan interval) =>
        Send(null, interval, $"Scheduled repeat notification: {config.Id}{suffix} Interval: {interval}");

    private void OnPause(bool isPaused)
    {
        if (isPaused && IsSuitsConditionsToSchedule)
        {
            Schedule();
        }
    }

    private void Send(DateTimeOffset? date, TimeSpan? interval, string log)
    {
        // Leaving the game must always work, whatever a document says.
        if (config.Descriptions.Length == 0)
        {
            Journal.Warning($"The reminder \"{config.Id}\" has nothing to say.");
            return;
        }

        var notice = new Notice(
            channelID, config.GetTitle(), config.GetDescription(), config.SmallIcon, config.LargeIcon, AccentColor, date, interval);
        identifiers.Add(Host.Notices.Send(notice));
        SaveIdentifiers();
        Journal.Info($"[INFO] The Push Notification was scheduled: [{notice.Title}]. LOG [{log}]");
    }

    private void SaveIdentifiers() => Host.Preferences.SetString(key, string.Join(',', identifiers));

    private IEnumerable<int> GetSavedIdentifiers()
    {
        foreach (var piece in Host.Preferences.GetString(key).Split(','))
        {
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out var identifier))
            {
                yield return identifier;
            }
        }
    }

    private void RemoveOldNotifications()
    {
        foreach (var identifier in GetSavedIdentifiers())
        {
            Host.Notices.Cancel(identifier);
        }
    }

    private void EnableRemoveNotificationsWhenOutOfPause() => AppEvents.PauseEvent.Add(isPaused =>
    {
        if (!isPaused)
        {
            RemoveNotifications();
        }
    });

    private void RemoveNotifications()
    {
        identifiers.ForEach(Host.Notices.Cancel);
        identifiers.Clear();
    }
}
