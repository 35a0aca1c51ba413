using System.Runtime.InteropServices;

namespace Shaftwell.Desktop;

/// <summary>Asks the system for the player's language, which the runtime must not know: numbers stay as they are.</summary>
internal static partial class SystemLanguage
{
    private const int LongestName = 85;

    /// <summary>Such as "de-AT"; English where the system does not say.</summary>
    public static string Find()
    {
        if (OperatingSystem.IsWindows())
        {
            var name = new char[LongestName];
            var length = GetUserDefaultLocaleName(name, name.Length);
            return length > 1 ? new string(name, 0, length - 1) : "en";
        }

        var setting = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }
            .Select(Environment.GetEnvironmentVariable)
            .FirstOrDefault(value => !string.IsNullOrEmpty(value));
        return setting is null or "C" or "POSIX" ? "en" : setting.Split('.')[0].Replace('_', '-');
    }

    [LibraryImport("kernel32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName([Out] char[] name, int length);
}
