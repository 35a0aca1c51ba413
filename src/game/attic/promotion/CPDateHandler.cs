using System.Globalization;

namespace Shaftwell.Attic;

/// <summary>The kit's dates: texts in universal time, as they stand in its records.</summary>
public static class CPDateHandler
{
    private const string Form = "yyyy/MM/dd HH:mm:ss";

    public static string CurrentDate => Write(Host.Current.Clock.UtcNow);

    /// <summary>Stands for "never".</summary>
    public static string MinValueDate { get; } = Write(DateTime.MinValue);

    /// <summary>A text that is no date counts as now.</summary>
    public static DateTime DateFromString(string text)
    {
        if (TryRead(text, out var date))
        {
            return date;
        }

        CPLog.LogWarning("Raw Date string have incorrect format, returning UTC CurrentDate.");
        return Host.Current.Clock.UtcNow;
    }

    public static bool TryRead(string text, out DateTime date) => DateTime.TryParse(
        text,
        CultureInfo.InvariantCulture,
        DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
        out date);

    /// <summary>Whether at least so many hours have gone by since then.</summary>
    public static bool HoursDifferenceWithNow(string date, int hours) =>
        HoursDifferenceBetween(DateFromString(date), Host.Current.Clock.UtcNow) >= hours;

    private static double HoursDifferenceBetween(DateTime from, DateTime to) => (to - from).TotalHours;

    private static string Write(DateTime date) => date.ToString(Form, CultureInfo.InvariantCulture);
}
