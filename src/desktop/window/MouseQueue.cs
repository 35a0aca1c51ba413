using System.Runtime.InteropServices;

namespace Shaftwell.Desktop;

/// <summary>
/// A window asks in which state the mouse buttons are, not for what happened, and so it overlooks whatever begins and
/// ends before it asks: a quick click, or the moment between two holds. On Linux this hands it one step after the
/// other, each where the mouse was then.
/// </summary>
internal sealed unsafe partial class MouseQueue
{
    private const int ButtonPress = 4;
    private const int ButtonRelease = 5;

    /// <summary>Presses, releases and moves.</summary>
    private const nint Wanted = (1 << 2) | (1 << 3) | (1 << 6);

    private readonly nint display = FindDisplay();
    private readonly List<Message> waiting = [];

    /// <summary>Takes out what the window has not looked at yet.</summary>
    public void Take()
    {
        Message message;

        while (display != 0 && XCheckMaskEvent(display, Wanted, &message) != 0)
        {
            waiting.Add(message);
        }
    }

    /// <summary>Lets the window find the next step: all up to one change of a button.</summary>
    /// <returns>Whether there are more.</returns>
    public bool PutBack()
    {
        var count = waiting.FindIndex(static message => message.Type is ButtonPress or ButtonRelease) + 1;
        count = count > 0 ? count : waiting.Count;

        // Each comes in front of what is there.
        for (var i = count - 1; i >= 0; i--)
        {
            var message = waiting[i];
            _ = XPutBackEvent(display, &message);
        }

        waiting.RemoveRange(0, count);
        return waiting.Count > 0;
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
    private static partial int XCheckMaskEvent(nint display, nint mask, Message* found);

    [LibraryImport("libX11.so.6")]
    private static partial int XPutBackEvent(nint display, Message* returned);

    /// <summary>What the system tells the window.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
    }
}
