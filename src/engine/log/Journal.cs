namespace Engine.Log;

/// <summary>Writes log lines of the current host.</summary>
public static class Journal
{
    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Reports a failure that ended only what is named.</summary>
    public static void Error(string what, Exception exception) => Error($"{what}: {exception}");

    private static void Write(LogLevel level, string text) => Host.Current.Write(new LogLine(level, text));
}
