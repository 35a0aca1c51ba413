using System.Runtime.InteropServices;

namespace Shaftwell.Desktop;

/// <summary>
/// A window asks for the state of the mouse buttons, not for what happened, and so it overlooks clicks that are over
/// before it asks. On Linux this keeps the end of a click back until the window has seen its beginning.
/// </summary>
internal sealed unsafe partial class HeldRelease
{
    private const int ButtonRelease = 5;
    private const int EventSize = 24;

    private readonly nint display = FindDisplay();
    private readonly nint[] held = new nint[EventSize];

    /// <summary>Takes the end of a click out of what the window has not looked at yet.</summary>
    /// <returns>Whether there was one.</returns>
    public bool Take()
    {
        fixed (nint* taken = held)
        {
            return display != 0 && XCheckTypedEvent(display, ButtonRelease, taken) != 0;
        }
    }

    /// <summary>Lets the window find it next time.</summary>
    public void PutBack()
    {
        fixed (nint* taken = held)
        {
            _ = XPutBackEvent(display, taken);
        }
    }

    /// <summary>The connection through which the open window hears of events.</summary>
    private static nint FindDisplay()
    {
        try
        {
            return OperatingSystem.IsLinux() ? glXGetCurrentDisplay() : 0;
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            return 0;
        }
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckTypedEvent(nint display, int type, nint* found);

    [LibraryImport("libX11.so.6")]
    private static partial int XPutBackEvent(nint display, nint* returned);
}
