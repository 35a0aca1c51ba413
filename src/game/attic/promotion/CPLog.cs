namespace Shaftwell.Attic;

/// <summary>From which weight on the kit's lines are written.</summary>
public enum CPLogLevel
{
    ALL = 0,
    INFO = 1,
    DEBUG = 2,
    ERROR = 3,
    OFF = 4,
}

/// <summary>The kit's lines in the journal; it can be told to say less.</summary>
public static class CPLog
{
    private const string Prefix = "CPLog : ";

    private static readonly PerHost<CPLogLevel> Level = new(static () => CPLogLevel.ALL);

    public static CPLogLevel LogLevel => Level.Value;

    public static void SetLogLevel(CPLogLevel level) => Level.Value = level;

    public static void Log(string text, CPLogLevel level = CPLogLevel.INFO)
    {
        if (level >= LogLevel)
        {
            Journal.Info(Prefix + text);
        }
    }

    public static void LogWarning(string text)
    {
        if (LogLevel <= CPLogLevel.DEBUG)
        {
            Journal.Warning(Prefix + text);
        }
    }

    public static void LogError(string text)
    {
        if (LogLevel <= CPLogLevel.ERROR)
        {
            Journal.Error(Prefix + text);
        }
    }
}
