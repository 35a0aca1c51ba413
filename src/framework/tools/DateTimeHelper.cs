namespace Wicker.Tools;

public static class DateTimeHelper
{
    /// <summary>Whole seconds since the beginning of 1970, the form in which moments are stored.</summary>
    public static long TotalSeconds(DateTime utc) => (long)(utc - DateTime.UnixEpoch).TotalSeconds;
}
