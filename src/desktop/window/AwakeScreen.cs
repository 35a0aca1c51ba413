using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Shaftwell.Desktop;

/// <summary>
/// Keeps the screen from going dark while somebody watches the site at work, as players of films do. A game that was left
/// open behind other windows must not keep a laptop awake. Where nobody can be asked for that, the system decides.
/// </summary>
internal sealed partial class AwakeScreen
{
    private const string Service = "org.freedesktop.ScreenSaver";
    private const string Path = "/org/freedesktop/ScreenSaver";

    /// <summary>The wish of a Linux program holds until its connection ends.</summary>
    private Task<DBusConnection?> wish = Task.FromResult<DBusConnection?>(null);
    private bool wasAwake;

    [Flags]
    private enum Needs : uint
    {
        Display = 0x2,
        UntilNextCall = 0x80000000,
    }

    public void Keep(bool isAwake)
    {
        if (isAwake == wasAwake)
        {
            return;
        }

        wasAwake = isAwake;

        if (OperatingSystem.IsWindows())
        {
            _ = SetThreadExecutionState(isAwake ? Needs.Display | Needs.UntilNextCall : Needs.UntilNextCall);
        }
        else if (OperatingSystem.IsLinux() && DBusAddress.Session is { } address)
        {
            Drop(wish);
            wish = isAwake ? Ask(address) : Task.FromResult<DBusConnection?>(null);
        }
    }

    private static async void Drop(Task<DBusConnection?> wish) => (await wish.ConfigureAwait(false))?.Dispose();

    private static async Task<DBusConnection?> Ask(string address)
    {
        var connection = new DBusConnection(address);

        try
        {
            await connection.ConnectAsync().ConfigureAwait(false);
            await connection.CallMethodAsync(Describe(connection)).ConfigureAwait(false);
            return connection;
        }
        catch (Exception exception)
        {
            // Some desktops have no such service, and none is worth an ended game.
            Console.WriteLine($"The screen may go dark. {exception.Message}");
            connection.Dispose();
            return null;
        }
    }

    private static MessageBuffer Describe(DBusConnection connection)
    {
        using var writer = connection.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Path, Service, "Inhibit", "ss");
        writer.WriteString("Shaftwell");
        writer.WriteString("The site is at work");
        return writer.CreateMessage();
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(Needs needs);
}
