using System.Runtime.InteropServices;

namespace Render;

/// <summary>Tells whether a window can be opened at all: without a display that would end the process.</summary>
public static partial class Display
{
    public static bool IsThere
    {
        get
        {
            if (!OperatingSystem.IsLinux())
            {
                return true;
            }

            try
            {
                var display = XOpenDisplay(0);

                if (display == 0)
                {
                    return false;
                }

                var canDraw = XQueryExtension(display, "GLX", out _, out _, out _);
                _ = XCloseDisplay(display);
                return canDraw;
            }
            catch (DllNotFoundException)
            {
                return false;
            }
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool XQueryExtension(
        nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
