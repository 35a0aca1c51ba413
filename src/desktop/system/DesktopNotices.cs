using System.Collections.Concurrent;
using Engine.Device;
using Tmds.DBus.Protocol;

namespace Shaftwell.Desktop;

/// <summary>
/// Hands notices to the desktop of a Linux machine. Other systems have no such service that could be spoken to without
/// an installed program; there the game tells what was due when the player is back.
/// </summary>
internal sealed class DesktopNotices(string address) : INoticeDesk
{
    private const string Service = "org.freedesktop.Notifications";
    private const string Path = "/org/freedesktop/Notifications";

    /// <summary>The desktop chooses how long it shows one.</summary>
    private const int UsualTime = -1;

    /// <summary>The desktop has numbers of its own.</summary>
    private readonly ConcurrentDictionary<int, uint> numbers = [];

    private Task<DBusConnection>? connecting;

    public static INoticeDesk Find() =>
        OperatingSystem.IsLinux() && DBusAddress.Session is { } address
            ? new DesktopNotices(address)
            : new NotedNotices { IsThere = false };

    public async Task<bool> Show(int id, Notice notice, NoticeChannel channel)
    {
        try
        {
            var connection = await Connect().ConfigureAwait(false);
            numbers[id] = await connection.CallMethodAsync(
                Describe(connection, notice, channel), static (reply, _) => reply.GetBodyReader().ReadUInt32())
                .ConfigureAwait(false);
            return true;
        }
        catch (Exception exception)
        {
            // Some desktops have no such service, and none is worth an ended game.
            Console.WriteLine($"The desktop shows no notices. {exception.Message}");
            connecting = null;
            return false;
        }
    }

    public async void Withdraw(int id)
    {
        if (!numbers.TryRemove(id, out var number))
        {
            return;
        }

        try
        {
            var connection = await Connect().ConfigureAwait(false);
            await connection.CallMethodAsync(Close(connection, number)).ConfigureAwait(false);
        }
        catch (Exception)
        {
            // The player has closed it himself.
        }
    }

    private Task<DBusConnection> Connect() => connecting ??= Open();

    private async Task<DBusConnection> Open()
    {
        var connection = new DBusConnection(address);
        await connection.ConnectAsync().ConfigureAwait(false);
        return connection;
    }

    private MessageBuffer Describe(DBusConnection connection, Notice notice, NoticeChannel channel)
    {
        using var writer = connection.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Path, Service, "Notify", "susssasa{sv}i");
        writer.WriteString("Shaftwell");
        writer.WriteUInt32(0);
        writer.WriteString(PathOf(notice.SmallIcon));
        writer.WriteString(notice.Title);
        writer.WriteString(notice.Text);
        writer.WriteArray(Array.Empty<string>());
        writer.WriteDictionary(new Dictionary<string, VariantValue>
        {
            ["urgency"] = (byte)(channel.Importance > Importance.Low ? 1 : 0),
            ["image-path"] = PathOf(notice.LargeIcon),
        });
        writer.WriteInt32(UsualTime);
        return writer.CreateMessage();
    }

    private static MessageBuffer Close(DBusConnection connection, uint number)
    {
        using var writer = connection.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Path, Service, "CloseNotification", "u");
        writer.WriteUInt32(number);
        return writer.CreateMessage();
    }

    private static string PathOf(string icon) =>
        System.IO.Path.Combine(AppContext.BaseDirectory, "resources", "sprites", "icons", $"{icon}.svg");
}
