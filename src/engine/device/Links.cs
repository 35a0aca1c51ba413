using System.Diagnostics;
using Engine.Log;

namespace Engine.Device;

/// <summary>Opens web pages and mails outside the game.</summary>
public abstract class Links
{
    /// <summary>Opens the address if it is one of the web or a mail; anything else is refused.</summary>
    /// <returns>Whether it was handed over.</returns>
    public bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http" or "mailto"))
        {
            Journal.Warning($"\"{address}\" is no address to open.");
            return false;
        }

        return Hand(uri.AbsoluteUri);
    }

    protected abstract bool Hand(string address);
}

/// <summary>Only writes down what it would open, for games without a window.</summary>
public sealed class NotedLinks : Links
{
    public List<string> Opened { get; } = [];

    protected override bool Hand(string address)
    {
        Opened.Add(address);
        return true;
    }
}

/// <summary>Hands addresses to the program that the player uses for them.</summary>
public sealed class DesktopLinks : Links
{
    protected override bool Hand(string address)
    {
        try
        {
            // The address is one argument of a program or of the system's own call, never part of a command line.
            var start = OperatingSystem.IsWindows()
                ? new ProcessStartInfo(address) { UseShellExecute = true }
                : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address]);
            using var process = Process.Start(start);
            return true;
        }
        catch (Exception exception)
        {
            Journal.Warning($"{address} could not be opened. {exception.Message}");
            return false;
        }
    }
}
