/*
 * Carries a line's text with its severity from Journal to the host.
 */
namespace Engine.Log;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(LogLevel Level, string Text);
