using Wicker.Services;

namespace Shaftwell.Core;

/// <inheritdoc cref="ITimeService"/>
public sealed class TimeService(SaveTimeDataSignal saveTimeDataSignal, AppEventsProvider appEvents) : ITimeService
{
    private const string EnterOfflineTimeKey = "_system_EOT";
    private const double SecondsInDay = 24 * 60 * 60;

    // Seconds since 1970.
    private readonly OrderedDictionary<string, double> savedTime = [];
    private bool initialized;

    public double LastOfflineTime { get; private set; }

    public double TotalOfflineTime { get; private set; }

    public double NowSeconds => Host.Current.Clock.UtcSeconds;

    public int NowDays => (int)(NowSeconds / SecondsInDay);

    public string DataKey => "TimeData";

    public void Init()
    {
        if (initialized)
        {
            return;
        }

        initialized = true;
        appEvents.FocusEvent.Add(hasFocus => Switch(online: hasFocus));
        appEvents.PauseEvent.Add(isPaused => Switch(online: !isPaused));
        appEvents.QuitEvent.Add(GoOffline);
        ComeBack();
    }

    public void SaveNow(string key, double secondsOffset = 0)
    {
        savedTime[key] = NowSeconds + secondsOffset;
        Save();
    }

    public void SaveNow(string key, int daysOffset) => SaveNow(key, daysOffset * SecondsInDay);

    public bool TryGetSecondsSince(string key, out double seconds)
    {
        var known = savedTime.TryGetValue(key, out var moment);
        seconds = known ? NowSeconds - moment : 0;
        return known;
    }

    public bool TryGetDaysSince(string key, out int days)
    {
        var known = TryGetSecondsSince(key, out var seconds);
        days = (int)(seconds / SecondsInDay);
        return known;
    }

    public void Restore(TimeData data)
    {
        TotalOfflineTime = data.TotalOfflineTime;

        // A record that was cut short gives what is complete of it.
        foreach (var (key, seconds) in (data.SavedTimeKeys ?? []).Zip(data.SavedTimeValues ?? []))
        {
            if (!string.IsNullOrEmpty(key))
            {
                savedTime[key] = seconds;
            }
        }
    }

    public TimeData GetData() => new()
    {
        TotalOfflineTime = TotalOfflineTime,
        SavedTimeKeys = [.. savedTime.Keys],
        SavedTimeValues = [.. savedTime.Values],
    };

    private void Switch(bool online)
    {
        if (online)
        {
            ComeBack();
        }
        else
        {
            GoOffline();
        }
    }

    private void GoOffline() => SaveNow(EnterOfflineTimeKey);

    private void ComeBack()
    {
        if (!TryGetSecondsSince(EnterOfflineTimeKey, out var seconds))
        {
            return;
        }

        LastOfflineTime = seconds;
        TotalOfflineTime += seconds;
        Save();
    }

    private void Save()
    {
        saveTimeDataSignal.Dispatch();
        Journal.Info("Saving time data.");
    }
}
