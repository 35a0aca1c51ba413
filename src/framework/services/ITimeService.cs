namespace Wicker.Services;

/// <summary>The game's clock: it remembers named moments and knows how long the player was away.</summary>
public interface ITimeService
{
    /// <summary>Seconds of the last absence.</summary>
    double LastOfflineTime { get; }

    /// <summary>
    /// Seconds of all absences together, for the log. Those from which the player comes back to a running game count twice:
    /// the end of the pause and the new focus both tell of them.
    /// </summary>
    double TotalOfflineTime { get; }

    /// <summary>Seconds since the beginning of 1970.</summary>
    double NowSeconds { get; }

    /// <summary>Whole days since the beginning of 1970.</summary>
    int NowDays { get; }

    /// <summary>Under which key the record is saved.</summary>
    string DataKey { get; }

    /// <summary>Begins to follow when the player leaves and comes back.</summary>
    void Init();

    /// <summary>Remembers this moment under a name.</summary>
    void SaveNow(string key, double secondsOffset = 0);

    void SaveNow(string key, int daysOffset);

    /// <summary>Below 0 when the device's clock was set back meanwhile.</summary>
    bool TryGetSecondsSince(string key, out double seconds);

    bool TryGetDaysSince(string key, out int days);

    void Restore(TimeData data);

    TimeData GetData();
}
