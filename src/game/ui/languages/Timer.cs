namespace Shaftwell.Ui;

/// <summary>Tells how much time is left.</summary>
public static class Timer
{
    private const string Seconds = "time_seconds_short";

    /// <summary>The units that are told; larger ones are left out, not added.</summary>
    public enum TimeFormat
    {
        DayHour = 0,
        DayHourMin = 1,
        HourMin = 2,
        MinSec = 3,
    }

    /// <summary>For example "1d 5h", in the player's language.</summary>
    public static string GetRemainingTimeFormat(TimeSpan time, TimeFormat format) =>
        Join(PartsOf(time, format));

    /// <summary>The same numbers in a sentence with a place for each.</summary>
    public static string GetRemainingTimeFormat(TimeSpan time, TimeFormat format, string sentence) =>
        string.Format(sentence, [.. PartsOf(time, format).Select(part => (object)part.Amount)]);

    /// <summary>The two largest units, without those that say nothing: "1d 5h", "2h", "59s".</summary>
    public static string FormatTime(double seconds)
    {
        var time = TimeSpan.FromSeconds(seconds);
        return Join(PartsOf(time, LargestOf(time)).Where(static part => part.Amount > 0 || part.Key == Seconds));
    }

    /// <summary>About how long something lasts, as one says it: "19s", "5m", "17m".</summary>
    public static string FormatRound(double seconds)
    {
        var time = TimeSpan.FromSeconds(seconds < 60 ? seconds : 60 * Math.Round(seconds / 60));
        return Join(PartsOf(time, LargestOf(time)).Where(static part => part.Amount > 0));
    }

    /// <summary>The two largest units as a clock shows them that runs down: "1d 5h", "03h 07m", "04m 09s".</summary>
    public static string GetTimerString(TimeSpan time)
    {
        var digits = time.Days > 0 ? "0" : "00";
        return string.Join(' ', PartsOf(time, LargestOf(time)).Select(
            part => part.Amount.ToString(digits) + Localization.GetTranslation(part.Key)));
    }

    private static TimeFormat LargestOf(TimeSpan time) =>
        time.Days > 0 ? TimeFormat.DayHour : time.Hours > 0 ? TimeFormat.HourMin : TimeFormat.MinSec;

    private static string Join(IEnumerable<(int Amount, string Key)> parts) =>
        string.Join(' ', parts.Select(static part => part.Amount + Localization.GetTranslation(part.Key)));

    private static (int Amount, string Key)[] PartsOf(TimeSpan time, TimeFormat format)
    {
        var days = (time.Days, "time_days_short");
        var hours = (time.Hours, "time_hours_short");
        var minutes = (time.Minutes, "time_minutes_short");
        var seconds = (time.Seconds, Seconds);
        return format switch
        {
            TimeFormat.DayHour => [days, hours],
            TimeFormat.DayHourMin => [days, hours, minutes],
            TimeFormat.HourMin => [hours, minutes],
            _ => [minutes, seconds],
        };
    }
}
