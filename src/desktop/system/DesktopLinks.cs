using System.Diagnostics;
using Engine;
using Engine.Device;
using Engine.Log;

namespace Shaftwell.Desktop;

/// <summary>Hands addresses to the program that the player uses for them.</summary>
internal sealed class DesktopLinks : Links
{
    /// <summary>Whoever runs longer than this shows the page itself.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    protected override Task<bool> Hand(string address) => Host.Current.Background.Run(() => IsTaken(address));

    private static bool IsTaken(string address)
    {
        try
        {
            // The address is one argument of a program or of the system's own call, never part of a command line.
            var start = OperatingSystem.IsWindows()
                ? new ProcessStartInfo(address) { UseShellExecute = true }
                : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address]);
            using var process = Process.Start(start);

            // Windows itself says when there is no program; the others only end with an error.
            return OperatingSystem.IsWindows() || process?.WaitForExit(Patience) != true || process.ExitCode == 0;
        }
        catch (Exception exception)
        {
            Journal.Warning($"{address} could not be opened. {exception.Message}");
            return false;
        }
    }
}
