using System.ComponentModel;
using System.Diagnostics;

namespace Gallery;

/// <summary>Lets the gallery draw the world on a machine that has no screen.</summary>
public static class VirtualDisplay
{
    /// <summary>Starts the gallery again with a screen that nobody sees.</summary>
    public static int Run(string[] arguments)
    {
        try
        {
            using var again = Process.Start(
                "xvfb-run", ["-a", "-s", "-screen 0 4096x4096x24", Environment.ProcessPath!, .. arguments]);
            again.WaitForExit();
            return again.ExitCode;
        }
        catch (Win32Exception)
        {
            Console.Error.WriteLine("The world needs a display, or the program xvfb-run (Debian package xvfb).");
            return 1;
        }
    }
}
