using Contexts.Injection;
using Engine;
using Wicker.Services;

namespace Shaftwell.Core;

/// <inheritdoc cref="ITimeService"/>
public sealed class TimeService : ITimeService
{
    private const string EnterOfflineTimeKey = "_system_EOT";

    private readonly OrderedDictionary<string, TimeSpan> savedTime = [];
    private bool initialized;

    [Inject]
    public SaveTimeDataSignal SaveTimeDataSignal { get; set; } = null!;

    [Inject]
    public AppEventsProvider AppEvents { get; set; } = null!;

    public double LastOfflineTime { get; private set; }

    public double TotalOfflineTime { get; private set; }

    public double NowSeconds => Now.TotalSeconds;

    public int NowDays => Now.Days;

    public string DataKey => "TimeData";

    private static TimeSpan Now => Host.Current.Clock.UtcNow - DateTime.UnixEpoch;

    public void Init()
    {
        if (initialized)
        {
            return;
        }

        initialized = true;
        AppEvents.FocusEvent.Add(hasFocus => Switch(online: hasFocus));
        AppEvents.PauseEvent.Add(isPaused => Switch(online: !isPaused));
        AppEvents.QuitEvent.Add(GoOffline);
        ComeBack();
    }

    public void SaveNow(string key, double secondsOffset = 0) => Save(key, Now + TimeSpan.FromSeconds(secondsOffset));

    public void SaveNow(string key, int daysOffset) => Save(key, Now + TimeSpan.FromDays(daysOffset));

    public bool TryGetSecondsSince(string key, out double seconds)
    {
        var known = savedTime.TryGetValue(key, out var moment);
        seconds = known ? (Now - moment).TotalSeconds : 0;
        return known;
    }

    public bool TryGetDaysSince(string key, out int days)
    {
        var known = TryGetSecondsSince(key, out var seconds);
        days = TimeSpan.FromSeconds(seconds).Days;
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
                savedTime[key] = TimeSpan.FromSeconds(seconds);
            }
        }
    }

    public TimeData GetData() => new()
    {
        TotalOfflineTime = TotalOfflineTime,
        SavedTimeKeys = [.. savedTime.Keys],
        SavedTimeValues = [.. savedTime.Values.Select(moment => moment.TotalSeconds)],
    };

    private void Save(string key, TimeSpan moment)
    {
        savedTime[key] = moment;
        SaveTimeDataSignal.Dispatch();
    }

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
        SaveTimeDataSignal.Dispatch();
    }
}
