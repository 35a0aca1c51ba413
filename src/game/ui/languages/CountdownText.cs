using System.Globalization;

namespace Shaftwell.Ui;

/// <summary>How clocks that run down write the seconds that are left.</summary>
public static class CountdownText
{
    private const string Endless = "-1:99:-1";

    /// <summary>For example "04:05", or "01:02:03" from an hour on. Days are told as hours.</summary>
    public static string Full(float seconds) => Write(seconds, @"\:mm\:ss");

    /// <summary>The same, but from an hour on without the seconds: "01:02".</summary>
    public static string Short(float seconds) => Write(seconds, @"\:mm");

    /// <summary>For example "4:05" or "75:04": hours are told as minutes.</summary>
    public static string Minutes(float seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    private static string Write(float seconds, string afterHours)
    {
        if (seconds >= TimeSpan.MaxValue.TotalSeconds)
        {
            return Endless;
        }

        var time = TimeSpan.FromSeconds(seconds);
        return time.TotalHours < 1
            ? time.ToString(@"mm\:ss", CultureInfo.InvariantCulture)
            : $"{(int)time.TotalHours:00}{time.ToString(afterHours, CultureInfo.InvariantCulture)}";
    }
}
